/*
 * Gives access to the three navigation buttons and fades them as one group. The scene fills the
 * references through Fields, and Show and Hide pass the wanted state and duration to the shared
 * hiding element.
 */
#pragma once

#include "engine/scene/Component.h"
#include "game/level/ElementsContainer.h"
#include "game/level/HidingElement.h"

namespace ui {
// A declaration is enough, since the getters only return references; HidingElement is included
// because Show and Hide call it here.
class BaseButton;
}

namespace game {

// The buttons at the top of the game screen. Lessons and battles hide them.
class GameScreenNavigationView final : public engine::Component, public virtual IGameScreenElement {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_backButton", &GameScreenNavigationView::_backButton);
        f("_settingsButton", &GameScreenNavigationView::_settingsButton);
        f("_themeButton", &GameScreenNavigationView::_themeButton);
        f("_hidingElement", &GameScreenNavigationView::_hidingElement);
    }

    // The getters do not check for null, so the buttons have to be assigned before use.
    ui::BaseButton& BackButton() const { return *_backButton; }
    ui::BaseButton& SettingsButton() const { return *_settingsButton; }
    ui::BaseButton& ThemeButton() const { return *_themeButton; }

    void Show(double fadeDuration) { _hidingElement->SetActive(true, fadeDuration); }
    void Hide(double fadeDuration) { _hidingElement->SetActive(false, fadeDuration); }

private:
    engine::Ref<ui::BaseButton> _backButton;
    engine::Ref<ui::BaseButton> _settingsButton;
    engine::Ref<ui::BaseButton> _themeButton;
    engine::Ref<game::HidingElement> _hidingElement;
};

}  // namespace game
