#pragma once

#include "engine/scene/Component.h"
#include "game/result/IFinalScreenElement.h"

namespace core {
class IEventMachine;
}
namespace data {
class IDatabase;
class IInternetManager;
}  // namespace data
namespace events {
class EventsStorage;
}

namespace races {

class StagedRaceEventRunner;

// Leads from a result with points to the first race that runs, where the player sees them count. A race whose
// stage is over counts no more points until the player has seen how it ended. So the result screen asks for
// such a race first, then for a competition, and last for any other race.
class StagedRaceFinalScreenAnimation final : public engine::Component,
                                             public game::IFinalScreenContinuationProvider {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_onlyIfStageIsOver", &StagedRaceFinalScreenAnimation::_onlyIfStageIsOver);
        f.Inject(&StagedRaceFinalScreenAnimation::Construct);
    }
    void Construct(core::IEventMachine& machine, data::IInternetManager& internet, data::IDatabase& database);

    std::pair<ui::ActivityType, std::shared_ptr<ui::ScreenData>> GetContinuation(
        const game::FinalScreenData& data) override;

private:
    StagedRaceEventRunner* FindRace() const;

    bool _onlyIfStageIsOver = false;
    core::IEventMachine* _machine = nullptr;
    data::IInternetManager* _internet = nullptr;
    events::EventsStorage* _eventsStorage = nullptr;
};

}  // namespace races
