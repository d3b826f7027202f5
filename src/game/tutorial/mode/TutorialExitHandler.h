#pragma once

#include "game/level/GameServices.h"

namespace core {
class IHardwareBackButton;
}
namespace ui {
class IScreensManager;
}

namespace game {

class ITutorialAnalytics;
class ITutorialService;
class TutorialGameSaver;

// A player who leaves a lesson does not come back to it. The phone's back key alone does not leave it.
class TutorialExitHandler final : public IExitHandler {
public:
    TutorialExitHandler(ui::IScreensManager& screensManager, ITutorialService& tutorialService,
                        ITutorialAnalytics& analytics, const core::IHardwareBackButton& backButton,
                        TutorialGameSaver& saver)
        : _screensManager(screensManager),
          _tutorialService(tutorialService),
          _analytics(analytics),
          _backButton(backButton),
          _saver(saver) {}

    void Enable(GameContext& context) override { _context = &context; }
    void Disable(GameContext&) override { _context = nullptr; }
    void Exit() override;
    bool Back() override;

private:
    ui::IScreensManager& _screensManager;
    ITutorialService& _tutorialService;
    ITutorialAnalytics& _analytics;
    const core::IHardwareBackButton& _backButton;
    TutorialGameSaver& _saver;
    GameContext* _context = nullptr;
};

}  // namespace game
