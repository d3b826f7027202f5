/*
 * Fills two dialogs about a competition, one for before its start and one for after it, and
 * reports when each opens and closes. The type in the settings picks the picture and the name,
 * while the timer is taken from the competitive service when the data arrives. The second dialog
 * also leads to the competition's screen.
 */
#include "features/events/competitions/dialogs/CompetitionTeaserDialogs.h"

#include "core/time/TimerView.h"
#include "data/internet/IInternetManager.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/events/competitions/ICompetitive.h"
#include "features/events/competitions/record/CompetitionAnalytics.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/toasts/IToastsManager.h"
#include "ui/toasts/InfoToasts.h"

namespace events {

void CompetitiveView::Setup(CompetitionType type) {
    // A type without an entry makes at throw, so the map must cover each type that a dialog is
    // opened for.
    const CompetitionViewSettings& settings = _settings.at(type);
    engine::Node& icon = _icon->GetNode();
    // Only x depends on the type; y is read back so that the layout's own height is kept.
    icon.SetAnchoredPosition({settings.XPosition, icon.AnchoredPosition().y});
    _icon->SetSprite(settings.Sprite);
    _title->SetText(settings.Key.Value());
}

void CompetitionSoonDialog::OnData() {
    const NextCompetition* next = _competitive->NextCompetition();
    _timerView->SetTimer(next ? next->Timer : nullptr);
    _view->Setup(Data().Type);
}

void CompetitionSoonDialog::OnWillShow() {
    _analytics->Dialog("soon_", Data().Type, "open");
}

void CompetitionSoonDialog::OnWillHide() {
    _analytics->Dialog("soon_", Data().Type, "close");
}

void CompetitionStartedDialog::OnData() {
    const auto competition = _competitive->CurrentCompetition();
    _timerView->SetTimer(competition ? competition->Timer() : nullptr);
    _view->Setup(Data().Type);
}

void CompetitionStartedDialog::OnWillShow() {
    // Subscribed under Showing() and not the dialog itself, so that a second showing does not add
    // a second handler.
    _playButton->OnClickEvent.Subscribe(Showing(), [this] { OnPlayClicked(); });
    _analytics->Dialog("start_", Data().Type, "open");
}

void CompetitionStartedDialog::OnWillHide() {
    _analytics->Dialog("start_", Data().Type, "close");
}

void CompetitionStartedDialog::OnPlayClicked() {
    // Without a connection the dialog stays open, and the player can press the button again.
    if (!ui::RequireConnection(*_internetManager, *_toastsManager)) return;
    _dialogsManager->Close<CompetitionStartedDialog>();
    // Data() is read after Close, so the settings must outlive that call.
    _screensManager->Open(ToScreenType(Data().Type), {}, {});
}

}  // namespace events
