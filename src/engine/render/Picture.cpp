/*
 * Turns PNG and JPEG bytes into pixels whose colours are multiplied by alpha, and such pixels back
 * into a PNG. The first bytes choose the decoder. A JPEG can be shrunk by the library while it is
 * read, whereas a PNG keeps its size. Input that cannot be decoded yields nothing, but a failed
 * write throws.
 */
#include "engine/render/Picture.h"

#include <algorithm>
#include <csetjmp>
#include <cstdio>
#include <jerror.h>
#include <jpeglib.h>
#include <png.h>
#include <stdexcept>

#include "engine/render/ReducedPicture.h"

namespace engine {
namespace {

// Larger pictures are attacks or accidents, and are refused.
constexpr int LargestSide = 8192;

std::uint8_t Times(int channel, int alpha) {
    // Adding 127 rounds to the nearest value: 100 at alpha 129 is 50.6 and becomes 51, not 50.
    return static_cast<std::uint8_t>((channel * alpha + 127) / 255);
}

std::optional<Picture> DecodePng(std::string_view bytes) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    std::optional<Picture> picture;
    // Reads only the header, so the size is checked before memory is taken. At the limit the
    // pixels need 8192 * 8192 * 4 bytes, which is 256 MiB.
    if (png_image_begin_read_from_memory(&image, bytes.data(), bytes.size()) != 0 &&
        image.width <= LargestSide && image.height <= LargestSide) {
        image.format = PNG_FORMAT_RGBA;
        picture.emplace(static_cast<int>(image.width), static_cast<int>(image.height));
        if (png_image_finish_read(&image, nullptr, picture->pixels.data(), 0, nullptr) == 0) picture.reset();
    }
    // Frees what the header left behind when the size was refused and the read was never finished.
    png_image_free(&image);
    if (!picture) return picture;
    for (std::size_t i = 0; i < picture->pixels.size(); i += 4) {
        std::uint8_t* pixel = &picture->pixels[i];
        for (int channel = 0; channel < 3; ++channel) pixel[channel] = Times(pixel[channel], pixel[3]);
    }
    return picture;
}

// Extends the library's own struct, so `GiveUp` can cast the `err` pointer back to this type and
// find where to jump.
struct JpegErrors : jpeg_error_mgr {
    std::jmp_buf back;
};

[[noreturn]] void GiveUp(j_common_ptr info) {
    std::longjmp(static_cast<JpegErrors*>(info->err)->back, 1);
}

// The library makes up grey for whatever is missing from a file, and only warns of it.
void GiveUpOnHalfAFile(j_common_ptr info, int level) {
    const int code = info->err->msg_code;
    // Negative levels are warnings. Other warnings and all traces are dropped, and decoding goes
    // on.
    if (level < 0 && (code == JWRN_JPEG_EOF || code == JWRN_HIT_MARKER)) GiveUp(info);
}

// The library can leave out detail down to an eighth of each side.
unsigned DivisorFor(int width, int height, int leastWidth, int leastHeight) {
    // For 1000 by 800 pixels and at least 300 by 200, 8 and 4 leave widths of 125 and 250, so the
    // result is 2.
    int divisor = 8;
    while (divisor > 1 && (width / divisor < leastWidth || height / divisor < leastHeight)) divisor /= 2;
    return static_cast<unsigned>(divisor);
}

// The JPEG library reports errors by longjmp. After the jump, nobody knows what is in the variables of the
// function that called setjmp, so all that has to be freed belongs to the caller of that function.
struct JpegReader : jpeg_decompress_struct {
    // The zeroed base lets the destructor run even if creating the decompressor failed. The
    // handlers are set first because creating it can already report an error.
    JpegReader() : jpeg_decompress_struct() {
        err = jpeg_std_error(&errors);
        errors.error_exit = GiveUp;
        errors.emit_message = GiveUpOnHalfAFile;
    }
    ~JpegReader() { jpeg_destroy_decompress(this); }
    JpegReader(const JpegReader&) = delete;
    JpegReader& operator=(const JpegReader&) = delete;

