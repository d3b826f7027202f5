/*
 * Runs the screen of one level set, from the check that it may open to the advance after a win.
 * CanOpen vets the id, OnData looks up `_levelSet`, and OnWillShow builds the path, the card and
 * the button from it. When the data asks for an animation, the screen is first set back to how it
 * stood one win earlier, and OnShown starts the coroutine that plays the advance from there. On
 * that route the stored flag IsAchievementDirty stays up until TryShowDialogs has read it. Tasks
 * and subscriptions hang on Showing().
 */
#include "meta/levelsets/screen/LevelSetScreenView.h"

#include <algorithm>

#include "core/audio/IAudioManager.h"
#include "core/time/Timers.h"
#include "engine/async/Waits.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/ui/CanvasGroup.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "features/collections/achievements/screens/AchievementCompletedDialog.h"
#include "features/collections/achievements/views/AchievementProgressBarView.h"
#include "game/screen/GameScreenData.h"
#include "meta/levelsets/ILevelSetStatistics.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "meta/levelsets/LevelSetAnalytics.h"
#include "meta/levelsets/LevelSetsConfig.h"
#include "meta/levelsets/LevelSetsSettings.h"
#include "meta/levelsets/LevelSetsStorage.h"
#include "meta/levelsets/list/LevelSetDialogs.h"
#include "meta/levelsets/path/LevelPathWidget.h"
#include "meta/levelsets/path/LevelsPath.h"
#include "meta/levelsets/screen/LevelSetScenery.h"
#include "meta/levelsets/screen/PlayButton.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/localization/LocalizedLabel.h"

namespace game {
class GameScreenView;
}

