#include "Drawing.h"

#include <librsvg/rsvg.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>

Drawing Drawing::Cut(int left, int top, int cutWidth, int cutHeight) const {
	Drawing part(cutWidth, cutHeight);
	for(int y = 0; y < cutHeight; ++y)
		for(int x = 0; x < cutWidth; ++x)
			part.At(x, y) = At(std::min(left + x, width - 1), std::min(top + y, height - 1));
	return part;
}

Drawing Render(const std::string &file, bool isHalf, int &width, int &height) {
	GError *error = nullptr;
	RsvgHandle *handle = rsvg_handle_new_from_file(file.c_str(), &error);
	if(!handle) {
		const std::string reason = error->message;
		g_error_free(error);
		throw std::runtime_error(file + ": " + reason);
	}
	double w = 0, h = 0;
	if(!rsvg_handle_get_intrinsic_size_in_pixels(handle, &w, &h) || w < 1 || h < 1) {
		g_object_unref(handle);
		throw std::runtime_error(file + ": width and height are missing");
	}
	width = int(std::lround(w));
	height = int(std::lround(h));
	const int shrink = isHalf ? 2 : 1;
	Drawing drawing((width + shrink - 1) / shrink, (height + shrink - 1) / shrink);
	cairo_surface_t *surface = cairo_image_surface_create_for_data(reinterpret_cast<unsigned char *>(drawing.pixels.data()),
		CAIRO_FORMAT_ARGB32, drawing.width, drawing.height, drawing.width * 4);
	cairo_t *cairo = cairo_create(surface);
	const RsvgRectangle area{0, 0, w / shrink, h / shrink};
	const bool isDrawn = rsvg_handle_render_document(handle, cairo, &area, &error);
	cairo_destroy(cairo);
	cairo_surface_finish(surface);
	cairo_surface_destroy(surface);
	g_object_unref(handle);
	if(!isDrawn) {
		const std::string reason = error->message;
		g_error_free(error);
		throw std::runtime_error(file + ": " + reason);
	}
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

Drawing ChangeLook(const Drawing &base, const std::string &look, bool isHalf) {
	const float unit = isHalf ? 0.5f : 1;
	Drawing drawing = base;
	if(look == "plus") {
		AddRim(drawing, 4 * unit, {255, 205, 70, 255}, false);
		AddSpark(drawing, float(base.width) * 0.8f, float(base.height) * 0.2f, float(base.width) * 0.2f);
		return drawing;
	}
	for(uint32_t &pixel : drawing.pixels) {
		const Rgba color = Split(pixel);
		const float grey = 0.3f * color.r + 0.59f * color.g + 0.11f * color.b;
		if(look == "grey")
			pixel = Join({grey, grey, grey, color.a});
		else if(look == "cursed")
			pixel = Join({0.45f * color.r + 0.45f * grey, 0.35f * color.g + 0.25f * grey, 0.45f * color.b + 0.65f * grey, color.a});
		else
			throw std::runtime_error("there is no look \"" + look + "\"");
	}
	if(look == "cursed")
		AddRim(drawing, 7 * unit, {60, 10, 90, 235}, true);
	return drawing;
}
