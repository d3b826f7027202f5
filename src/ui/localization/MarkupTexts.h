#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class Label;
}

namespace ui {

class IThemesManager;

// Bases of the components that put tags into a translated text, so that translators only say where they
// begin and end: "Only {0}6{1} fits here". The text is put together each time the component becomes active.
class MarkupText : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("bodyText", &MarkupText::_bodyText);
        f("text", &MarkupText::_text);
    }

    // The new text is shown the next time that the component becomes active.
    void UpdateText(LocalizedString text) { _text = std::move(text); }

protected:
    virtual std::vector<engine::FormatValue> GetTags() const = 0;

private:
    void WhenEnabled() override;

    engine::Ref<engine::Label> _bodyText;
    LocalizedString _text;
};

// Colours parts of the text. Each theme place gives two arguments: the tags that begin and end its colour.
class ColoredText final : public MarkupText {
public:
    static void Fields(auto& f) {
        MarkupText::Fields(f);
        f("places", &ColoredText::_places);
        f.Inject(&ColoredText::_themesManager);
    }

private:
    std::vector<engine::FormatValue> GetTags() const override;

    std::vector<ThemePlace> _places;
    IThemesManager* _themesManager = nullptr;
};

// Like `ColoredText`, but changes the font.
class FontText final : public MarkupText {
public:
    static void Fields(auto& f) {
        MarkupText::Fields(f);
        f("font", &FontText::_fonts);
    }

private:
    std::vector<engine::FormatValue> GetTags() const override;

    std::vector<std::string> _fonts;
};

// Puts any given tags into the text, in their order.
class TagText final : public MarkupText {
public:
    static void Fields(auto& f) {
        MarkupText::Fields(f);
        f("tags", &TagText::_tags);
    }

private:
    std::vector<engine::FormatValue> GetTags() const override { return {_tags.begin(), _tags.end()}; }

    std::vector<std::string> _tags;
};

}  // namespace ui
