/*
 * Runs the history screen: it shows the progress and the list, opens a chosen level, and plays the
 * removal of a level that was just won. OnWillShow first draws the state from before the win, with
 * its row still in the list. OnShown then takes the level out of the screen data and starts
 * Animate, which moves the bar, removes the row and opens the reward if the list is empty.
 * Claiming the reward calls ShowState again, now without a won level.
 */
#include "meta/history/screen/LevelsHistoryScreenView.h"

#include "engine/async/Waits.h"
#include "engine/base/Guarded.h"
#include "engine/scene/Node.h"
#include "game/screen/GameScreenData.h"
#include "meta/history/LevelsHistoryEvents.h"
#include "meta/history/LevelsHistoryService.h"
#include "meta/history/WinRate.h"
#include "meta/history/screen/LevelsHistoryDialogs.h"
#include "meta/history/screen/LevelsHistoryProgressBar.h"
#include "meta/history/screen/LevelsHistoryScrollAdapter.h"
#include "meta/history/screen/LevelsHistoryView.h"
#include "model/LevelInfo.h"
#include "social/profile/ProfileScreenData.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"

namespace game {
class GameScreenView;
}

namespace meta {

class MainScreenView;

namespace {

constexpr double BarDelay = 0.25;
constexpr double BarDuration = 1;
constexpr double RowCollapseDuration = 0.5;
constexpr double TitleCollapseDuration = 0.1;

}  // namespace

void LevelsHistoryScreenView::Construct(LevelsHistoryService& history, LevelsHistoryDataModelBuilder& builder,
                                        ui::IDialogsManager& dialogs, ui::IScreensManager& screens,
                                        data::IDatabase& database, ui::IInputBlock& inputBlock) {
    _history = &history;
    _builder = &builder;
    _dialogs = &dialogs;
    _screens = &screens;
    _storage = &database.Get<LevelsHistoryStorage>();
    _inputBlock = &inputBlock;
}

void LevelsHistoryScreenView::OnData() {
    // The rate uses the finished count as it stands, so a level just won is included, although the
    // bar at first leaves it out.
    _analytics->OpenPage = Data().Page;
    _analytics->LevelsCount = static_cast<int>(_history->Levels().size());
    _analytics->WinRate = WinRate::Of(_history->FinishedLevels(), _history->StartedLevels()).Percent();
}

void LevelsHistoryScreenView::OnWillShow() {
    _list->LevelSelected.Subscribe(
        Showing(), [this](const std::shared_ptr<model::LevelInfo>& level) { StartHistoryLevel(level); });
    ShowTutorial();
    ShowState();
}

void LevelsHistoryScreenView::OnShown() {
    // The exchange empties the field, so the animation runs once for a win and a later ShowState
    // no longer holds the bar back.
    if (auto won = std::exchange(Data().CompletedLevel, nullptr)) Showing()->Start(Animate(std::move(won)));
}

void LevelsHistoryScreenView::OnHidden() {
    _list->Clear();
}

void LevelsHistoryScreenView::ShowTutorial() {
    if (_storage->IsTutorialShown) return;
    _dialogs->Open<HowToPlayLevelsHistoryDialog>();
    // Marked as soon as the dialog is opened, whether or not the player reads it to the end.
    _storage->IsTutorialShown.SetValue(true);
}

void LevelsHistoryScreenView::ShowState() {
    const bool hasWon = Data().CompletedLevel != nullptr;
    // A fresh win keeps the list visible even if it was the last open level, because its row has
    // yet to be animated away.
    const bool isInProgress = hasWon || _history->FinishedLevels() != _history->StartedLevels();
    // The statistics already include the win. With 13 of 22 finished the bar starts at 12, and
    // Animate takes it to 13.
    _progressBar->UpdateView(_history->FinishedLevels() - (hasWon ? 1 : 0), _history->StartedLevels());
    _inProgressPanel->SetActive(isInProgress);
    _completedPanel->SetActive(!isInProgress);
    if (isInProgress) OpenHistoryInProgress();
}

void LevelsHistoryScreenView::OpenHistoryInProgress() {
    const std::shared_ptr<model::LevelInfo>& won = Data().CompletedLevel;
    // Opening the list counts as having seen its entries, so the number of new ones goes back to
    // 0.
    _history->ClearNotifications();
    _list->SetItems(_builder->Build(_history->Levels(), won));
    if (const int index = won ? _list->FindLevelIndex(*won) : -1; index >= 0) _list->ScrollTo(index, 0, 0.5F);
}

void LevelsHistoryScreenView::StartHistoryLevel(const std::shared_ptr<model::LevelInfo>& level) {
    const auto data = std::make_shared<game::GameScreenData>();
    data->Level = level;
    data->Price = level->price;
    _screens->Open<game::GameScreenView>(data);
}

engine::Task<> LevelsHistoryScreenView::Animate(std::shared_ptr<model::LevelInfo> won) {
    // Input stays blocked until the coroutine ends, by any of its returns.
    const ui::InputBlockScope blocked(*_inputBlock);
    const LevelsHistoryRow row = _list->RowAt(_list->FindLevelIndex(*won));
    LevelsHistoryRowView* view = _list->ViewOf(row);
    // Without a view for the row there is nothing to hide, so the rest is left out.
    if (!view) co_return;

    // Hiding starts here but is awaited further down, so the bar begins to move 0.25 seconds
    // later, while the row may still be fading. The bar itself is not awaited.
    const engine::Tween hide = view->HideAnimated();
    co_await engine::Delay(BarDelay);
    const int finished = _history->FinishedLevels();
    _progressBar->UpdateViewAnimate(finished - 1, finished, _history->StartedLevels(), BarDuration);
    co_await hide;

    // Asked while the row is still in the list, since the next line starts to remove it.
    const LevelsHistoryRow heading = _list->LonelyHeading(row);
    const engine::Tween collapse = _list->RemoveItemAnimated(row, RowCollapseDuration);
    if (!heading) {
        co_await collapse;
        co_return;
    }
    if (LevelsHistoryRowView* title = _list->ViewOf(heading)) {
        // The row is already collapsing while its heading hides. Both have to be done before the
        // heading is taken out.
        co_await title->HideAnimated();
        co_await collapse;
        co_await _list->RemoveItemAnimated(heading, TitleCollapseDuration);
    }
    if (_list->ItemCount() == 0) OpenReward();
}

void LevelsHistoryScreenView::OpenReward() {
    LevelsHistoryRewardDialog::Settings settings;
    // The dialog must close even if this screen has gone meanwhile.
    settings.Claimed = [dialogs = _dialogs, showState = engine::Guarded(Showing(), [this] { ShowState(); })] {
        // The state is renewed before the dialog closes. As the won level has left the data by
        // now, equal counts bring up the completed panel.
        showState();
        dialogs->Close<LevelsHistoryRewardDialog>();
    };
    _dialogs->Open<LevelsHistoryRewardDialog>(std::move(settings));
}

void LevelsHistoryBackButton::OnClick() {
    const auto profile = ui::ActivityType::Of<ProfileScreenView>();
    // The profile is the target only if it was the screen just before this one. After anything
    // else, such as a game, the way back leads to the main screen.
    const bool isFromProfile = _screens->PreviousScreenType() == profile;
    _screens->Open(isFromProfile ? profile : ui::ActivityType::Of<MainScreenView>(), {},
                   ui::ScreenOpenOptions::PopTo);
}

}  // namespace meta
