/*
 * Declares the text component that names the agreements and receives clicks on it through
 * `IPointerClickHandler`. `Fields` ties three members to their names and passes four services on
 * for injection. Until that injection the service pointers are null, so `UpdateView` and
 * `OnPointerClick` can use them only afterwards.
 */
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PointerHandlers.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace core {
class ApplicationConfig;
}
namespace sdk {
class ISystemActions;
}
namespace ui {
class ILocalization;
class IThemesManager;
}  // namespace ui

namespace consent {

// Says to what the player agrees, with links that lead there.
class TermsOfUseDialogDescription final : public engine::Component, public engine::IPointerClickHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        // These names are the keys of the fields, so renaming one means renaming it wherever the
        // component is described as well.
        f("_text", &TermsOfUseDialogDescription::_text);
        f("_highlight", &TermsOfUseDialogDescription::_highlight);
        f("_format", &TermsOfUseDialogDescription::_format);
        f.Inject(&TermsOfUseDialogDescription::_themes, &TermsOfUseDialogDescription::_localization,
                 &TermsOfUseDialogDescription::_config, &TermsOfUseDialogDescription::_system);
    }

    void UpdateView();
    void OnPointerClick(const engine::PointerData& pointer) override;

private:
    engine::Ref<engine::Label> _text;
    ui::ThemePlace _highlight;
    // {0} and {2} stand around the terms, {1} and {2} around the privacy policy.
    ui::LocalizedString _format;
    ui::IThemesManager* _themes = nullptr;
    ui::ILocalization* _localization = nullptr;
    const core::ApplicationConfig* _config = nullptr;
    sdk::ISystemActions* _system = nullptr;
};

}  // namespace consent