    JpegErrors errors;
    std::optional<ReducedPicture> reduced;
};

// Leaves no picture in the reader if the bytes are not a whole JPEG.
void Read(JpegReader& reader, std::string_view bytes, int leastWidth, int leastHeight) {
    // Comes before the first library call that can fail, since the jump needs a place to return
    // to.
    if (setjmp(reader.errors.back) != 0) return reader.reduced.reset();
    jpeg_create_decompress(&reader);
    jpeg_mem_src(&reader, reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size());
    jpeg_read_header(&reader, TRUE);
    if (reader.image_width > LargestSide || reader.image_height > LargestSide) return;
    const auto width = static_cast<int>(reader.image_width), height = static_cast<int>(reader.image_height);
    // The library fills alpha with 255, so these colours need no multiplying.
    reader.out_color_space = JCS_EXT_RGBA;
    reader.scale_num = 1;
    reader.scale_denom = DivisorFor(width, height, leastWidth, leastHeight);
    jpeg_start_decompress(&reader);
    // The output size is known only once decompression has started. The library rounds it up, so
    // 1001 pixels at half size become 501.
    reader.reduced = {Picture(static_cast<int>(reader.output_width), static_cast<int>(reader.output_height)),
                      width, height};
    while (reader.output_scanline < reader.output_height) {
        JSAMPROW row = reader.reduced->picture.At(0, static_cast<int>(reader.output_scanline));
        jpeg_read_scanlines(&reader, &row, 1);
    }
    jpeg_finish_decompress(&reader);
}

std::optional<ReducedPicture> DecodeJpeg(std::string_view bytes, int leastWidth, int leastHeight) {
    JpegReader reader;
    Read(reader, bytes, leastWidth, leastHeight);
    return std::move(reader.reduced);
}

}  // namespace

std::optional<ReducedPicture> DecodeReduced(std::string_view bytes, int leastWidth, int leastHeight) {
    if (bytes.starts_with("\xFF\xD8")) return DecodeJpeg(bytes, leastWidth, leastHeight);
    std::optional<Picture> picture = bytes.starts_with("\x89PNG") ? DecodePng(bytes) : std::nullopt;
    if (!picture) return {};
    const int width = picture->width, height = picture->height;
    return ReducedPicture{std::move(*picture), width, height};
}

std::optional<Picture> DecodePicture(std::string_view bytes) {
    // Asking for the largest side rules out halving: even 8192 / 2 falls short of it, so the
    // divisor ends at 1.
    std::optional<ReducedPicture> whole = DecodeReduced(bytes, LargestSide, LargestSide);
    return whole ? std::optional(std::move(whole->picture)) : std::nullopt;
}

std::string EncodePng(const Picture& picture) {
    std::vector<std::uint8_t> straight = picture.pixels;
    for (std::size_t i = 0; i < straight.size(); i += 4) {
        const int alpha = straight[i + 3];
        // Nothing can be divided by an alpha of 0, and 255 changes nothing.
        if (alpha == 0 || alpha == 255) continue;
        for (int channel = 0; channel < 3; ++channel) {
            // PNG stores colours without alpha multiplied in. 51 at alpha 129 becomes 101, one off
            // the 100 it may have come from. The limit keeps a channel larger than its alpha from
            // wrapping around.
            straight[i + channel] =
                static_cast<std::uint8_t>(std::min(255, (straight[i + channel] * 255 + alpha / 2) / alpha));
        }
    }
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = static_cast<png_uint_32>(picture.width);
    image.height = static_cast<png_uint_32>(picture.height);
    image.format = PNG_FORMAT_RGBA;
    // This is an upper bound; writing replaces it with the true size, to which the string is then
    // cut.
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
    std::string bytes(size, '\0');
    if (png_image_write_to_memory(&image, bytes.data(), &size, 0, straight.data(), 0, nullptr) == 0) {
        throw std::runtime_error(std::string("no PNG could be written: ") + image.message);
    }
    bytes.resize(size);
    return bytes;
}

}  // namespace engine
