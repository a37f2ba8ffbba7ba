#include "engine/Application.h"

#include "engine/Audio.h"
#include "engine/Folders.h"
#include "engine/Input.h"
#include "engine/Log.h"
#include "engine/Picture.h"
#include "engine/PicturePages.h"
#include "engine/Png.h"
#include "engine/Renderer.h"
#include "engine/Scene.h"
#include "engine/Screen.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>

// A frame that took longer than this counts as this long.
static constexpr float LONGEST_STEP = 1 / 3.0f;
static constexpr int FRAMES_PER_SECOND = 60;
// Some drivers promise to wait for the screen and don't. Those that do are never as fast as this.
static constexpr int MOST_FRAMES_PER_SECOND = 75;
// So much of the screen's height is left to the window's title bar.
static constexpr double TITLE_BAR = 0.05;

// With fewer pixels than this to a unit of the world, the small pictures will do.
static constexpr float HALF_SIZE_BELOW = 0.5f;
// A window that is dragged to another size follows at once. Pictures and letters are made anew for it only when it has
// rested for so many milliseconds: each page holds up a frame.
static constexpr Uint32 RESIZE_REST = 300;

static Application *current = nullptr;

struct Application::Window {
	SDL_Window *window = nullptr;
	SDL_Renderer *target = nullptr;
	std::unique_ptr<Renderer> renderer;
	// Where the world lies in the window, in pixels, and how many of them make a unit.
	SDL_Rect area{};
	float scale = 1;
	// The scale for which pictures and letters were made, and when the window got another.
	float rendererScale = 1;
	Uint32 resizeTime = 0;
	// The screen redraws no faster than the game's own pace.
	bool waitsForScreen = false;

	~Window() {
		renderer.reset();
		if(target)
			SDL_DestroyRenderer(target);
		if(window)
			SDL_DestroyWindow(window);
	}

	// Fits the world into the window; what is left over stays black.
	void Fit() {
		int width = 0, height = 0;
		SDL_GetRendererOutputSize(target, &width, &height);
		scale = std::min(float(width) / Screen::Width(), float(height) / Screen::Height());
		area.w = int(std::lround(Screen::Width() * scale));
		area.h = int(std::lround(Screen::Height() * scale));
		area.x = (width - area.w) / 2;
		area.y = (height - area.h) / 2;
	}

	// From the window's own units, which may be larger than pixels.
	Vector2 ToWorld(float x, float y) const {
		int width = 1, height = 1, pixelsWide = 1, pixelsHigh = 1;
		SDL_GetWindowSize(window, &width, &height);
		SDL_GetRendererOutputSize(target, &pixelsWide, &pixelsHigh);
		x *= float(pixelsWide) / float(std::max(width, 1));
		y *= float(pixelsHigh) / float(std::max(height, 1));
		return {(x - float(area.x)) / scale, (float(area.y + area.h) - y) / scale};
	}
};

Application::Application(const Options &options) : options(options), scene(std::make_unique<Scene>()) {
	current = this;
	if(!options.hidden)
		OpenWindow();
	if(options.sound && !options.hidden && !AudioSource::OpenDevice())
		Log(std::string("There is no sound: ") + SDL_GetError());
}

Application::~Application() {
	scene.reset();
	AudioSource::CloseDevice();
	window.reset();
	current = nullptr;
}

Application *Application::Get() {
	return current;
}

// As large as the world's shape and the screen allow, beside the task bar.
static SDL_Rect FitToDisplay(SDL_Rect place) {
	SDL_Rect usable;
	if(SDL_GetDisplayUsableBounds(0, &usable) != 0 || SDL_RectEmpty(&usable))
		return place;
	const double fit = std::min(double(usable.w) / place.w, usable.h * (1 - TITLE_BAR) / place.h);
	place.w = int(place.w * fit);
	place.h = int(place.h * fit);
	return {usable.x + (usable.w - place.w) / 2, usable.y, place.w, place.h};
}

