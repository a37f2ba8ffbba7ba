#include "Drawing.h"

#include "engine/Folders.h"

#include <librsvg/rsvg.h>
#include <zstd.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <fstream>
#include <functional>
#include <memory>
#include <stdexcept>

static constexpr int LARGEST = 4096;

Drawing Drawing::Cut(int left, int top, int cutWidth, int cutHeight) const {
	Drawing part(cutWidth, cutHeight);
	for(int y = 0; y < cutHeight; ++y)
		for(int x = 0; x < cutWidth; ++x)
			part.At(x, y) = At(std::min(left + x, width - 1), std::min(top + y, height - 1));
	return part;
}

Drawing Drawing::Shrink() const {
	Drawing half(width / 2, height / 2);
	for(int y = 0; y < half.height; ++y)
		for(int x = 0; x < half.width; ++x) {
			uint32_t mean = 0;
			for(int shift = 0; shift < 32; shift += 8) {
				uint32_t sum = 2;
				for(const uint32_t pixel : {At(2 * x, 2 * y), At(2 * x + 1, 2 * y), At(2 * x, 2 * y + 1),
						At(2 * x + 1, 2 * y + 1)})
					sum += pixel >> shift & 255;
				mean |= sum / 4 << shift;
			}
			half.At(x, y) = mean;
		}
	return half;
}

// The first line of it.
static std::string Take(GError *error) {
	const std::string reason = error ? error->message : "unknown fault";
	g_clear_error(&error);
	return reason.substr(0, reason.find('\n'));
}

static Drawing RenderText(const std::string &svg) {
	GError *error = nullptr;
	const std::unique_ptr<RsvgHandle, decltype(&g_object_unref)> handle(
		rsvg_handle_new_from_data(reinterpret_cast<const guint8 *>(svg.data()), svg.size(), &error), &g_object_unref);
	if(!handle)
		throw std::runtime_error(Take(error));
	double width = 0, height = 0;
	if(!rsvg_handle_get_intrinsic_size_in_pixels(handle.get(), &width, &height) || width < 1 || height < 1
			|| width > LARGEST || height > LARGEST)
		throw std::runtime_error("its width and height are missing or too large");
	Drawing drawing(int(std::lround(width)), int(std::lround(height)));
	cairo_surface_t *surface = cairo_image_surface_create_for_data(reinterpret_cast<unsigned char *>(drawing.pixels.data()),
		CAIRO_FORMAT_ARGB32, drawing.width, drawing.height, drawing.width * 4);
	cairo_t *cairo = cairo_create(surface);
	const RsvgRectangle area{0, 0, width, height};
	const bool isDrawn = rsvg_handle_render_document(handle.get(), cairo, &area, &error);
	cairo_destroy(cairo);
	cairo_surface_finish(surface);
	cairo_surface_destroy(surface);
	if(!isDrawn)
		throw std::runtime_error(Take(error));
	return drawing;
}

// What stands before the pixels in a kept rendering.
struct KeptHead {
	uint64_t drawing;
	int32_t width, height;
};

static bool ReadKept(const std::string &file, uint64_t hash, Drawing &drawing) {
	std::string content;
	KeptHead head{};
	if(!Folders::ReadFile(file, content) || content.size() < sizeof(head))
		return false;
	std::memcpy(&head, content.data(), sizeof(head));
	if(head.drawing != hash || head.width < 1 || head.height < 1 || head.width > LARGEST || head.height > LARGEST)
		return false;
	drawing = Drawing(head.width, head.height);
	const size_t size = drawing.pixels.size() * sizeof(uint32_t);
	return size == ZSTD_decompress(drawing.pixels.data(), size, content.data() + sizeof(head),
		content.size() - sizeof(head));
}

static void Keep(const std::string &file, uint64_t hash, const Drawing &drawing) {
	const KeptHead head{hash, drawing.width, drawing.height};
	const size_t size = drawing.pixels.size() * sizeof(uint32_t);
	std::string content(sizeof(head) + ZSTD_compressBound(size), '\0');
	std::memcpy(content.data(), &head, sizeof(head));
	const size_t length = ZSTD_compress(content.data() + sizeof(head), content.size() - sizeof(head), drawing.pixels.data(),
		size, 1);
	if(ZSTD_isError(length))
		return;
	content.resize(sizeof(head) + length);
	std::ofstream(file, std::ios::binary) << content;
}

