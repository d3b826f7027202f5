/*
 * Puts pictures together into larger ones with cairo. MakeSheet and Compare both create a Paper,
 * draw on it and fetch the result with Take. A Paper lets cairo draw straight into the pixels of
 * its own picture, so red and blue are swapped when a picture enters in Draw and when the result
 * leaves in Take. Outside of Paper red always comes first.
 */
#include "robot/Sheet.h"

#include <algorithm>
#include <cairo.h>
#include <cmath>
#include <cstdlib>
#include <fontconfig/fontconfig.h>

namespace robot {

using engine::Picture;

namespace {

// Cairo stores the blue channel first, while our pictures store red first.
void SwapChannels(std::uint8_t* pixels, std::size_t count) {
    for (std::size_t i = 0; i < count; ++i) std::swap(pixels[4 * i], pixels[4 * i + 2]);
}

// Cairo keeps its fonts open, and the leak checker would report them.
struct FontsEnd {
    ~FontsEnd() {
        // Cairo lets go of its fonts first, because FcFini expects that nothing holds fontconfig's
        // data any more.
        cairo_debug_reset_static_data();
        FcFini();
    }
};

// The surface only points to the pixels of `_picture`, so these must stay in place while it lives.
// A copy would share the surface and the pen and free them twice.
class Paper {
public:
    Paper(int width, int height) : _picture(width, height) {
        _surface = cairo_image_surface_create_for_data(_picture.pixels.data(), CAIRO_FORMAT_ARGB32, width,
                                                       height, width * 4);
        _pen = cairo_create(_surface);
        cairo_set_source_rgb(_pen, 0.25, 0.25, 0.25);
        cairo_paint(_pen);
    }
    ~Paper() {
        cairo_destroy(_pen);
        cairo_surface_destroy(_surface);
    }
    Paper(const Paper&) = delete;
    Paper& operator=(const Paper&) = delete;

    // Takes the picture by value, because its channels are swapped in place and the caller's
    // picture must stay as it was.
    void Draw(Picture picture, int x, int y, int width, int height) {
        SwapChannels(picture.pixels.data(), picture.pixels.size() / 4);
        cairo_surface_t* image = cairo_image_surface_create_for_data(
            picture.pixels.data(), CAIRO_FORMAT_ARGB32, picture.width, picture.height, picture.width * 4);
        cairo_save(_pen);
        cairo_translate(_pen, x, y);
        cairo_scale(_pen, static_cast<double>(width) / picture.width,
                    static_cast<double>(height) / picture.height);
        cairo_set_source_surface(_pen, image, 0, 0);
        cairo_pattern_set_filter(cairo_get_source(_pen), CAIRO_FILTER_GOOD);
        cairo_paint(_pen);
        cairo_restore(_pen);
        cairo_surface_destroy(image);
    }
    void Write(const std::string& text, int x, int y) {
        static const FontsEnd end;
        cairo_set_source_rgb(_pen, 1, 1, 1);
        cairo_select_font_face(_pen, "Manrope", CAIRO_FONT_SLANT_NORMAL, CAIRO_FONT_WEIGHT_BOLD);
        cairo_set_font_size(_pen, 14);
        cairo_move_to(_pen, x, y);
        cairo_show_text(_pen, text.c_str());
    }
    Picture Take() {
        // Cairo must finish its drawing before the pixels are read. Only the copy is swapped, so
        // the paper itself stays in cairo's order.
        cairo_surface_flush(_surface);
        Picture result = _picture;
        SwapChannels(result.pixels.data(), result.pixels.size() / 4);
        return result;
    }

private:
    Picture _picture;
    cairo_surface_t* _surface;
    cairo_t* _pen;
};

int Light(const std::uint8_t* pixel) {
    return (pixel[0] * 3 + pixel[1] * 6 + pixel[2]) / 10;
}

}  // namespace

// Needs at least one shot and one column. The first shot sets the size of all cells, so a shot of
// another shape is stretched. Seven shots of 640x1136 in 5 columns give 2 rows, cells of 360x639
// and a sheet of 1836x1330.
Picture MakeSheet(std::span<const Shot> shots, int columns) {
    constexpr int Gap = 6;
    constexpr int Caption = 20;
    const int count = static_cast<int>(shots.size());
    columns = std::min(count, columns);
    const int rows = (count + columns - 1) / columns;
    const int width = std::min(shots[0].picture.width, 1800 / columns);
    const int height = shots[0].picture.height * width / shots[0].picture.width;
    Paper paper(columns * (width + Gap) + Gap, rows * (height + Caption + Gap));
    for (int i = 0; i < count; ++i) {
        const int x = Gap + i % columns * (width + Gap);
        const int y = i / columns * (height + Caption + Gap);
        paper.Write(shots[i].caption, x, y + Caption - 5);
        paper.Draw(shots[i].picture, x, y + Caption, width, height);
    }
    return paper.Take();
}

Comparison Compare(const Picture& picture, const Picture& design) {
    constexpr int Gap = 8;
    const int width = design.width;
    const int height = design.height;
    Paper scaled(width, height);
    scaled.Draw(picture, 0, 0, width, height);
    const Picture own = scaled.Take();

    Picture both(width, height);
    std::size_t different = 0;
    for (std::size_t i = 0; i < both.pixels.size(); i += 4) {
        const std::uint8_t* a = &own.pixels[i];
        const std::uint8_t* b = &design.pixels[i];
        // The channel that differs most decides. A difference of 24 still counts as equal, 25 does
        // not.
        const int distance = std::max({std::abs(a[0] - b[0]), std::abs(a[1] - b[1]), std::abs(a[2] - b[2])});
        if (distance > 24) ++different;
        // Red carries the picture's lightness, green and blue the design's. Equal lightness gives
        // grey, while a dark spot that only the picture has gives 0, 255, 255 on white, which is
        // cyan.
        both.pixels[i] = static_cast<std::uint8_t>(Light(a));
        both.pixels[i + 1] = both.pixels[i + 2] = static_cast<std::uint8_t>(Light(b));
        both.pixels[i + 3] = 255;
    }
    Paper sheet(3 * width + 2 * Gap, height);
    sheet.Draw(own, 0, 0, width, height);
    sheet.Draw(design, width + Gap, 0, width, height);
    sheet.Draw(both, 2 * (width + Gap), 0, width, height);
    return {sheet.Take(), static_cast<double>(different) / (static_cast<double>(width) * height)};
}

}  // namespace robot
