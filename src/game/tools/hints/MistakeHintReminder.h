/*
 * Declares a level routine that ties wrong entries to the hint reminder. Enable and Disable bound
 * the time in which it listens, and the settings are read anew at each mistake.
 */
#pragma once

#include "engine/async/Task.h"
#include "engine/base/Owner.h"
#include "game/level/GameServices.h"

namespace data {
template <class T>
class IConfigProvider;
}

namespace game {

class IHintReminderView;
class SuggestHintMessageSettings;

// Reminds the player of the hints after some of his mistakes.
class MistakeHintReminder final : public ILevelRoutine, public engine::Owner {
public:
    MistakeHintReminder(IHintReminderView& view, data::IConfigProvider<SuggestHintMessageSettings>& settings)
        : _view(view), _settings(settings) {}

    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;

private:
    void OnMistake();
    engine::Task<> Remind();

    IHintReminderView& _view;
    data::IConfigProvider<SuggestHintMessageSettings>& _settings;
    // Set by Enable and cleared by Disable; while it is null, mistakes are ignored.
    GameContext* _context = nullptr;
};

}  // namespace game
