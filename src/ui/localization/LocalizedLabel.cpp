/*
 * Keeps a label in step with a key, its format arguments and the current language. A change to one
 * of these leads to OnLanguageChange, which looks the text up again and passes it to Show. The
 * subscription lasts only while the component is enabled, so enabling also refreshes at once to
 * catch what changed in the meantime.
 */
#include "ui/localization/LocalizedLabel.h"

#include "engine/scene/Node.h"
#include "engine/ui/Label.h"
#include "ui/localization/Localization.h"

namespace ui {

using namespace engine;

void LocalizedLabel::SetKey(std::string newKey) {
    key = std::move(newKey);
    OnLanguageChange();
}

void LocalizedLabel::SetKeyFormat(std::string newKey, std::vector<std::string> externalParams) {
    // The key is stored directly rather than through SetKey, so that one lookup sees the new key
    // and the new arguments together.
    key = std::move(newKey);
    SetFormat(std::move(externalParams));
}

void LocalizedLabel::SetFormat(std::vector<std::string> externalParams) {
    _params = std::move(externalParams);
    OnLanguageChange();
}

void LocalizedLabel::Set(std::string text) {
    value = std::move(text);
    Show();
}

void LocalizedLabel::WhenCreated() {
    if (!_label) _label = GetNode().Find<Label>();
}

void LocalizedLabel::WhenEnabled() {
    if (clearOnEnableDisable && _label) _label->SetText("");
    if (ILocalizationController* controller = Localization::Instance()) {
        controller->OnLanguageChange().Subscribe(this, &LocalizedLabel::OnLanguageChange);
    }
    OnLanguageChange();
}

void LocalizedLabel::WhenDisabled() {
    value.clear();
    if (ILocalizationController* controller = Localization::Instance()) {
        controller->OnLanguageChange().Unsubscribe(this);
    }
    if (clearOnEnableDisable && _label) _label->SetText("");
}

void LocalizedLabel::OnLanguageChange() {
    const ILocalizationController* controller = Localization::Instance();
    if (!controller) return;
    // Without a key the text from Set stays in value and is simply shown again.
    if (!key.empty()) value = controller->GetFormatted(key, {_params.begin(), _params.end()});
    Show();
}

void LocalizedLabel::Show() {
    if (_label) _label->SetText(value);
}

}  // namespace ui
