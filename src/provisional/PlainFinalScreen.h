#pragma once

#include "ui/activities/SelfControlledActivity.h"

namespace ui {
class BaseButton;
class IScreensManager;
}  // namespace ui

namespace game {

// Says that the level is solved, until the result screen is built.
class FinalScreen final : public ui::SelfControlledScreen {
public:
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_continueButton", &FinalScreen::_continueButton);
        f.Inject(&FinalScreen::Construct);
    }
    void Construct(ui::IScreensManager& screens) { _screens = &screens; }

    void OnWillShow() override;
    void OnWillHide() override;
    bool Back() override;

private:
    engine::Ref<ui::BaseButton> _continueButton;
    ui::IScreensManager* _screens = nullptr;
};

}  // namespace game
