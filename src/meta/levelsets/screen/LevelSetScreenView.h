/*
 * Declares the screen of a level set, whose methods fall into three groups: building the view,
 * keeping the button's offer current, and playing the advance after a win. `_levelSet` is found in
 * OnData, and the methods that follow rely on it. The Prepare methods change the screen before it
 * is shown, and the coroutines start from the state they leave behind. What OnWillShow builds and
 * enables is taken down again in OnWillHide and OnHidden.
 */
#pragma once

#include <vector>

#include "meta/levelsets/LevelSetScreenData.h"
#include "ui/activities/IScreensManager.h"
#include "ui/activities/WithData.h"

namespace achievements {
class AchievementView;
class IAchievementsManager;
}  // namespace achievements
namespace core {
class IAudioManager;
}
namespace engine {
class CanvasGroup;
}
namespace model {
enum class LevelPrice;
}
namespace ui {
class IDialogsManager;
class IInputBlock;
class LocalizedLabel;
class ThemeBaseComponent;
}  // namespace ui

namespace levelsets {

class ILevelSet;
class ILevelSetsManager;
class LevelPathWidget;
struct LevelSetConfigData;
class LevelSetScreenAnalytics;
class LevelSetScreenElement;
class LevelSetsConfig;
class LevelsPath;
class PlayButton;

// One set: its path with the player on it, its achievement and the button to play. After a win it shows the
// advance to the next level; that ends wherever it is when the player leaves.
class LevelSetScreenView final : public ui::ScreenWith<LevelSetScreenData> {
public:
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_analytics", &LevelSetScreenView::_analytics);
        f("_path", &LevelSetScreenView::_path);
        f("_playButton", &LevelSetScreenView::_playButton);
        f("_achievementView", &LevelSetScreenView::_achievementView);
        f("_title", &LevelSetScreenView::_title);
        f("_avatarView", &LevelSetScreenView::_avatarView);
        f("_elements", &LevelSetScreenView::_elements);
        f("_backgrounds", &LevelSetScreenView::_backgrounds);
        f("_grid", &LevelSetScreenView::_grid);
        // The raw pointers below stay null until they are injected, and nothing in this class
        // deletes them.
        f.Inject(&LevelSetScreenView::_sets, &LevelSetScreenView::_screens, &LevelSetScreenView::_dialogs,
                 &LevelSetScreenView::_achievements, &LevelSetScreenView::_audio,
                 &LevelSetScreenView::_inputBlock, &LevelSetScreenView::_config);
    }

    bool CanOpen(const ui::ActivityDataPtr& data) override;
    void OnWillShow() override;
    void OnShown() override;
    void OnWillHide() override;
    void OnHidden() override;
    bool Back() override;

private:
    void OnData() override;
    // This goes by the id of `_levelSet`, so it may be called only after OnData.
    const LevelSetConfigData& Config() const;
    // The count is also the path index of the next level: with 5 finished, widgets 0 to 4 are
    // done.
    int FinishedCount() const;
    void BuildScreen();
    void PlaceAvatar(const LevelPathWidget* widget) const;
    void UpdateAchievement() const;

    void UpdateButton();
    engine::Task<> RenewButton();
    void OnPlayClicked(model::LevelPrice price) const;

    void PrepareAnimation() const;
    void PrepareAchievement() const;
    engine::Task<> Animate();
    engine::Task<> AnimateCompleted(LevelPathWidget& done) const;
    // Unlike its neighbours this is no coroutine: it starts the bar and returns at once.
    void AnimateAchievement(double duration) const;
    // True means that a dialog was shown and the card is up to date again; on false the caller has
    // to refresh the card.
    engine::Task<bool> TryShowDialogs() const;
    // The reference is held across waits, so the path must keep the widget for as long as this
    // runs.
    engine::Task<> AnimateArrival(LevelPathWidget& next);

    engine::Ref<LevelSetScreenAnalytics> _analytics;
    engine::Ref<LevelsPath> _path;
    engine::Ref<PlayButton> _playButton;
    engine::Ref<achievements::AchievementView> _achievementView;
    engine::Ref<ui::LocalizedLabel> _title;
    engine::Ref<engine::CanvasGroup> _avatarView;
    std::vector<engine::Ref<LevelSetScreenElement>> _elements;
    std::vector<engine::Ref<ui::ThemeBaseComponent>> _backgrounds;
    engine::Ref<ui::ThemeBaseComponent> _grid;
    ILevelSetsManager* _sets = nullptr;
    ui::IScreensManager* _screens = nullptr;
    ui::IDialogsManager* _dialogs = nullptr;
    achievements::IAchievementsManager* _achievements = nullptr;
    core::IAudioManager* _audio = nullptr;
    ui::IInputBlock* _inputBlock = nullptr;
    const LevelSetsConfig* _config = nullptr;
    // Found anew whenever OnData runs.
    ILevelSet* _levelSet = nullptr;
};

}  // namespace levelsets
