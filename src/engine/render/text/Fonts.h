#pragma once

#include <cstdint>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/async/Task.h"
#include "engine/base/Geometry.h"
#include "engine/render/Atlas.h"

struct FT_FaceRec_;
struct hb_font_t;

namespace engine {

// One font file. Lengths are in em: 1 is the size of the text.
class FontFace {
public:
    FontFace(const std::string& file, int index);
    ~FontFace();
    FontFace(const FontFace&) = delete;
    FontFace& operator=(const FontFace&) = delete;

    bool Has(char32_t character) const;
    // Returns true if the face's letters are connected, as those of Devanagari and Arabic are.
    bool JoinsLetters() const { return _joinsLetters; }
    hb_font_t* Shaper() const { return _shaper; }
    float UnitsPerEm() const { return _unitsPerEm; }

    // These are measured from the baseline, with y up.
    float Ascent() const { return _ascent; }
    float Descent() const { return _descent; }
    float UnderlinePosition() const { return _underlinePosition; }
    float UnderlineThickness() const { return _underlineThickness; }

    // A glyph drawn for text of `pixelSize` pixels, `quarter` quarters of a pixel to the right.
    struct Glyph {
        Atlas::Spot spot;  // without a texture for spaces
        int left = 0;      // from the pen to the picture's lower left corner
        int bottom = 0;
        int width = 0;
        int height = 0;
    };
    const Glyph& GlyphAt(std::uint32_t index, float pixelSize, int quarter) const;

private:
    Glyph Draw(std::uint32_t index, int size, int quarter) const;

    FT_FaceRec_* _face = nullptr;
    hb_font_t* _shaper = nullptr;
    float _unitsPerEm;
    float _ascent;
    float _descent;
    float _underlinePosition;
    float _underlineThickness;
    bool _joinsLetters;
    mutable std::unordered_map<std::uint64_t, Glyph> _glyphs;
    mutable std::uint32_t _atlasEdition = 0;
};

// A typeface in one weight, with others of about the same weight for the scripts it lacks.
class Font {
public:
    const FontFace& Main() const { return FaceAt(0); }
    // Returns the first face that has the character, or the main one with its box for unknown ones.
    const FontFace& FaceFor(char32_t character) const;

private:
    friend class Fonts;
    Font(std::string family, std::string style);
    const FontFace& FaceAt(std::size_t place) const;

    struct Choice {
        std::string family;
        std::string style;
        bool isMissing = false;
        const FontFace* face = nullptr;  // once it was needed
    };
    mutable std::vector<Choice> _choices;
};

// The installed fonts, opened when they are first needed.
class Fonts {
public:
    static Fonts& Shared();
    ~Fonts();

    // Finds a font by a name such as "Manrope-Bold". An unknown name gives the regular face and one warning.
    const Font& Find(std::string_view name);

    // Opens the faces for other scripts on another thread, before a text asks for them: the East Asian one
    // would hold up a frame.
    Task<> OpenFallbacks(std::string name);

    // Sets the language of the texts, as "ja" or "pt-br": characters that several languages share differ in
    // their look, and lines break by its rules.
    void SetLanguage(std::string_view code) { _language = code; }
    const std::string& Language() const { return _language; }

private:
    friend class Font;
    friend class FontFace;
    Fonts();
    // Any thread may call.
    const FontFace* Open(const std::string& family, const std::string& style);

    std::string _language = "en";
    std::unordered_map<std::string, std::unique_ptr<Font>> _fonts;
    std::mutex _opening;
    std::unordered_map<std::string, std::unique_ptr<FontFace>> _faces;
};

}  // namespace engine
