/*
 * Looks up the text of a key when it is read, and keeps it together with the version of the texts.
 * Value looks it up again once that version differs, so no subscription to language changes is
 * needed. SetValue writes to the same cache, while GetFormatted goes past it to the controller.
 */
#include "ui/localization/LocalizedString.h"

#include "ui/localization/Localization.h"

namespace ui {

using namespace engine;

void LocalizedString::SetKey(std::string key) {
    _key = std::move(key);
    _value.clear();
}

const std::string& LocalizedString::Value() const {
    // An empty text counts as not looked up, so it is fetched on each read.
    if (_value.empty() || _version != Localization::Version()) {
        const ILocalizationController* controller = Localization::Instance();
        _value = controller ? controller->Get(_key) : std::string();
        _version = Localization::Version();
    }
    return _value;
}

void LocalizedString::SetValue(std::string value) {
    _value = std::move(value);
    _version = Localization::Version();
}

std::string LocalizedString::GetFormatted(const std::vector<FormatValue>& args) const {
    const ILocalizationController* controller = Localization::Instance();
    return controller ? controller->GetFormatted(_key, args) : std::string();
}

bool FromText(std::string_view text, LocalizedString& string) {
    string.SetKey(std::string(text));
    return true;
}

}  // namespace ui
