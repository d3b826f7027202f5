#pragma once

#include "engine/base/Geometry.h"
#include "game/input/FastInputHandler.h"
#include "game/level/IGameScreen.h"
#include "ui/activities/ActivityType.h"
#include "ui/activities/SelfControlledActivity.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDailyManager;
class ILevelInfosManager;
}  // namespace data
namespace model {
class LevelCell;
}
namespace ui {
class BaseButton;
}

namespace game {

class GameContext;
class GameScreenData;
class HidingElement;
class IGameContextBuilder;

// The screen on which every level is played, whatever its game mode.
//
//     _screens.Open<GameScreenView>();                       // the current classic level
//     _screens.Open<GameScreenView>(std::move(screenData));  // what its `GameScreenData` asks for
class GameScreenView final : public ui::SelfControlledScreen, public IGameScreen {
public:
    static constexpr ui::ScreenMetaData MetaData{.LaunchMode = ui::ScreenLaunchMode::PopTo};

    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_headerParent", &GameScreenView::_headerParent);
        f("_gameNavigationParent", &GameScreenView::_gameNavigationParent);
        f("_underGrid", &GameScreenView::_underGrid);
        f("_controlButtons", &GameScreenView::_controlButtons);
        f("_backButton", &GameScreenView::_backButton);
        f.Inject(&GameScreenView::Construct);
    }
    void Construct(IGameContextBuilder& contextBuilder, data::IDailyManager& dailyManager,
                   data::ILevelInfosManager& levelInfosManager, analytics::AnalyticEvents& analytics);

    bool CanOpen(const ui::ActivityDataPtr& data) override;
    void OnNewData(const ui::ActivityDataPtr& data) override;
    void OnWillShow() override;
    void OnShown() override { _isVisible = true; }
    void OnWillHide() override;
    void OnHidden() override;
    void Dispose() override;
    // The level's exit handler decides what the back key does.
    bool Back() override;

    bool IsVisible() const override { return _isVisible; }
    void StartLevel(std::shared_ptr<model::LevelInfo> level) override;
    engine::Node& View() override { return GetNode(); }
    HidingElement& UnderGrid() override { return *_underGrid; }
    HidingElement& ControlButtons() override { return *_controlButtons; }
    engine::Node& HeaderParent() override { return *_headerParent; }
    engine::Node& GameNavigationParent() override { return *_gameNavigationParent; }
    ElementsContainer& Elements() override { return _container; }

    // Returns the level in play, or null.
    GameContext* Context() const { return _context.get(); }

private:
    void SettleLevel(const GameScreenData* request, bool isReturning);
    bool CanContinueFromCache() const;
    void DisableCurrentLevel();

    // How the player had set up the level that he left for another screen.
    struct Setup {
        std::shared_ptr<model::LevelInfo> level;
        bool isNote = false;
        FastInputHandler::Choice fastInput;
        model::LevelCell* selected = nullptr;
        int page = 0;                         // of the number panel
        std::optional<engine::Vector2> zoom;  // where the enlarged board stood
    };
    Setup GetSetup();
    void Restore(const Setup& setup);

    engine::Ref<engine::Node> _headerParent;
    engine::Ref<engine::Node> _gameNavigationParent;
    engine::Ref<HidingElement> _underGrid;
    engine::Ref<HidingElement> _controlButtons;
    engine::Ref<ui::BaseButton> _backButton;
    IGameContextBuilder* _contextBuilder = nullptr;
    data::IDailyManager* _dailyManager = nullptr;
    data::ILevelInfosManager* _levelInfosManager = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;

    ElementsContainer _container;
    bool _isVisible = false;
    std::int64_t _globalDay = -1;  // of the daily puzzle on the screen
    std::shared_ptr<model::LevelInfo> _levelInfo;
    std::shared_ptr<GameContext> _context;
    Setup _setup;
};

}  // namespace game
