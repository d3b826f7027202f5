/*
 * Builds the text with two coloured links and opens the address of the one that was clicked. The
 * link names written in UpdateView must match those compared in OnPointerClick.
 */
#include "services/consent/terms/TermsOfUseDialogDescription.h"

#include "core/device/ApplicationConfig.h"
#include "sdk/system/SystemActions.h"
#include "ui/localization/ILocalization.h"
#include "ui/themes/IThemesManager.h"

namespace consent {

using namespace engine;

void TermsOfUseDialogDescription::UpdateView() {
    const std::string color = _themes->GetValue<Color>(_highlight.Place()).ToHex();
    // A line below Korean letters makes them hard to read.
    const bool isUnderlined = _localization->GetActualLanguage() != ui::Language::Korean;
    const std::string look = "<color=#" + color + ">" + (isUnderlined ? "<u>" : "");
    // The three values are the start of the terms link, the start of the privacy link and one end
    // that serves both. The end closes the tags in reverse order, the underline first.
    _text->SetText(
        _format.GetFormatted({"<nobr><link=\"terms\">" + look, "<nobr><link=\"privacy\">" + look,
                              (isUnderlined ? "</u>" : "") + std::string("</color></link></nobr>")}));
}

void TermsOfUseDialogDescription::OnPointerClick(const PointerData& pointer) {
    const std::string link = _text->LinkAt(pointer.worldPosition);
    if (link == "terms") _system->OpenAddress(_config->TermsOfServiceURL);
    if (link == "privacy") _system->OpenAddress(_config->PrivacyPolicyURL);
}

}  // namespace consent
