/*
 * Moves the stored tutorial state along as games start and end. The first game turns None into
 * Active for a lesson or into Skipped for another level, and a win in the last lesson turns Active
 * into Completed. Once the state is Skipped or Completed, neither game callback changes it.
 */
#include "game/tutorial/TutorialService.h"

#include "game/level/GameState.h"
#include "game/tutorial/TutorialLevelComponents.h"
#include "game/tutorial/TutorialLevelProvider.h"
#include "game/tutorial/TutorialStorage.h"

namespace game {

using State = game::TutorialState;

namespace {

// A saved lesson may have lost its tutorial mark.
bool IsLastLevel(const model::LevelInfo& level) {
    // With the mark present, a win in the 4x4 lesson does not end the tutorial.
    if (IsTutorial(level)) return IsTutorial6X6(level);
    return level.complexityType == model::ComplexityType::Easy && level.index == 0;
}

}  // namespace

TutorialService::TutorialService(ITutorialLevelProvider& levelProvider, data::IDatabase& database)
    : _levelProvider(levelProvider), _storage(database.Get<TutorialStorage>()) {}

State TutorialService::TutorialState() const {
    return _storage.State;
}

bool TutorialService::CanSkip() const {
    // A player who is past the tutorial may skip even if the stored flag was never set.
    return _storage.CanSkip || TutorialState() == State::Skipped || TutorialState() == State::Completed;
}
void TutorialService::SetCanSkip(bool canSkip) {
    _storage.CanSkip.SetValue(canSkip);
}

void TutorialService::MarkTutorialSkipped() {
    // A completed tutorial stays completed, whoever asks to skip it.
    if (TutorialState() != State::Completed) _storage.State.SetValue(State::Skipped);
}

std::shared_ptr<model::LevelInfo> TutorialService::GetLevel(int index) {
    return _levelProvider.Get(index);
}

void TutorialService::OnGameInitialized(GameState& gameState) {
    const model::LevelInfo& level = gameState.LevelInfo();
    const bool isLesson = IsTutorial(level);
    if (TutorialState() == State::None) {
        _storage.State.SetValue(isLesson ? State::Active : State::Skipped);
    } else if (TutorialState() == State::Active && !isLesson && !level.IsReopen()) {
        // Starting another level gives up the lesson, while reopening one leaves the state Active.
        _storage.State.SetValue(State::Skipped);
    }
}

void TutorialService::OnGameCompleted(GameState& gameState, bool win) {
    if (win && TutorialState() == State::Active && IsLastLevel(gameState.LevelInfo())) {
        _storage.State.SetValue(State::Completed);
    }
}

}  // namespace game
