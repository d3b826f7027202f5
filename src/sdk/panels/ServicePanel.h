/*
 * Turns clicks into one answer: a button raises Clicked, and the panel that made the button puts
 * its number into `_choice`. Ask hands that completion out, and it ends with a number or, if the
 * panel is destroyed first, cancelled. A panel has a single `_choice`, so it serves a single
 * question.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/async/Completion.h"
#include "engine/base/Event.h"
#include "engine/scene/Component.h"
#include "engine/scene/Template.h"
#include "engine/ui/Label.h"
#include "engine/ui/PointerHandlers.h"

namespace engine {
class Input;
}

namespace sdk {

class ServicePanelButton final : public engine::Component, public engine::IPointerClickHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_label", &ServicePanelButton::_label);
    }

    engine::Event<> Clicked;
    void SetText(const std::string& text);
    void OnPointerClick(const engine::PointerData&) override { Clicked.Raise(); }

private:
    engine::Ref<engine::Label> _label;
};

// Asks the player one question and goes away with the answer.
class ServicePanel final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_title", &ServicePanel::_title);
        f("_buttons", &ServicePanel::_buttons);
        f("_button", &ServicePanel::_button);
        f.Inject(&ServicePanel::_container, &ServicePanel::_input);
    }

    engine::Completion<int> Ask(const std::string& title, const std::vector<std::string>& buttons);

private:
    // Keeps a caller from waiting forever on a panel that went away without a click.
    void WhenDestroyed() override { _choice.TryCancel(); }
    engine::Task<> KeepBackKey();

    engine::Ref<engine::Label> _title;
    engine::Ref<engine::Node> _buttons;
    engine::TemplateOf<ServicePanelButton> _button;
    // Null until injected, so Ask must not run before that.
    engine::Container* _container = nullptr;
    engine::Input* _input = nullptr;
    engine::Completion<int> _choice;
};

}  // namespace sdk
