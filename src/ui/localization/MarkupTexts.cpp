/*
 * Fills a translated text with markup tags and puts it on a label when the component is enabled.
 * The tags come from GetTags; colours and fonts give pairs, so entry 1 of a list fills {2} and
 * {3}.
 */
#include "ui/localization/MarkupTexts.h"

#include "engine/ui/Label.h"
#include "ui/themes/IThemesManager.h"

namespace ui {

using namespace engine;

void MarkupText::WhenEnabled() {
    // Without a key the label keeps the text it has.
    if (!_text.Key().empty()) _bodyText->SetText(FormatText(_text.Value(), GetTags()));
}

std::vector<FormatValue> ColoredText::GetTags() const {
    std::vector<FormatValue> tags;
    for (const ThemePlace& place : _places) {
        tags.emplace_back("<color=#" + _themesManager->GetValue<Color>(place).ToHex() + ">");
        tags.emplace_back("</color>");
    }
    return tags;
}

std::vector<FormatValue> FontText::GetTags() const {
    std::vector<FormatValue> tags;
    for (const std::string& font : _fonts) {
        tags.emplace_back("<font=\"" + font + "\">");
        tags.emplace_back("</font>");
    }
    return tags;
}

}  // namespace ui
