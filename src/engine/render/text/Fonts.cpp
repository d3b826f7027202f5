/*
 * Turns a font name into faces, and a glyph of a face into a picture in the atlas. Fonts asks
 * fontconfig for the file and owns one FontFace per file and index; a Font is an ordered list of
 * choices with plain pointers into that store, filled as characters need them. A FontFace reads
 * the same bytes with FreeType, to draw, and with HarfBuzz, to shape. Opening a face takes a lock;
 * the lists of fonts, choices and glyphs do not, so they belong to one thread.
 */
#include "engine/render/text/Fonts.h"

#include <fontconfig/fontconfig.h>
#include <ft2build.h>
#include <hb-ot.h>
#include <hb.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include <stdexcept>

#include "engine/async/Background.h"
#include "engine/base/Log.h"
#include "engine/render/Picture.h"

namespace engine {
namespace {

constexpr const char* DefaultFont = "Manrope-Medium";
// Sizes in between look the same and would only fill the atlas.
constexpr float StepsPerPixel = 8;

FT_Library FreeType() {
    struct Library {
        Library() {
            if (FT_Init_FreeType(&library) != 0) throw std::runtime_error("FreeType does not start");
        }
        ~Library() { FT_Done_FreeType(library); }
        FT_Library library = nullptr;
    };
    static const Library shared;
    return shared.library;
}

bool IsBold(std::string_view style) {
    return style == "Bold" || style == "ExtraBold";
}

// These fonts supply the characters that the typeface lacks, in the order in which they are opened and asked.
// The East Asian one is by far the largest; each of its faces holds the forms of all its languages, which are
// chosen when text is shaped.
constexpr const char* Fallbacks[] = {"Noto Sans",         "Noto Sans Devanagari", "Noto Sans CJK JP",
                                     "Noto Sans Arabic",  "Noto Sans Thai",       "Noto Sans Hebrew",
                                     "Noto Sans Symbols", "Noto Sans Math"};

}  // namespace

FontFace::FontFace(const std::string& file, int index) {
    // Both libraries read one mapping of the file, which the shaper keeps; East Asian ones are large.
    hb_blob_t* blob = hb_blob_create_from_file(file.c_str());
    unsigned length = 0;
    const auto* bytes = reinterpret_cast<const FT_Byte*>(hb_blob_get_data(blob, &length));
    if (FT_New_Memory_Face(FreeType(), bytes, length, index, &_face) != 0) {
        // The destructor does not run when a constructor throws, so the blob is released here.
        hb_blob_destroy(blob);
        throw std::runtime_error("The font " + file + " cannot be read");
    }
    // The shape holds a reference to the blob and the font one to the shape, so after the two
    // releases below _shaper alone keeps the bytes alive.
    hb_face_t* shape = hb_face_create(blob, static_cast<unsigned>(index));
    _shaper = hb_font_create(shape);
    hb_ot_font_set_funcs(_shaper);
    hb_face_destroy(shape);
    hb_blob_destroy(blob);

    _unitsPerEm = _face->units_per_EM;
    _ascent = _face->ascender / _unitsPerEm;
    _descent = _face->descender / _unitsPerEm;
    _underlinePosition = _face->underline_position / _unitsPerEm;
    _underlineThickness = _face->underline_thickness / _unitsPerEm;
    // Has asks _shaper, so this must come after it is set. One letter each is tested for
    // Devanagari and Arabic.
    _joinsLetters = Has(U'क') || Has(U'ب');
}

FontFace::~FontFace() {
    // FreeType still reads the bytes that _shaper keeps, so its face is closed first.
    FT_Done_Face(_face);
    hb_font_destroy(_shaper);
}

bool FontFace::Has(char32_t character) const {
    hb_codepoint_t glyph = 0;
    return hb_font_get_nominal_glyph(_shaper, character, &glyph) != 0;
}

const FontFace::Glyph& FontFace::GlyphAt(std::uint32_t index, float pixelSize, int quarter) const {
    // The stored spots belong to one edition of the atlas; after a change each glyph is drawn
    // again when it is next asked for.
    if (_atlasEdition != Atlas::Shared().Edition()) {
        _glyphs.clear();
        _atlasEdition = Atlas::Shared().Edition();
    }
    // 20.3 pixels become 162 steps, which are 20.25 pixels.
    const int size = std::max(1, static_cast<int>(std::lround(pixelSize * StepsPerPixel)));
    // The index starts at bit 32 and the size at bit 2. The quarter has the lowest two bits, so it
    // must be from 0 to 3.
    const std::uint64_t key = std::uint64_t{index} << 32 | static_cast<std::uint64_t>(size) << 2 | quarter;
    auto found = _glyphs.find(key);
    if (found == _glyphs.end()) found = _glyphs.emplace(key, Draw(index, size, quarter)).first;
    return found->second;
}

FontFace::Glyph FontFace::Draw(std::uint32_t index, int size, int quarter) const {
    // Light hinting puts the tops of letters on whole pixels and leaves their widths alone.
    FT_Set_Char_Size(_face, 0, static_cast<FT_F26Dot6>(size * 64 / StepsPerPixel), 0, 0);
    // GlyphAt stores the empty glyph of a failure like any other, so it is not tried again in this
    // edition.
    if (FT_Load_Glyph(_face, index, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP) != 0) return {};
    FT_GlyphSlot slot = _face->glyph;
    if (slot->format == FT_GLYPH_FORMAT_OUTLINE) FT_Outline_Translate(&slot->outline, quarter * 16, 0);
    if (FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL) != 0) return {};
    const FT_Bitmap& bitmap = slot->bitmap;
    if (bitmap.width == 0 || bitmap.rows == 0) return {};
    // The free pixel around it keeps the edges soft when the letter moves or turns.
    const int width = static_cast<int>(bitmap.width) + 2, height = static_cast<int>(bitmap.rows) + 2;
    if (std::max(width, height) > Atlas::LargestSide) return {};
    Picture picture(width, height);
    for (int y = 0; y < height - 2; ++y) {
        const unsigned char* row = bitmap.buffer + static_cast<std::ptrdiff_t>(y) * bitmap.pitch;
        for (int x = 0; x < width - 2; ++x) std::fill_n(picture.At(x + 1, y + 1), 4, row[x]);
    }
    // The margin moves the corner one pixel left and down: 10 rows standing on the baseline have a
    // top of 10 and a height of 12, so the bottom is 10 - 12 + 1 = -1.
    return {Atlas::Shared().Add(picture), slot->bitmap_left - 1, slot->bitmap_top - height + 1, width,
            height};
}

