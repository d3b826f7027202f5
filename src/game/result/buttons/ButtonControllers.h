/*
 * Gives each way on from the result screen a button class with its own text key and click. The key
 * and the screens manager go to the base class, and a subclass keeps only what its click needs,
 * such as a level, the ID of a set or a service. ButtonControllerFactory picks the class, and the
 * container supplies the services. These are held by reference, so they must outlive the buttons.
 */
#pragma once

#include <string>

#include "game/result/buttons/ButtonController.h"

namespace levelsets {
class ILevelSetsManager;
}
namespace meta {
class IFeaturesActivator;
}
namespace model {
class LevelInfo;
}

// The buttons that lead on from the result screen.
namespace game {

// Needs nothing from the result, which lets the factory return it before it has looked for a
// level.
class ReturnToMainButtonController final : public ButtonController {
public:
    explicit ReturnToMainButtonController(ui::IScreensManager& screensManager)
        : ButtonController(screensManager, "victory_screen.button_home") {}

    void Click() override { OpenMainScreen(); }
    std::shared_ptr<ButtonController> Copy() const override;
};

// Leads on to a screen that follows the result.
class ContinueButton final : public ButtonController {
public:
    // The data stays shared with whoever else holds it, so a change made there later is seen here
    // as well.
    ContinueButton(ui::ActivityType screen, std::shared_ptr<ui::ScreenData> data,
                   ui::IScreensManager& screensManager)
        : ButtonController(screensManager, "victory_screen.continue"),
          _screen(screen),
          _data(std::move(data)) {}

    // The data is passed on without a move, so the button keeps it and a second click still has
    // the same screen and data to offer.
    void Click() override { OpenOrGoHome(_screen, _data); }
    std::shared_ptr<ButtonController> Copy() const override;

private:
    ui::ActivityType _screen;
    std::shared_ptr<ui::ScreenData> _data;
};

// Leads to the calendar, where the day is stamped.
class OpenDailyButtonController final : public ButtonController {
public:
    // Has a text key of its own, while the battle, history and set buttons share
    // "victory_screen.continue". Holding the level by shared pointer keeps it alive even when the
    // result is gone.
    OpenDailyButtonController(std::shared_ptr<model::LevelInfo> level, ui::IScreensManager& screensManager)
        : ButtonController(screensManager, "final_daily_screen.continue"), _level(std::move(level)) {}

    void Click() override;
    std::shared_ptr<ButtonController> Copy() const override;

private:
    std::shared_ptr<model::LevelInfo> _level;
};

// Leads to the battles, as long as there are any.
class ReturnToBattleButtonController final : public ButtonController {
public:
    ReturnToBattleButtonController(ui::IScreensManager& screensManager, meta::IFeaturesActivator& features)
        : ButtonController(screensManager, "victory_screen.continue"), _features(features) {}

    void Click() override;
    std::shared_ptr<ButtonController> Copy() const override;

private:
    // Not owned. It comes from the container and is there for the click, not for the choice of the
    // button, which the factory makes from the level.
    meta::IFeaturesActivator& _features;
};

// For a level with the history mark. The factory checks for daily levels and sets before it, so a
// level that is one of these as well does not come here.
class ReturnToLevelHistoryButtonController final : public ButtonController {
public:
    ReturnToLevelHistoryButtonController(std::shared_ptr<model::LevelInfo> level,
                                         ui::IScreensManager& screensManager)
        : ButtonController(screensManager, "victory_screen.continue"), _level(std::move(level)) {}

    void Click() override;
    std::shared_ptr<ButtonController> Copy() const override;

private:
    std::shared_ptr<model::LevelInfo> _level;
};

// Leads to the set of the level, which moves on to the next level once.
class ReturnToLevelSetButtonController final : public ButtonController {
public:
    ReturnToLevelSetButtonController(std::string setId, ui::IScreensManager& screensManager,
                                     levelsets::ILevelSetsManager& levelSetsManager)
        : ButtonController(screensManager, "victory_screen.continue"),
          _setId(std::move(setId)),
          _levelSetsManager(levelSetsManager) {}

    void Click() override;
    std::shared_ptr<ButtonController> Copy() const override;

private:
    // The button has its own copy of the ID and needs neither the level nor its component to stay
    // alive.
    std::string _setId;
    levelsets::ILevelSetsManager& _levelSetsManager;
    // Belongs to this button, not to the set: a button that the factory creates anew starts with
    // false.
    bool _clicked = false;
};

}  // namespace game
