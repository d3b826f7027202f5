#pragma once

#include "engine/base/Owner.h"
#include "game/level/GameServices.h"

namespace data {
class IOnlineRequirement;
}

namespace game {

class IHintReminderView;
class TutorialConfigData;

// Lessons can be played without a network.
class DisableOnlineRequirementTutorialRoutine final : public ILevelRoutine {
public:
    explicit DisableOnlineRequirementTutorialRoutine(data::IOnlineRequirement& requirement)
        : _requirement(requirement) {}

    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;

private:
    data::IOnlineRequirement& _requirement;
};

// Lets the player leave the lesson.
class TutorialSkipButtonRoutine final : public ILevelRoutine, public engine::Owner {
public:
    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;
};

// Reminds the player of the hints after a single mistake.
class TutorialMistakeHintReminder final : public ILevelRoutine, public engine::Owner {
public:
    explicit TutorialMistakeHintReminder(IHintReminderView& view) : _view(view) {}

    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;

private:
    void OnMistake();

    IHintReminderView& _view;
    int _remindersLeft = 1;
};

// The second lesson chooses its first cell itself, so the board opens without another one selected.
class NoFirstSelectionTutorialRoutine final : public ILevelRoutine {
public:
    void Enable(GameContext& context) override;
    void Disable(GameContext&) override {}
};

// The second lesson looks like a level, with a name instead of a difficulty.
class Init6X6TutorialScreenRoutine final : public ILevelRoutine {
public:
    explicit Init6X6TutorialScreenRoutine(const TutorialConfigData& config) : _config(config) {}

    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;

private:
    const TutorialConfigData& _config;
};

}  // namespace game