namespace levelsets {

using namespace achievements;
using core::SoundType;
using engine::Task;

class LevelSetsScreenView;

namespace {

constexpr double StepDuration = 0.5;  // of each part of the advance
constexpr double PauseAfterDialog = 0.3;
// One win among hundreds would not show on the bar, so the bar starts from further back.
constexpr float BarRunUp = 0.05F;

// Returns a copy of the achievement as it stood one win earlier.
AchievementPtr BeforeLastWin(const Achievement& now, const StagedAchievementState& staged,
                             const ProgressAchievementState& progress) {
    const auto copy = std::make_shared<Achievement>(now.Id, AchievementStatus::InProgress);
    copy->SetTimestamp(now.GetTimestamp());
    auto& earlierStage = copy->GetOrAddComponent<StagedAchievementState>() = staged;
    auto& earlier = copy->GetOrAddComponent<ProgressAchievementState>();

    const int wins = progress.WholeProgress();
    const int before = std::max(wins - 1, 0);
    // Where the stored stage matches the one worked out from all wins, the last win may have
    // crossed into it, so the stage is worked out again without that win. A stored stage that
    // differs is kept as copied.
    if (staged.GetCurrentStage(wins, true) == staged.CurrentStage)
        earlierStage.CurrentStage = staged.GetCurrentStage(before, true);
    earlier.MaxProgress = static_cast<float>(staged.GetStageTarget(earlierStage.CurrentStage));
    earlier.CurrentProgress = static_cast<float>(before);
    return copy;
}

}  // namespace

// The cast may give null and an id may find no set; both end in a refusal here, which lets the
// rest of the class use `_levelSet` without a test. A disabled set is not asked whether it is
// unlocked.
bool LevelSetScreenView::CanOpen(const ui::ActivityDataPtr& data) {
    if (!WithData::CanOpen(data)) return false;
    const auto request = ui::DataAs<LevelSetScreenData>(data);
    const ILevelSet* set = request ? _sets->FindByID(request->LevelSetID) : nullptr;
    return set && set->IsEnabled() && set->IsUnlocked();
}

void LevelSetScreenView::OnData() {
    _analytics->LevelSetID = Data().LevelSetID;
    _levelSet = _sets->FindByID(Data().LevelSetID);
}

// The path is built here and not with the data, since only a view that shows knows how much room it has.
void LevelSetScreenView::OnWillShow() {
    // The order counts: PrepareAnimation, at the end, changes widgets that BuildScreen has made
    // and reads the achievement that UpdateAchievement has put on the card.
    BuildScreen();
    UpdateAchievement();
    _playButton->GetNode().SetActive(!_levelSet->IsCompleted());
    _playButton->Clicked.Subscribe(Showing(), [this](model::LevelPrice price) { OnPlayClicked(price); });
    _playButton->Enable();
    if (!_levelSet->IsCompleted()) UpdateButton();

    _levelSet->Storage().HasCompletedLevel.SetValue(false);
    // The achievement flag is left up here, since Animate still has to read it for the input block
    // and the dialog. Without an animation it is cleared, and the card already shows the present
    // progress.
    if (Data().Animate) return PrepareAnimation();
    _levelSet->Storage().IsAchievementDirty.SetValue(false);
}

void LevelSetScreenView::OnShown() {
    if (Data().Animate) Showing()->Start(Animate());
}

void LevelSetScreenView::OnWillHide() {
    _playButton->Disable();
}

void LevelSetScreenView::OnHidden() {
    _path->Clear();
    for (const auto& element : _elements) element->Disable();
}

bool LevelSetScreenView::Back() {
    _screens->Open<LevelSetsScreenView>();
    return true;
}

const LevelSetConfigData& LevelSetScreenView::Config() const {
    return _config->GetFor(_levelSet->ID());
}

int LevelSetScreenView::FinishedCount() const {
    return engine::ToInt(_levelSet->Statistics().FinishedCount());
}

void LevelSetScreenView::BuildScreen() {
    const LevelSetViewData& view = Config().View;
    _title->SetKey(Config().Title);
    for (const auto& background : _backgrounds) background->UpdatePlace(view.BackgroundTheme);
    for (const auto& element : _elements) element->Init(view);
    _grid->UpdatePlace(view.GridTheme);

    // Before an animation the path is built one level back: with 5 finished it starts from 4, the
    // index of the level just won, and Animate then moves on to 5.
    const int from = Data().Animate ? std::max(FinishedCount() - 1, 0) : FinishedCount();
    const LevelSetSettings* settings = _levelSet->Settings();
    _path->Build(*_levelSet, view, from, settings ? settings->LevelsCount : 0);
    PlaceAvatar(_path->GetWidget(from));
}

// Without a level to stand on, the avatar is hidden.
void LevelSetScreenView::PlaceAvatar(const LevelPathWidget* widget) const {
    _avatarView->GetNode().SetActive(widget != nullptr);
    _avatarView->SetAlpha(1);
    if (widget) _avatarView->GetNode().SetPosition(widget->GetNode().Position());
}

void LevelSetScreenView::UpdateAchievement() const {
    _achievementView->UpdateView(_achievements->GetAchievement(Config().AchievementID));
}

// A level under way comes before a free one, and a video is offered only when there is neither.
void LevelSetScreenView::UpdateButton() {
    if (_levelSet->HasActiveLevel()) {
        const std::shared_ptr<model::LevelInfo> level = _levelSet->GetCurrentLevel();
        return _playButton->Continue(level ? level->time : 0);
    }
    if (_levelSet->Statistics().HasFreeLevels()) return _playButton->Play();

    const std::shared_ptr<core::ITimer> resetTimer = _levelSet->Statistics().GetResetTimer();
    _playButton->PlayWithAds(resetTimer, "RewardedUnlockCategoryLevel");
    resetTimer->AddCallbacks(Showing(), [this](std::int64_t seconds) {
        if (seconds < 0) Showing()->Start(RenewButton());
    });
}

// The timer of the old day is taken away after its last tick; only then can that of the new day begin.
Task<> LevelSetScreenView::RenewButton() {
    co_await engine::NextFrame();
    // Disable has to come first: it drops the ad watcher, whose presence makes the button ask for
    // a video, and the click subscription, which Enable makes anew. UpdateButton then fills the
    // blank button with the offer that holds now.
    _playButton->Disable();
    _playButton->Enable();
    UpdateButton();
}

void LevelSetScreenView::OnPlayClicked(model::LevelPrice price) const {
    game::GameScreenData data;
    data.Level = _levelSet->GetCurrentLevel();
    if (!data.Level) return;
    // A price already set on the level wins over that of the click. When a level that bears Ad is
    // continued, the button raises Free for want of an ad watcher, but Ad stays.
    if (data.Level->price == model::LevelPrice::None) data.Level->price = price;
    data.Price = data.Level->price;
    _screens->Open<game::GameScreenView>(std::move(data));
}

void LevelSetScreenView::PrepareAnimation() const {
    // With 5 finished, widget 4 is the level just won and widget 5 the next one, which goes back
    // to Locked until AnimateArrival. Without a widget for the won level nothing is set back, and
    // Animate stops at the same test.
    LevelPathWidget* done = _path->GetWidget(FinishedCount() - 1);
    if (!done) return;
    done->HideStatus();
    if (auto* next = _path->GetWidget(FinishedCount()))
        next->SetState(LevelPathWidget::State::Locked, Config().View);
    PlaceAvatar(nullptr);
    PrepareAchievement();
}

void LevelSetScreenView::PrepareAchievement() const {
    const AchievementPtr achievement = _achievementView->ViewModel()->GetAchievement();
    const auto* staged = achievement ? achievement->GetComponent<StagedAchievementState>() : nullptr;
    const auto* progress = achievement ? achievement->GetComponent<ProgressAchievementState>() : nullptr;
    if (!staged || !progress) return;
    const AchievementPtr earlier = BeforeLastWin(*achievement, *staged, *progress);
    _achievementView->UpdateView(earlier);
    if (auto* bar = _achievementView->GetViewComponent<AchievementProgressBarView>()) {
        // An earlier progress of 0.4 starts the bar at 0.35, and one of 0.02 at 0 rather than
        // below it.
        bar->Bar().SetProgress(std::max(earlier->GetProgressPercentage() - BarRunUp, 0.0F));
    }
}

Task<> LevelSetScreenView::Animate() {
    const int current = FinishedCount();
    LevelPathWidget* done = _path->GetWidget(current - 1);
    if (!done) co_return;
    co_await AnimateCompleted(*done);
    if (!co_await TryShowDialogs()) UpdateAchievement();
    co_await _path->ScrollTo(current);
    if (LevelPathWidget* next = _path->GetWidget(current)) co_await AnimateArrival(*next);
    if (!_levelSet->IsCompleted()) co_return;

    co_await engine::Delay(StepDuration);
    _screens->Open<LevelSetsScreenView>();
    _audio->PlaySound(SoundType::SfxLevelSetCompleted);
    _dialogs->Open<LevelSetCompletedDialog>(LevelSetCompletedDialog::Settings(*_levelSet));
}

Task<> LevelSetScreenView::AnimateCompleted(LevelPathWidget& done) const {
    _audio->PlaySound(SoundType::SfxLevelSetLevelCompleted);
    // Input is blocked so that a player who has earned a stage does not miss its dialog.
    std::optional<ui::InputBlockScope> blocked;
    if (_levelSet->Storage().IsAchievementDirty.Value()) blocked.emplace(*_inputBlock);
    // The bar is set going without a wait and takes the same 0.5 seconds as the widget, so the two
    // run side by side. The input block, if there is one, lasts until this coroutine ends.
    AnimateAchievement(StepDuration);
    co_await done.AnimateCompleted(Config().View, StepDuration);
}

// The card shows the copy that `PrepareAchievement` has made.
void LevelSetScreenView::AnimateAchievement(double duration) const {
    auto* bar = _achievementView->GetViewComponent<AchievementProgressBarView>();
    const AchievementPtr& shown = _achievementView->ViewModel()->GetAchievement();
    auto* progress = shown ? shown->GetComponent<ProgressAchievementState>() : nullptr;
    if (!bar || !progress) return;
    // A copy is raised by one, so the achievement on the card stays as it is: 9 wins there send
    // the bar to the share that 10 would have.
    ProgressAchievementState next = *progress;
    ++next.CurrentProgress;
    bar->Bar().AnimateTo(next.ProgressPercentage(), duration);
}

Task<bool> LevelSetScreenView::TryShowDialogs() const {
    if (!_levelSet->Storage().IsAchievementDirty.Value()) co_return false;
    // Lowered before the wait below, the flag does not bring the dialog back if the player leaves
    // while it is open.
    _levelSet->Storage().IsAchievementDirty.SetValue(false);
    const AchievementPtr achievement = _achievements->GetAchievement(Config().AchievementID);
    if (!achievement) co_return false;

    _achievements->Save(*achievement);
    _audio->PlaySound(SoundType::SfxLevelSetAchievement);
    _dialogs->Open<AchievementCompletedDialog>(AchievementCompletedDialog::Settings(achievement->Id));
    co_await _dialogs->WaitUntilClosed<AchievementCompletedDialog>();
    UpdateAchievement();
    co_await engine::Delay(PauseAfterDialog);
    co_return true;
}

Task<> LevelSetScreenView::AnimateArrival(LevelPathWidget& next) {
    // PlaceAvatar must run first, as `place` is read from its result. An avatar 80 high starts 80
    // further along y at alpha 0 and ends on the widget at alpha 1.
    PlaceAvatar(&next);
    _audio->PlaySound(SoundType::SfxLevelSetLevelUnlocked);
    engine::Node& avatar = _avatarView->GetNode();
    const engine::Vector2 place = avatar.AnchoredPosition();
    co_await engine::Sequence(Showing())
        .Join(next.AnimateActive(Config().View, StepDuration))
        .Join(MoveTo(avatar, place, StepDuration).From(place + engine::Vector2{0, avatar.Size().y}))
        .Join(FadeTo(*_avatarView, 1, StepDuration).From(0));
}

}  // namespace levelsets
