/*
 * Declares the question asked before leaving a level, with its data and its choice of message. The
 * settings carry the progress state and the exit action; the state goes to the switch, the action
 * to the `ConfirmationDialog` base, which handles both buttons.
 */
#pragma once

#include "game/modes/ILeaveLevelConfirmation.h"
#include "meta/dialogs/ConfirmationDialog.h"
#include "ui/activities/WithData.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class Label;
}
namespace ui {
class IThemesManager;
}

namespace meta {

// What the player is told of the level that he is about to leave.
struct LeaveLevelConfirmationModel {
    game::ProgressState ProgressState = game::ProgressState::SaveProgress;
    // The text has {0} and {1} around the words that stand out.
    ui::LocalizedString Message;

    static void Fields(auto& f) {
        f("ProgressState", &LeaveLevelConfirmationModel::ProgressState);
        f("Message", &LeaveLevelConfirmationModel::Message);
    }
};

// Picks the message that fits a progress state and writes it into the label. The messages come
// from the layout as a list, so the wording can change without touching the code.
class LeaveLevelConfirmationStateSwitch final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("models", &LeaveLevelConfirmationStateSwitch::_models);
        f("text", &LeaveLevelConfirmationStateSwitch::_text);
        f("highlight", &LeaveLevelConfirmationStateSwitch::_highlight);
        f.Inject(&LeaveLevelConfirmationStateSwitch::_themes);
    }

    void SetState(game::ProgressState state);

private:
    std::vector<LeaveLevelConfirmationModel> _models;
    engine::Ref<engine::Label> _text;
    ui::ThemePlace _highlight;
    ui::IThemesManager* _themes = nullptr;
};

// The data for one question. The constructor takes both values, so a state cannot be left out.
struct LeaveLevelConfirmationSettings final : ui::DialogData {
    LeaveLevelConfirmationSettings(game::ProgressState state, std::function<void()> exit)
        : State(state), Exit(std::move(exit)) {}

    game::ProgressState State;
    // May be empty; a yes then only closes the dialog.
    std::function<void()> Exit;
};

// Asks before a level is left, and says what becomes of it.
class LeaveLevelConfirmationDialog final
    : public ui::DialogWith<LeaveLevelConfirmationSettings, ConfirmationDialog> {
public:
    // The base closes the dialog by this type, so it must name this very class.
    LeaveLevelConfirmationDialog() : WithData(ui::ActivityType::Of<LeaveLevelConfirmationDialog>()) {}

    static void Fields(auto& f) {
        ConfirmationDialog::Fields(f);
        f("stateSwitch", &LeaveLevelConfirmationDialog::_stateSwitch);
    }

    void OnData() override;

private:
    // The base calls this after the exit action has run and before it closes the dialog.
    void ReportConfirmed(analytics::AnalyticEvents& analytics) const override;

    engine::Ref<LeaveLevelConfirmationStateSwitch> _stateSwitch;
};

}  // namespace meta
