/*
 * Button controllers that settle what a press on the result screen does. A controller gets its
 * target and managers at construction, passes a key and the screens manager to
 * game::ButtonController, and acts when Click runs. Copy returns the base type, so code such as
 * CompetitionFinalScreenView can hand a button on to a further screen without knowing its class.
 * Managers are held by reference and must outlive the controllers, while screen data and levels
 * are shared.
 */
#pragma once

#include <string>

#include "game/result/ButtonController.h"

namespace core {
class IFeaturesActivator;
}
namespace levelsets {
class ILevelSetsManager;
}
namespace model {
class LevelInfo;
}

// The buttons that lead on from the result screen.
namespace result {

// Needs no target of its own, since OpenMainScreen comes from the base class.
class ReturnToMainButtonController final : public game::ButtonController {
public:
    explicit ReturnToMainButtonController(ui::IScreensManager& screensManager)
        : game::ButtonController(screensManager, "victory_screen.button_home") {}

    void Click() override { OpenMainScreen(); }
    std::shared_ptr<game::ButtonController> Copy() const override;
};

// Leads on to a screen that follows the result.
class ContinueButton final : public game::ButtonController {
public:
    ContinueButton(ui::ActivityType screen, std::shared_ptr<ui::ScreenData> data,
                   ui::IScreensManager& screensManager)
        : game::ButtonController(screensManager, "victory_screen.continue"),
          _screen(screen),
          _data(std::move(data)) {}

    void Click() override { OpenOrGoHome(_screen, _data); }
    std::shared_ptr<game::ButtonController> Copy() const override;

private:
    ui::ActivityType _screen;
    // Shared, not cloned, so whoever else holds this data sees the same object.
    std::shared_ptr<ui::ScreenData> _data;
};

// Leads to the calendar, where the day is stamped.
class OpenDailyButtonController final : public game::ButtonController {
public:
    OpenDailyButtonController(std::shared_ptr<model::LevelInfo> level, ui::IScreensManager& screensManager)
        : game::ButtonController(screensManager, "final_daily_screen.continue"), _level(std::move(level)) {}

    void Click() override;
    std::shared_ptr<game::ButtonController> Copy() const override;

private:
    // A shared pointer works with the mere forward declaration of LevelInfo above, so this header
    // need not include the model.
    std::shared_ptr<model::LevelInfo> _level;
};

// Leads to the battles, as long as there are any.
class ReturnToBattleButtonController final : public game::ButtonController {
public:
    ReturnToBattleButtonController(ui::IScreensManager& screensManager, core::IFeaturesActivator& features)
        : game::ButtonController(screensManager, "victory_screen.continue"), _features(features) {}

    void Click() override;
    std::shared_ptr<game::ButtonController> Copy() const override;

private:
    // The constructor just stores this reference, so the features must live at least as long as
    // the button.
    core::IFeaturesActivator& _features;
};

// Takes a level like the daily button does, but uses the general continue key instead of the daily
// one.
class ReturnToLevelHistoryButtonController final : public game::ButtonController {
public:
    ReturnToLevelHistoryButtonController(std::shared_ptr<model::LevelInfo> level,
                                         ui::IScreensManager& screensManager)
        : game::ButtonController(screensManager, "victory_screen.continue"), _level(std::move(level)) {}

    void Click() override;
    std::shared_ptr<game::ButtonController> Copy() const override;

private:
    std::shared_ptr<model::LevelInfo> _level;
};

// Leads to the set of the level, which moves on to the next level once.
class ReturnToLevelSetButtonController final : public game::ButtonController {
public:
    ReturnToLevelSetButtonController(std::string setId, ui::IScreensManager& screensManager,
                                     levelsets::ILevelSetsManager& levelSetsManager)
        : game::ButtonController(screensManager, "victory_screen.continue"),
          _setId(std::move(setId)),
          _levelSetsManager(levelSetsManager) {}

    void Click() override;
    std::shared_ptr<game::ButtonController> Copy() const override;

private:
    // A string of its own, so the caller's one may go away once the controller is built.
    std::string _setId;
    levelsets::ILevelSetsManager& _levelSetsManager;
    // Belongs to one controller object and starts false when that is built from an id.
    bool _clicked = false;
};

}  // namespace result
