/*
 * Drives one showing of the postcard's screen, from the setup to the end of the event. OnWillShow
 * takes the current event, fills the views and starts loading the picture; OnShown then explains
 * the game if needed, opens the new tiles and begins to watch the timer. The timer's end and an
 * event found completed both lead to CompleteEvent, which waits for the event to finish and goes
 * back. The later steps use _event without a check, so they may start only after OnWillShow has
 * found one.
 */
#include "features/collections/postcards/screens/PostcardsScreen.h"

#include "core/audio/IAudioManager.h"
#include "core/eventmachine/IEventMachine.h"
#include "core/time/TimerView.h"
#include "core/time/Timers.h"
#include "data/internet/IInternetManager.h"
#include "data/levels/ILevelInfosManager.h"
#include "features/collections/postcards/PostcardsCompletionService.h"
#include "features/collections/postcards/PostcardsEvent.h"
#include "features/collections/postcards/PostcardsStorage.h"
#include "features/collections/postcards/screens/PostcardTilesView.h"
#include "features/collections/postcards/screens/PostcardsDialogs.h"
#include "features/events/EventsStorage.h"
#include "game/result/ButtonController.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"

namespace postcards {

using core::EventState;

void PostcardsScreen::Construct(core::IReadOnlyEventsContainer& events, PostcardsLoader& loader,
                                PostcardsCompletionService& completion, data::ILevelInfosManager& levels,
                                ui::IScreensManager& screens, ui::IDialogsManager& dialogs,
                                data::IInternetManager& internet, core::IAudioManager& audio,
                                ui::IInputBlock& inputBlock, data::IDatabase& database) {
    _events = &events;
    _loader = &loader;
    _completion = &completion;
    _levels = &levels;
    _screens = &screens;
    _dialogs = &dialogs;
    _internet = &internet;
    _audio = &audio;
    _inputBlock = &inputBlock;
    _storage = &database.Get<PostcardsStorage>();
    _eventsStorage = &database.Get<events::EventsStorage>();
}

bool PostcardsScreen::CanOpen(const ui::ActivityDataPtr& data) {
    const auto event = _events->TryGetEvent<PostcardsEvent>();
    return _internet->IsActive() && event && event->HasBegun() && WithData::CanOpen(data);
}

// With a button from the result, going back counts as a click on it and is reported as handled.
// Without one it returns false. The local shared pointer keeps the controller alive during the
// click.
bool PostcardsScreen::Back() {
    const auto controller = Data().ButtonController;
    if (controller) controller->Click();
    return controller != nullptr;
}

void PostcardsScreen::OnWillShow() {
    _event = _events->TryGetEvent<PostcardsEvent>();
    if (!_event) return;
    // The same screen object can be shown again, so the guard of CompleteEvent is reset here.
    _isCompleting = false;
    _audio->PlaySound(core::SoundType::SfxPostcardsScreenRegular);
    _eventsStorage->IsTutorialShown.SetValue(true);
    _storage->IsEventStartedShown.SetValue(true);
    // The tiles need the points of the last look to know which ones to open, so the store is
    // updated only after this call. In the other order no tile would count as new.
    _tilesView->SetPoints(_event->TilesPoints.value(), _event->CollectedPoints,
                          _storage->PreviousScreenPoints);
    _storage->PreviousScreenPoints.SetValue(_event->CollectedPoints);
    _timerView->SetTimer(_event->Timer);
    UpdateButtons();
    Showing()->Start(LoadPostcard());
    _helpButton->OnClickEvent.Subscribe(Showing(), [this] { ShowHelp(); });
}

void PostcardsScreen::UpdateButtons() {
    const auto& controller = Data().ButtonController;
    _playGroup->SetActive(!controller);
    // The status text needs both conditions: no button from a result and no current level.
    _statusText->SetActive(!controller && !_levels->CurrentLevelInfo());
    _customButton->GetNode().SetActive(controller != nullptr);
    if (controller) controller->Init(*_customButton, *_customButtonText);
}

engine::Task<> PostcardsScreen::LoadPostcard() {
    // The member holds the picture while the tiles show its sprite; OnHidden lets it go.
    _picture = co_await _loader->Load(_event->PostcardIndex);
    _tilesView->SetPostcard(_picture.Sprite());
}

void PostcardsScreen::ShowHelp() {
    _dialogs->Open<HowToPlayPostcardsDialog>();
    // OnShown reads this flag, so the help opens by itself once and afterwards on the button.
    _storage->IsHowToPlayShown.SetValue(true);
}

void PostcardsScreen::OnShown() {
    if (!_event) return;
    if (!_storage->IsHowToPlayShown) ShowHelp();
    Showing()->Start(OnShownAsync());
}

engine::Task<> PostcardsScreen::OnShownAsync() {
    // The help may have been opened just before, in OnShown. The tiles wait until it is closed, or
    // they would open behind it.
    if (_dialogs->IsOpened<HowToPlayPostcardsDialog>()) {
        co_await _dialogs->WaitUntilClosed<HowToPlayPostcardsDialog>();
        co_await engine::Delay(0.2);
    }
    co_await OpenNewTiles();
    if (_event->State() == EventState::Completed) {
        CompleteEvent();
    } else if (_event->Timer) {
        _event->Timer->AddCallbacks(Showing(),
                                    [this](std::int64_t seconds) { OnEventTimerUpdated(seconds); });
    }
}

engine::Task<> PostcardsScreen::OpenNewTiles() {
    const ui::InputBlockScope blocked(*_inputBlock);
    std::vector<engine::Tween> openings;
    // The unlocks are all created before the first wait, so that they need not follow one another.
    // The input stays blocked until the last has finished, and with no new tiles it is released at
    // once.
    for (const auto& tile : _tilesView->TilesToAnimate()) openings.push_back(tile->AnimateUnlock());
    for (const engine::Tween& opening : openings) co_await opening;
}

void PostcardsScreen::OnEventTimerUpdated(std::int64_t seconds) {
    // The end of the timer is -1, not 0: at 0 seconds nothing happens yet.
    if (seconds == -1) CompleteEvent();
}

void PostcardsScreen::CompleteEvent() {
    // The exchange returns the old value, so the first call starts the completion and further ones
    // in the same showing do nothing.
    if (!std::exchange(_isCompleting, true)) Showing()->Start(CompleteEventAsync());
}

engine::Task<> PostcardsScreen::CompleteEventAsync() {
    // The timer ends a moment before the runner completes the event.
    co_await engine::Until([this] {
        // The player can open the help at any time, so the result also waits until it is closed.
        return _event->State() != EventState::Active && !_dialogs->IsOpened<HowToPlayPostcardsDialog>();
    });
    co_await _completion->TryCompleteAsync();
    _screens->Back();
}

void PostcardsScreen::OnWillHide() {
    // Undoes the Init of UpdateButtons, which tied the controller to this screen's button.
    if (Data().ButtonController) Data().ButtonController->Clear();
    _timerView->RemoveTimer();
}

}  // namespace postcards
