/*
 * Fills the warning dialog each time it is about to show: first the buttons, then the icons and
 * the sentence that name the casualties. The button controller gets the same settings object that
 * the casualties are read from.
 */
#include "meta/defeat/DefeatFomoDialog.h"

#include "engine/base/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "meta/defeat/DefeatDialogButtonController.h"
#include "ui/localization/ILocalization.h"
#include "ui/themes/ColorTags.h"

namespace meta {

void DefeatFomoDialog::OnWillShow() {
    _buttonController->SetupButtons(SharedData(), DefeatDialogState::Fomo);
    SetCasualties(Data().PossibleCasualties);
}

void DefeatFomoDialog::OnWillHide() {
    _buttonController->OnWillHide();
}

// Only as many casualties are shown as there are views for.
void DefeatFomoDialog::SetCasualties(const std::vector<game::Casualty>& casualties) {
    // With no casualties, the frames and the text stay as they are.
    if (casualties.empty()) return;
    const ui::ColorTags tags(*_themesManager, _highlightColor);
    std::vector<engine::FormatValue> descriptions;
    // With two containers, three casualties show the first two, while a single one hides the
    // second frame and leaves one description.
    for (std::size_t i = 0; i < _containers.size(); ++i) {
        const bool isShown = i < casualties.size();
        _containers[i]._frame->SetActive(isShown);
        if (!isShown) continue;
        _containers[i]._icon->SetSprite(casualties[i].Icon);
        descriptions.push_back(_localization->GetFormatted(casualties[i].Key, {tags.Open, tags.Close}));
    }
    // Counts the descriptions, not the casualties, so the sentence fits what is really shown.
    const std::string& sentence =
        descriptions.size() == 1 ? _descriptionTemplateOneEntry : _descriptionTemplateTwoEntry;
    _descriptionText->SetText(engine::Replace(_localization->GetFormatted(sentence, descriptions), "!",
                                              tags.Open + "!" + tags.Close));
}

// This dialog lies over the defeat dialog, so the first one is reported as closed before this one
// is reported as open.
void DefeatFomoDialog::SendOpenAnalytics() {
    const auto& analytics = _analytics->GetEvent<DefeatDialogsAnalytics>();
    analytics.Close(DefeatDialogState::RestoreLife);
    analytics.Open(DefeatDialogState::Fomo);
}

void DefeatFomoDialog::SendCloseAnalytics() {
    _analytics->GetEvent<DefeatDialogsAnalytics>().Close(DefeatDialogState::Fomo);
}

}  // namespace meta
