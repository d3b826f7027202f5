#pragma once

#include <optional>
#include <typeindex>
#include <vector>

#include "engine/scene/Template.h"
#include "ui/activities/WithData.h"
#include "ui/kit/base/SubstituteGroup.h"

namespace engine {
class CanvasGroup;
}

namespace ui {

class IScreen;
class IScreensManager;

struct InitTutorialSettings : DialogData {
    std::vector<engine::Ref<engine::Node>> HighlightedObjects;
};

// Base of the dialogs that explain something on the screen: it lifts the real elements above its dark
// background, where they still take touches, and puts them back when it has gone.
class TutorialDialog : public DialogWith<InitTutorialSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("substitutesParent", &TutorialDialog::_substitutesParent);
        f("_ring", &TutorialDialog::_ring);
        f.Inject(&TutorialDialog::_screensManager, &TutorialDialog::_instantiator);
    }

    void OnData() override;
    void OnWillShow() override { Start(Enable()); }
    void OnWillHide() override;
    void OnHidden() override;

protected:
    // Lifts the elements, at the end of the frame. It runs again whenever the window has another size, so
    // this is where hands and bubbles are placed.
    virtual engine::Task<> Enable();
    void Lift(engine::Node& element);

private:
    void WhenResized() override;
    engine::Task<> LiftAgain();
    void PutBack();
    std::optional<std::type_index> CurrentScreen() const;
    // Elements stay bright while the dialog fades over their own screen, and fade with it when the dialog led
    // to another screen.
    engine::Task<> FollowScreen();
    void AddRing(const engine::Node& element);

    engine::Ref<engine::CanvasGroup> _substitutesParent;
    engine::Template _ring;  // around each element, if given
    IScreensManager* _screensManager = nullptr;
    engine::Container* _instantiator = nullptr;

    std::vector<engine::Ref<engine::Node>> _elements;
    std::vector<engine::Ref<engine::Node>> _rings;
    std::optional<SubstituteGroup> _substituteGroup;
    std::optional<std::type_index> _startScreen;
    bool _isOpen = false;
    bool _followsResize = false;  // true from the lifting until the dialog begins to hide
};

}  // namespace ui
