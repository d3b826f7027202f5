/*
 * Listens for wrong entries while a level is enabled and, after some of them, asks the view for a
 * reminder. The settings and the lives left decide whether a mistake qualifies, and a random draw
 * decides the rest.
 */
#include "game/tools/hints/MistakeHintReminder.h"

#include "engine/async/Waits.h"
#include "engine/base/Random.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/tools/hints/IHintReminderView.h"
#include "game/tools/hints/SuggestHintMessageSettings.h"
#include "model/LevelLivesComponent.h"

namespace game {

using namespace engine;

void MistakeHintReminder::Enable(GameContext& context) {
    _context = &context;
    context.GameState.WrongItemEvent.Subscribe(this, [this](model::LevelCell&) { OnMistake(); });
}

void MistakeHintReminder::Disable(GameContext& context) {
    context.GameState.WrongItemEvent.Unsubscribe(this);
    _context = nullptr;
}

// The mistake may cost the last life, and then the defeat dialog comes instead of the reminder.
void MistakeHintReminder::OnMistake() {
    const SuggestHintMessageSettings& settings = _settings.Get();
    if (!settings.Enabled || !_context) return;
    const model::LevelLivesComponent* lives = model::HasLives(_context->LevelInfo());
    // With 3 lives, 2 used leaves 1 and no reminder; 1 used leaves 2 and goes on. A level without
    // lives goes straight to the draw.
    if (lives && lives->TotalLives() - lives->UsedLives() == 1) return;
    if (Random::Shared().Value() <= settings.ShowHintAfterMistakeChance) Start(Remind());
}

Task<> MistakeHintReminder::Remind() {
    co_await Delay(1);
    // The result is ignored: a reminder that cannot be shown now is dropped, not retried.
    _view.TryShowMessage("lost_life");
}

}  // namespace game