bool Application::OpenWindow() {
	SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
	SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
	SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
	SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
	// X on Wayland desktops, too: there SDL doesn't know of the task bar, and the newest may wait for its window for ever.
	SDL_SetHint(SDL_HINT_VIDEODRIVER, options.hidden ? "offscreen" : "x11,wayland");
	if(SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) {
		Log(std::string("There is no screen to draw on: ") + SDL_GetError());
		return false;
	}
	auto opened = std::make_unique<Window>();
	SDL_Rect place{0, 0, int(Screen::Width()), int(Screen::Height())};
	if(!options.hidden)
		place = FitToDisplay(place);
	opened->window = SDL_CreateWindow(options.title.c_str(), place.x, place.y, place.w, place.h,
		SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
	if(opened->window) {
		SDL_DisplayMode mode{};
		opened->waitsForScreen = !options.hidden && SDL_GetWindowDisplayMode(opened->window, &mode) == 0
			&& mode.refresh_rate > 0 && mode.refresh_rate <= FRAMES_PER_SECOND + 1;
		const Uint32 flags = opened->waitsForScreen ? SDL_RENDERER_PRESENTVSYNC : 0;
		opened->target = SDL_CreateRenderer(opened->window, -1, flags);
	}
	if(!opened->target) {
		Log(std::string("The window can't be opened: ") + SDL_GetError());
		return false;
	}
	// Some systems put the picture at the window's place, and with it the title bar above the screen. Only down: some window
	// managers take a move by both borders for a mistake, and refuse it.
	int top = 0;
	if(!options.hidden && SDL_GetWindowBordersSize(opened->window, &top, nullptr, nullptr, nullptr) == 0)
		SDL_SetWindowPosition(opened->window, place.x, place.y + top);
	// One more user keeps the graphics library loaded for the next start: unloaded, it gives back less than it took.
	SDL_GL_LoadLibrary(nullptr);
	if(!options.hidden) {
		int pixelsWide = 1, pixelsHigh = 1;
		SDL_GetRendererOutputSize(opened->target, &pixelsWide, &pixelsHigh);
		Screen::SetShape(float(pixelsWide), float(pixelsHigh));
	}
	opened->Fit();
	window = std::move(opened);
	SetUpRenderer();
	return true;
}

// Most pages at once, before the game begins: a page holds up a frame. A small window gets the small pictures, which would
// look rough if they were shrunk only now.
void Application::SetUpRenderer() {
	window->rendererScale = window->scale;
	window->renderer = std::make_unique<Renderer>(window->target, window->scale);
	const PicturePages &pictures = Pictures::Pages();
	SDL_RendererInfo limits{};
	SDL_GetRendererInfo(window->target, &limits);
	for(size_t i = 0; i < pictures.pages.size(); ++i) {
		// Old graphics chips can't hold the large pages. No limit is told as 0.
		const bool isHalf = window->scale < HALF_SIZE_BELOW || (limits.max_texture_width > 0
			&& std::max(pictures.pages[i].width, pictures.pages[i].height) > limits.max_texture_width);
		const auto load = [&pictures, isHalf, i, pixels = std::make_shared<std::vector<uint32_t>>()] {
			const PicturePages::Page &page = pictures.pages[i];
			const int shrink = isHalf ? 2 : 1;
			const bool isRead = pictures.ReadPixels(Folders::Assets(), i, isHalf, *pixels);
			return Renderer::PagePixels{page.width / shrink, page.height / shrink, page.stripTop / shrink,
				isRead ? pixels->data() : nullptr};
		};
		if(pictures.pages[i].isLate)
			window->renderer->AddLatePage(load);
		else
			window->renderer->AddPage(load());
	}
}

// Mostly the pages stay, and only the letters are drawn anew.
void Application::FollowResize() {
	if(window->scale == window->rendererScale || SDL_GetTicks() - window->resizeTime < RESIZE_REST)
		return;
	if((window->scale < HALF_SIZE_BELOW) != (window->rendererScale < HALF_SIZE_BELOW)) {
		SetUpRenderer();
		return;
	}
	window->renderer->SetScale(window->scale);
	window->rendererScale = window->scale;
}

void Application::Run() {
	const Uint64 second = SDL_GetPerformanceFrequency();
	Uint64 last = SDL_GetPerformanceCounter();
	while(!hasLeft) {
		if(isPaused) {
			const bool isSharp = !window || window->scale == window->rendererScale;
			if(!SDL_WaitEventTimeout(nullptr, isSharp ? -1 : int(RESIZE_REST)))
				Show();
			TakeEvents();
			// The time away is not in the next frame.
			last = SDL_GetPerformanceCounter() - second / Uint64(FRAMES_PER_SECOND);
			continue;
		}
		const int pace = window && window->waitsForScreen ? MOST_FRAMES_PER_SECOND : FRAMES_PER_SECOND;
		const double early = 1.0 / pace - double(SDL_GetPerformanceCounter() - last) / double(second);
		if(early > 0)
			SDL_Delay(Uint32(early * 1000));
		const Uint64 now = SDL_GetPerformanceCounter();
		const float seconds = float(double(now - last) / double(second));
		last = now;
		TakeEvents();
		if(!isPaused && !hasLeft)
			Frame(seconds);
	}
}

void Application::Frame(float seconds) {
	if(hasLeft)
		return;
	isInFrame = true;
	const float step = std::clamp(seconds, 0.0f, LONGEST_STEP);
	Input::Get().BeginFrame();
	scene->Update(step);
	AudioSource::Advance(step);
	isInFrame = false;
	Show();
	if(quitting)
		Leave();
}

void Application::Quit() {
	quitting = true;
	if(!isInFrame)
		Leave();
}

void Application::Leave() {
	if(hasLeft)
		return;
	hasLeft = quitting = true;
	Pause(true);
	scene->Quit();
}

void Application::Pause(bool paused) {
	hasNoFocus = hasNoFocus && paused;
	if(isPaused == paused)
		return;
	isPaused = paused;
	AudioSource::PauseAll(paused);
	if(paused)
		Input::Get().CancelTouches();
	scene->Focus(!paused);
	scene->Pause(paused);
}

void Application::SetBackground(float r, float g, float b) {
	background[0] = r;
	background[1] = g;
	background[2] = b;
}

void Application::TakeEvents() {
	Input &input = Input::Get();
	const auto fingerPlace = [&](const SDL_TouchFingerEvent &finger) {
		int width = 1, height = 1;
		SDL_GetWindowSize(window->window, &width, &height);
		return window->ToWorld(finger.x * float(width), finger.y * float(height));
	};
	for(SDL_Event event; SDL_PollEvent(&event);) {
		switch(event.type) {
			case SDL_QUIT: Quit(); break;
			case SDL_APP_DIDENTERBACKGROUND: Pause(true); break;
			case SDL_APP_WILLENTERFOREGROUND: Pause(false); break;
			case SDL_WINDOWEVENT:
				if(event.window.event == SDL_WINDOWEVENT_MINIMIZED)
					Pause(true);
				else if(event.window.event == SDL_WINDOWEVENT_FOCUS_LOST)
					hasNoFocus = true;
				else if(event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED || event.window.event == SDL_WINDOWEVENT_RESTORED)
					Pause(false);
				else if(event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) {
					window->Fit();
					window->resizeTime = SDL_GetTicks();
				}
				// No frame fills what was covered.
				if(isPaused && !hasLeft)
					Show();
				break;
			case SDL_AUDIODEVICEREMOVED:
				// Devices that the game doesn't use have no number.
				if(event.adevice.which != 0 && !event.adevice.iscapture)
					AudioSource::LoseDevice();
				break;
			case SDL_FINGERDOWN: input.TouchDown(int(event.tfinger.fingerId), fingerPlace(event.tfinger)); break;
			case SDL_FINGERMOTION: input.TouchMove(int(event.tfinger.fingerId), fingerPlace(event.tfinger)); break;
			case SDL_FINGERUP: input.TouchUp(int(event.tfinger.fingerId), fingerPlace(event.tfinger)); break;
			case SDL_MOUSEMOTION: input.MoveMouse(window->ToWorld(float(event.motion.x), float(event.motion.y))); break;
			case SDL_MOUSEBUTTONDOWN:
			case SDL_MOUSEBUTTONUP:
				if(event.button.button != SDL_BUTTON_LEFT)
					break;
				input.MoveMouse(window->ToWorld(float(event.button.x), float(event.button.y)));
				input.PressMouse(event.type == SDL_MOUSEBUTTONDOWN);
				break;
			case SDL_MOUSEWHEEL:
				// It also comes from a window without focus, and would all be made up for when the player returns.
				if(!isPaused)
					input.TurnWheel(event.wheel.preciseY);
				break;
			case SDL_KEYUP:
				if(event.key.keysym.sym == SDLK_ESCAPE || event.key.keysym.sym == SDLK_AC_BACK)
					input.PressBack();
				break;
		}
	}
	if(hasNoFocus && !(options.isLoading && options.isLoading()))
		Pause(true);
}

void Application::Draw() {
	SDL_Renderer *target = window->target;
	SDL_RenderSetClipRect(target, nullptr);
	SDL_SetRenderDrawColor(target, 0, 0, 0, 255);
	SDL_RenderClear(target);
	SDL_RenderSetClipRect(target, &window->area);
	const auto part = [](float value) { return Uint8(std::clamp(value, 0.0f, 1.0f) * 255 + 0.5f); };
	SDL_SetRenderDrawColor(target, part(background[0]), part(background[1]), part(background[2]), 255);
	SDL_RenderFillRect(target, &window->area);
	const SDL_Rect &area = window->area;
	window->renderer->Draw(scene->FirstObject(), float(area.x), float(area.y + area.h), window->scale);
}

void Application::Show() {
	if(!window || options.hidden)
		return;
	FollowResize();
	Draw();
	SDL_RenderPresent(window->target);
}

bool Application::Screenshot(const std::string &file) {
	if(!window && !OpenWindow())
		return false;
	Draw();
	int width = 0, height = 0;
	SDL_GetRendererOutputSize(window->target, &width, &height);
	std::vector<uint8_t> pixels(size_t(width) * size_t(height) * 3);
	if(SDL_RenderReadPixels(window->target, nullptr, SDL_PIXELFORMAT_RGB24, pixels.data(), width * 3) != 0) {
		Log(std::string("The screen can't be read: ") + SDL_GetError());
		return false;
	}
	return Folders::WriteFile(file, EncodePng(width, height, pixels));
}

size_t Application::Batches() const {
	return window ? window->renderer->Batches() : 0;
}

void Application::Tell(const std::string &title, const std::string &message) {
	SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, title.c_str(), message.c_str(), nullptr);
}

void Application::OpenPage(const std::string &address) {
	if(address.empty())
		return;
	if(!address.starts_with("http://") && !address.starts_with("https://")) {
		Log("Not a web page: " + address);
		return;
	}
	if(options.hidden)
		Log("Opens " + address);
	else if(SDL_OpenURL(address.c_str()) != 0)
		Log("Can't open " + address + ": " + SDL_GetError());
}
