/*
 * Hands out the skip button and passes showing and hiding on to a HidingElement. The state in
 * which the player solves the 4x4 board alone hides it.
 */
#pragma once

#include "engine/scene/Component.h"
#include "game/level/ElementsContainer.h"
#include "game/level/HidingElement.h"

namespace ui {
class BaseButton;
}

namespace game {

// The way out of the first lesson.
class SkipTutorialView final : public engine::Component, public virtual IGameScreenElement {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_skipTutorialButton", &SkipTutorialView::_skipTutorialButton);
        f("_hidingElement", &SkipTutorialView::_hidingElement);
    }

    // The view does not listen to the button itself, so whoever handles the click must subscribe
    // through this reference.
    ui::BaseButton& SkipTutorialButton() const { return *_skipTutorialButton; }
    void Show(double duration) { _hidingElement->Show(duration); }
    void Hide(double duration) { _hidingElement->Hide(duration); }

private:
    engine::Ref<ui::BaseButton> _skipTutorialButton;
    engine::Ref<game::HidingElement> _hidingElement;
};

}  // namespace game
