/*
 * Declares the idle reminder, whose state is one context and one cancellable wait. Starting,
 * restarting and stopping the wait all pass through SetEnabled, so no other method touches the
 * timer.
 */
#pragma once

#include "engine/async/Cancellation.h"
#include "engine/async/Task.h"
#include "engine/base/Owner.h"
#include "game/tools/hints/IAfkHintReminder.h"

namespace data {
template <class T>
class IConfigProvider;
}

namespace game {

class IAllNotesService;
class IHintReminderView;
class SuggestHintMessageSettings;

class AfkHintReminder final : public IAfkHintReminder, public engine::Owner {
public:
    AfkHintReminder(IAllNotesService& allNotes, data::IConfigProvider<SuggestHintMessageSettings>& settings,
                    IHintReminderView& view)
        : _allNotes(allNotes), _settings(settings), _view(view) {}

    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;
    // Passing true while a wait is running starts it again from the beginning.
    void SetEnabled(bool isEnabled) override;

private:
    void ResetTimer() { SetEnabled(true); }
    engine::Task<> Remind(engine::CancellationToken stop);
    int GetInactiveTime() const;

    IAllNotesService& _allNotes;
    data::IConfigProvider<SuggestHintMessageSettings>& _settings;
    IHintReminderView& _view;
    // Set only if the settings were on at Enable, and null again after Disable.
    engine::Ref<GameContext> _context;
    engine::CancellationSource _timer;
};

}  // namespace game
