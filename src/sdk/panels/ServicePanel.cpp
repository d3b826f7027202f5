/*
 * Fills a panel with one button for each text and takes the first click as the answer, while a
 * task uses up the back key frame after frame.
 */
#include "sdk/panels/ServicePanel.h"

#include "engine/app/Input.h"
#include "engine/async/Waits.h"
#include "engine/scene/Node.h"

namespace sdk {

using namespace engine;

void ServicePanelButton::SetText(const std::string& text) {
    GetNode().SetName(text);
    _label->SetText(text);
}

Completion<int> ServicePanel::Ask(const std::string& title, const std::vector<std::string>& buttons) {
    _title->SetText(title);
    for (int i = 0; i < static_cast<int>(buttons.size()); ++i) {
        ServicePanelButton& button = _button.Create(*_container, _buttons.Get());
        button.SetText(buttons[i]);
        // Captures `i` by value, since the loop is long over when a click comes.
        button.Clicked.Subscribe(this, [this, i] {
            // Must come before Destroy, which leads to WhenDestroyed and would cancel the choice.
            _choice.TrySet(i);
            GetNode().Destroy();
        });
    }
    Start(KeepBackKey());
    return _choice;
}

// Consumes the back key, which would otherwise close the game's dialogs and screens below the panel.
Task<> ServicePanel::KeepBackKey() {
    while (true) {
        co_await NextFrame();
        _input->UseEscape();
    }
}

}  // namespace sdk
