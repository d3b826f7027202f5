#pragma once

#include <optional>

#include "engine/async/Completion.h"

namespace engine {
class Scenes;
}
namespace ui {
class IDialogsManager;
}

namespace consent {

class ConsentSettings;

// Shows the terms of use to a player who has not accepted them yet.
class TermsOfUseView final {
public:
    TermsOfUseView(ConsentSettings& settings, ui::IDialogsManager& dialogs, const engine::Scenes& scenes)
        : _settings(settings), _dialogs(dialogs), _scenes(scenes) {}

    // The task ends when the player has agreed. A second call waits for the same answer.
    engine::Task<> Show();

private:
    ConsentSettings& _settings;
    ui::IDialogsManager& _dialogs;
    const engine::Scenes& _scenes;
    std::optional<engine::Completion<>> _agreement;  // while somebody waits for it
};

}  // namespace consent
