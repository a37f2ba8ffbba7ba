#include "ContactSheet.h"

#include "DrawnPicture.h"

#include <cairo.h>

#include <algorithm>
#include <stdexcept>

static constexpr int WIDTH = 1600;
static constexpr int GAP = 12;
static constexpr int LABEL_HEIGHT = 16;
// Boxes and bars are shown drawn out by so much.
static constexpr int STRETCH = 160;

static void Paint(cairo_t *cairo, const Drawing &drawing, double x, double y, double width, double height) {
	cairo_surface_t *picture = cairo_image_surface_create_for_data(
		reinterpret_cast<unsigned char *>(const_cast<uint32_t *>(drawing.pixels.data())), CAIRO_FORMAT_ARGB32, drawing.width,
		drawing.height, drawing.width * 4);
	cairo_save(cairo);
	cairo_translate(cairo, x, y);
	cairo_scale(cairo, width / drawing.width, height / drawing.height);
	cairo_set_source_surface(cairo, picture, 0, 0);
	cairo_pattern_set_extend(cairo_get_source(cairo), CAIRO_EXTEND_PAD);
	cairo_rectangle(cairo, 0, 0, drawing.width, drawing.height);
	cairo_fill(cairo);
	cairo_restore(cairo);
	cairo_surface_destroy(picture);
}

// A tile of the sheet: one picture, or all frames of one side by side.
struct Tile {
	const DrawnPicture *picture;
	int width = 0, height = 0;
	int x = 0, y = 0;

	explicit Tile(const DrawnPicture &drawn) : picture(&drawn) {
		if(drawn.columns) {
			for(size_t i = 0; i < drawn.columns; ++i)
				width += drawn.frames[i].width;
			for(size_t i = 0; i < drawn.frames.size(); i += drawn.columns)
				height += drawn.frames[i].height;
			width += STRETCH;
			height += drawn.frames.size() > drawn.columns ? STRETCH / 2 : 0;
			return;
		}
		for(const Drawing &frame : drawn.frames) {
			width += frame.width;
			height = std::max(height, frame.height);
		}
	}

	void PaintAt(cairo_t *cairo, double left, double top, double scale) const {
		const size_t columns = picture->columns ? picture->columns : picture->frames.size();
		double y = top;
		for(size_t row = 0; row < picture->frames.size() / columns; ++row) {
			double x = left, rowHeight = 0;
			for(size_t column = 0; column < columns; ++column) {
				const Drawing &frame = picture->frames[row * columns + column];
				const double wide = (frame.width + (picture->columns && column == 1 ? STRETCH : 0)) * scale;
				rowHeight = (frame.height + (picture->columns && row == 1 ? STRETCH / 2 : 0)) * scale;
				Paint(cairo, frame, x, y, wide, rowHeight);
				x += wide;
			}
			y += rowHeight;
		}
	}
};

void WriteContactSheet(const std::vector<DrawnPicture> &pictures, const std::string &file) {
	std::vector<Tile> tiles;
	int x = GAP, y = GAP, rowHeight = 0, width = WIDTH;
	for(const DrawnPicture &picture : pictures) {
		Tile &tile = tiles.emplace_back(picture);
		const int wide = tile.width + tile.width / 2 + 2 * GAP;
		if(x > GAP && x + wide > WIDTH) {
			x = GAP;
			y += rowHeight;
			rowHeight = 0;
		}
		tile.x = x;
		tile.y = y;
		x += wide;
		width = std::max(width, x);
		rowHeight = std::max(rowHeight, tile.height + LABEL_HEIGHT + GAP);
	}

	cairo_surface_t *sheet = cairo_image_surface_create(CAIRO_FORMAT_RGB24, width, y + rowHeight + GAP);
	cairo_t *cairo = cairo_create(sheet);
	cairo_set_source_rgb(cairo, 0.6, 0.66, 0.5);
	cairo_paint(cairo);
	cairo_select_font_face(cairo, "DejaVu Sans Condensed", CAIRO_FONT_SLANT_NORMAL, CAIRO_FONT_WEIGHT_NORMAL);
	cairo_set_font_size(cairo, 11);
	for(const Tile &tile : tiles) {
		tile.PaintAt(cairo, tile.x, tile.y, 1);
		tile.PaintAt(cairo, tile.x + tile.width + GAP / 2, tile.y + tile.height - tile.height / 2, 0.5);
		cairo_set_source_rgb(cairo, 0, 0, 0);
		cairo_save(cairo);
		cairo_rectangle(cairo, tile.x, tile.y + tile.height, tile.width + tile.width / 2 + GAP, LABEL_HEIGHT);
		cairo_clip(cairo);
		cairo_move_to(cairo, tile.x, tile.y + tile.height + LABEL_HEIGHT - 4);
		cairo_show_text(cairo, tile.picture->path.substr(tile.picture->path.rfind('/') + 1).c_str());
		cairo_restore(cairo);
	}
	const cairo_status_t status = cairo_surface_write_to_png(sheet, file.c_str());
	cairo_destroy(cairo);
	cairo_surface_destroy(sheet);
	if(status != CAIRO_STATUS_SUCCESS)
		throw std::runtime_error(file + ": " + cairo_status_to_string(status));
}
