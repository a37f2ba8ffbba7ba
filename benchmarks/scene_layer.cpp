// A full town's worth of moving things, against what SDL alone needs for the same picture. GALLIUM_NOOP=1 leaves out the
// drawing of the pixels, which on a machine without a graphics card would hide everything else.

#include "engine/Picture.h"
#include "engine/Renderer.h"
#include "engine/Scene.h"
#include "engine/SceneObject.h"
#include "engine/Text.h"

#include <SDL.h>
#include <benchmark/benchmark.h>

#include <cstdlib>

static constexpr int HOLDERS = 500;
static constexpr int SPRITES_EACH = 10;
static constexpr int PAGE_SIZE = 1024;
static constexpr int LETTERS_FROM = 768;
static constexpr float FRAME = 1 / 60.0f;

// Moves a holder with all its pictures, and counts.
class Walker : public Behaviour {
public:
	void Update(float seconds) override {
		Behaviour::Update(seconds);
		++steps;
		object->SetPosition(float(steps * 7 % 1080), object->Position().y, object->Position().z);
		int number = 0;
		for(SceneObject *child = object->FirstChild(); child; child = child->NextSibling(), ++number) {
			if(Text *text = child->GetText())
				text->SetText(std::to_string(10000 + steps));
			else
				child->SetPosition(float((steps + number * 5) % 50), float(number), float(number) * 0.01f);
		}
	}

private:
	int steps = 0;
};

class Town {
public:
	Town() {
		SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
		SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
		SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
		SDL_Init(SDL_INIT_VIDEO);
		window = SDL_CreateWindow("", 0, 0, 1080, 1920, 0);
		target = SDL_CreateRenderer(window, -1, 0);
		if(!target)
			std::abort();
		renderer = std::make_unique<Renderer>(target, 1.0f);
		const std::vector<uint32_t> pixels(size_t(PAGE_SIZE) * PAGE_SIZE, 0xFF808080);
		renderer->AddPage({PAGE_SIZE, PAGE_SIZE, LETTERS_FROM, pixels.data()});
		picture.page = 0;
		picture.size = {20, 20};
		picture.right = picture.bottom = 0.1f;

		SceneObject *map = SceneObject::Create("map");
		for(int i = 0; i < HOLDERS; ++i) {
			SceneObject *holder = SceneObject::Create("holder");
			holder->SetParent(map);
			holder->SetPosition(0, float(i * 37 % 1800), float(i % 50));
			holder->Add<Walker>();
			for(int k = 0; k < SPRITES_EACH; ++k) {
				SceneObject *sprite = SceneObject::Create("sprite");
				sprite->SetParent(holder);
				sprite->GetSprite().SetPicture(&picture);
			}
			SceneObject *number = SceneObject::Create("number");
			number->SetParent(holder);
			number->SetScale(12, 12, 1);
			number->AddText().SetFontSize(35);
			number->AddText().SetOutlineColor({0, 0, 0, 1});
		}
	}
	~Town() {
		renderer.reset();
		SDL_DestroyRenderer(target);
		SDL_DestroyWindow(window);
	}
	void Frame() {
		scene.Update(FRAME);
		renderer->Draw(scene.FirstObject(), 0, 1920, 1);
		SDL_RenderFlush(target);
	}

	Scene scene;
	SDL_Window *window;
	SDL_Renderer *target;
	std::unique_ptr<Renderer> renderer;
	Picture picture;
};

static Town &TheTown() {
	static Town town;
	return town;
}

static void WholeFrame(benchmark::State &state) {
	Town &town = TheTown();
	for(auto _ : state)
		town.Frame();
}
BENCHMARK(WholeFrame)->Unit(benchmark::kMicrosecond);

static void SameVerticesInOneCall(benchmark::State &state) {
	Town &town = TheTown();
	town.Frame();
	const std::vector<SDL_Vertex> vertices = town.renderer->Vertices();
	const std::vector<int> indices = town.renderer->Indices();
	for(auto _ : state) {
		SDL_RenderGeometry(town.target, town.renderer->PageTexture(0), vertices.data(), int(vertices.size()), indices.data(),
			int(vertices.size() / 4 * 6));
		SDL_RenderFlush(town.target);
	}
	state.counters["quads"] = double(vertices.size() / 4);
}
BENCHMARK(SameVerticesInOneCall)->Unit(benchmark::kMicrosecond);