Font::Font(std::string family, std::string style) {
    const std::string other = IsBold(style) ? "Bold" : "Regular";
    _choices.push_back({std::move(family), std::move(style)});
    for (const char* fallback : Fallbacks) _choices.push_back({fallback, other});
}

const FontFace& Font::FaceAt(std::size_t place) const {
    Choice& choice = _choices[place];
    if (!choice.face) choice.face = Fonts::Shared().Open(choice.family, choice.style);
    if (!choice.face) throw std::runtime_error("The font " + choice.family + " is not installed");
    return *choice.face;
}

const FontFace& Font::FaceFor(char32_t character) const {
    for (std::size_t place = 0; place < _choices.size(); ++place) {
        Choice& choice = _choices[place];
        // A family that was not found is remembered, so that fontconfig is not asked again for
        // each character.
        if (choice.isMissing) continue;
        if (!choice.face) choice.face = Fonts::Shared().Open(choice.family, choice.style);
        choice.isMissing = choice.face == nullptr;
        if (choice.face && choice.face->Has(character)) return *choice.face;
    }
    return Main();
}

Fonts& Fonts::Shared() {
    static Fonts fonts;
    return fonts;
}

// Statics are destroyed in the reverse order in which their construction ended, so those touched
// in here go after Fonts.
Fonts::Fonts() {
    // Both must outlive the faces.
    Atlas::Shared();
    FreeType();
    if (FcInit() == FcFalse) throw std::runtime_error("fontconfig does not start");
}

Fonts::~Fonts() {
    _faces.clear();
    FcFini();
}

const FontFace* Fonts::Open(const std::string& family, const std::string& style) {
    const std::scoped_lock lock(_opening);
    FcPattern* wanted = FcPatternCreate();
    const auto text = [](const std::string& value) {
        return reinterpret_cast<const FcChar8*>(value.c_str());
    };
    FcPatternAddString(wanted, FC_FAMILY, text(family));
    FcPatternAddString(wanted, FC_STYLE, text(style));
    FcConfigSubstitute(nullptr, wanted, FcMatchPattern);
    FcDefaultSubstitute(wanted);
    FcResult result;
    FcPattern* match = FcFontMatch(nullptr, wanted, &result);
    FcPatternDestroy(wanted);
    if (!match) return nullptr;

    FcChar8* name = nullptr;
    FcChar8* file = nullptr;
    int index = 0;
    bool isRight = false;
    // fontconfig always answers something, often another family.
    for (int i = 0; FcPatternGetString(match, FC_FAMILY, i, &name) == FcResultMatch; ++i) {
        // A font may list several family names, and one exact match is enough. The style is not
        // compared, so a style that is missing gives the nearest one of the family.
        isRight = isRight || family == reinterpret_cast<const char*>(name);
    }
    isRight = isRight && FcPatternGetString(match, FC_FILE, 0, &file) == FcResultMatch;
    FcPatternGetInteger(match, FC_INDEX, 0, &index);
    FontFace* face = nullptr;
    if (isRight) {
        const std::string path = reinterpret_cast<const char*>(file);
        // Names that lead to the same file and index share one face. It stays until Fonts is
        // destroyed, so the plain pointers in the choices remain good.
        auto& place = _faces[path + "#" + std::to_string(index)];
        if (!place) place = std::make_unique<FontFace>(path, index);
        face = place.get();
    }
    FcPatternDestroy(match);
    return face;
}

const Font& Fonts::Find(std::string_view name) {
    const std::string key(name.empty() ? DefaultFont : name);
    if (const auto found = _fonts.find(key); found != _fonts.end()) return *found->second;

    // The last dash parts family and style; without one, the whole name is the family.
    const std::size_t dash = key.rfind('-');
    const std::string family = key.substr(0, dash);
    const std::string style = dash == std::string::npos ? "Regular" : key.substr(dash + 1);
    // The entry is kept under the name that was asked for, even an unknown one, so the warning
    // comes once per name.
    auto& font = _fonts[key];
    if (Open(family, style)) {
        font.reset(new Font(family, style));
    } else {
        LogWarning("There is no font " + key);
        font.reset(new Font("Manrope", "Medium"));
    }
    return *font;
}

Task<> Fonts::OpenFallbacks(std::string name) {
    // The choices are copied, so the other thread does not touch the Font's own. It only fills
    // _faces; FaceFor calls Open again later and finds the face there.
    co_await InBackground([this, choices = Find(name)._choices] {
        for (const Font::Choice& choice : choices) {
            if (!choice.face) Open(choice.family, choice.style);
        }
    });
}

}  // namespace engine