Drawing Render(const std::string &file) {
	std::string svg;
	if(!Folders::ReadFile(file, svg))
		throw std::runtime_error("there is no " + file);
	const uint64_t hash = std::hash<std::string>()(svg);
	Drawing drawing;
	if(ReadKept(file + ".pixels", hash, drawing))
		return drawing;
	drawing = RenderText(svg);
	Keep(file + ".pixels", hash, drawing);
	return drawing;
}

struct Rgba {
	float r, g, b, a;
};

static Rgba Split(uint32_t pixel) {
	return {float(pixel >> 16 & 255), float(pixel >> 8 & 255), float(pixel & 255), float(pixel >> 24)};
}

static uint32_t Join(const Rgba &color) {
	const auto part = [&](float value) { return uint32_t(std::clamp(value, 0.f, std::min(color.a, 255.f)) + 0.5f); };
	return uint32_t(std::clamp(color.a, 0.f, 255.f) + 0.5f) << 24 | part(color.r) << 16 | part(color.g) << 8 | part(color.b);
}

// Puts a rim of one colour behind the picture: solid, or fading out with the distance.
static void AddRim(Drawing &drawing, float radius, const Rgba &color, bool isGlow) {
	const Drawing base = drawing;
	const int reach = int(std::ceil(radius));
	for(int y = 0; y < base.height; ++y)
		for(int x = 0; x < base.width; ++x) {
			float rim = 0;
			for(int dy = -reach; dy <= reach; ++dy)
				for(int dx = -reach; dx <= reach; ++dx) {
					const int nearX = x + dx, nearY = y + dy;
					if(nearX < 0 || nearY < 0 || nearX >= base.width || nearY >= base.height)
						continue;
					const float distance = std::hypot(float(dx), float(dy));
					const float strength = isGlow ? 1 - distance / (radius + 1) : radius + 0.5f - distance;
					rim = std::max(rim, std::clamp(strength, 0.f, 1.f) * float(base.At(nearX, nearY) >> 24) / 255);
				}
			const Rgba front = Split(base.At(x, y));
			const float behind = rim * (1 - front.a / 255);
			drawing.At(x, y) = Join({front.r + color.r * behind, front.g + color.g * behind, front.b + color.b * behind,
				front.a + color.a * behind});
		}
}

// A four-pointed star with thin arms.
static void AddSpark(Drawing &drawing, float centerX, float centerY, float radius) {
	for(int y = 0; y < drawing.height; ++y)
		for(int x = 0; x < drawing.width; ++x) {
			const float dx = std::abs(float(x) + 0.5f - centerX) / radius, dy = std::abs(float(y) + 0.5f - centerY) / radius;
			const float light = std::clamp((1 - std::sqrt(dx) - std::sqrt(dy)) * 4, 0.f, 1.f);
			if(light <= 0)
				continue;
			const Rgba below = Split(drawing.At(x, y));
			const auto mix = [&](float from, float to) { return from + (to - from) * light; };
			drawing.At(x, y) = Join({mix(below.r, 255), mix(below.g, 250), mix(below.b, 215), mix(below.a, 255)});
		}
}

Drawing Drawing::ChangeLook(const std::string &look) const {
	Drawing drawing = *this;
	if(look == "plus") {
		AddRim(drawing, 4, {255, 205, 70, 255}, false);
		AddSpark(drawing, float(width) * 0.8f, float(height) * 0.2f, float(width) * 0.2f);
		return drawing;
	}
	for(uint32_t &pixel : drawing.pixels) {
		const Rgba color = Split(pixel);
		const float grey = 0.3f * color.r + 0.59f * color.g + 0.11f * color.b;
		if(look == "grey")
			pixel = Join({grey, grey, grey, color.a});
		else if(look == "cursed")
			pixel = Join({0.45f * color.r + 0.45f * grey, 0.35f * color.g + 0.25f * grey, 0.45f * color.b + 0.65f * grey,
				color.a});
		else
			throw std::runtime_error("there is no look \"" + look + "\"");
	}
	if(look == "cursed")
		AddRim(drawing, 7, {60, 10, 90, 235}, true);
	return drawing;
}
