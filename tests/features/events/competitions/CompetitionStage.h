#pragma once

#include <gmock/gmock.h>

#include "core/ProjectStage.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "features/events/competitions/CompetitionEventRunner.h"
#include "features/events/competitions/CompetitionSteps.h"

namespace events {

// Stops the clocks at nine on the first day of a space race.
struct TuesdayMorning {
    TuesdayMorning() { engine::StopClocks(engine::DateTime(InMarch(11)).ToUtc().Ticks()); }
    ~TuesdayMorning() { engine::ReleaseClocks(); }
};

// The services of the whole game with their default settings, and an event machine that runs.
struct CompetitionStage : testing::Test, TuesdayMorning, core::ProjectStage {
    CompetitionStage() {
        services.Start();
        Get<core::IEventMachineRunner>().Init();
    }

    // Moves the clock to this time, so that timers tick and the sources are asked for events.
    void GoTo(int day, int hour = 9, int second = 0) {
        engine::StopClocks(engine::DateTime(InMarch(day, hour)).AddSeconds(second).ToUtc().Ticks());
        Wait(0.3);
        Get<core::IEventMachineRunner>().AggregateEvents();
        Get<core::IEventMachineRunner>().Update();
    }
    void Reload() {
        Get<core::IEventMachine>().Save();
        Get<core::IEventMachineRunner>().Reset();
    }

    std::shared_ptr<CompetitionEvent> Event() {
        return Get<core::IEventMachine>().TryGetEvent<CompetitionEvent>();
    }
    CompetitionEventRunner& Runner() {
        return *engine::Ref(Get<core::IEventMachine>().TryGetRunner<CompetitionEventRunner>());
    }
    std::shared_ptr<ICompetition> Current() { return Get<ICompetitive>().CurrentCompetition(); }
    template <class Storage = CompetitiveStorage>
    Storage& Stored() {
        return Get<data::IDatabase>().Get<Storage>();
    }
};

}  // namespace events
