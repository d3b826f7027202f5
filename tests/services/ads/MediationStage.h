/*
 * Sets up ad mediation over the simulated ad service and gives tests short ways to drive it. A
 * test calls StartRun, adds its placements and then calls StartService, since the placements live
 * in the run and the controller is initialized with their container. Answer prepares what the ad
 * service will say, Wait lets frames pass, and Asked and TakeHeard show what the service was asked
 * and what a placement heard.
 */
#pragma once

#include <fmt/format.h>
#include <optional>

#include "engine/async/Waits.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"
#include "engine/data/http/HttpClient.h"
#include "sdk/ServiceTest.h"
#include "sdk/ads/SimulatedMaxSdk.h"
#include "services/ads/max/ApplovinCallbacks.h"
#include "services/ads/max/ApplovinController.h"
#include "services/ads/mediation/AdConditions.h"
#include "services/ads/mediation/AdContainer.h"
#include "services/ads/mediation/AdPreferencesStorage.h"
#include "services/ads/units/AdLoadCounterProvider.h"
#include "services/ads/units/AdUnitIdsProvider.h"

namespace ads {

// An id of the valid form: sixteen times this digit.
inline std::string UnitId(char digit) {
    return std::string(16, digit);
}

// Notes the results and events that it hears.
struct NotingPlacement final : ConditionsAdPlacement {
    NotingPlacement(std::string name, AdTypes type)
        : ConditionsAdPlacement(std::move(name), type, std::make_shared<ConditionsAndContainer>()) {
        OnResult.Subscribe(this, &NotingPlacement::Note<AdResults>);
        OnEvent.Subscribe(this, &NotingPlacement::Note<AdEvents>);
    }
    template <class Enum>
    void Note(Enum what) {
        heard.push_back(engine::EnumExtensions<Enum>::ToString(what));
    }
    // Taking empties the notes, so each call tells only what was heard since the one before.
    std::string TakeHeard() { return engine::Join(std::exchange(heard, {}), " "); }

    std::vector<std::string> heard;
};

// The mediation over the simulated ad service, without a game. Every film takes a second.
class MediationStage : public sdk::ServiceTest {
protected:
    struct BlankScreen final : sdk::IAdScreen {
        engine::Task<bool> Play(double) override {
            co_await engine::Delay(1);
            co_return true;
        }
    };

    // These objects are made anew in each run of the game.
    struct Run {
        Run(MediationStage& stage, AdAutoExclusion exclusion)
            : service(stage.simulation, stage.screen, stage.panels),
              counters({}, stage.storage, stage.http),
              ids(stage.units, stage.storage, counters, stage.folder),
              container(stage.storage),
              controller({"key", ids, exclusion}, nullptr, service, callbacks) {}

        // Members are built in this order, and later ones take earlier ones: callbacks and the
        // controller need the service, ids need the counters, and the controller needs ids and
        // callbacks. Moving one up would hand over an object that is not built yet.
        sdk::SimulatedMaxSdk service;
        ApplovinCallbacks callbacks{service};
        AdLoadCounterProvider counters;
        AdUnitIdsProvider ids;
        AdContainer container;
        ApplovinController controller;
    };

    MediationStage() {
        units.Add({AdTypes::Rewarded, UnitId('0')})
            .Add({AdTypes::Rewarded, UnitId('1')})
            .Add({AdTypes::Rewarded, UnitId('2')});
        http.Answers().Add("https://", {.response = {.status = 200}});
    }

    // A second call destroys the old run before it builds the new one, while preferences, storage
    // and units stay, as after a restart of the game.
    AdUnitIdRestoreResult StartRun(AdAutoExclusion exclusion = AdAutoExclusion::None) {
        run.emplace(*this, exclusion);
        return run->ids.Restore();
    }
    // For a name already in use this returns the placement that was added first, and the new one
    // is not kept under that name.
    NotingPlacement& AddPlacement(const std::string& name, AdTypes type = AdTypes::Rewarded) {
        run->container.AddPlacement(engine::MakeOwned<NotingPlacement>(name, type));
        return static_cast<NotingPlacement&>(*run->container.GetPlacement(name));
    }
    void StartService() {
        run->controller.Initialize(run->container, [](bool) {});
        Step();
    }

    // A frame is a tenth of a second here, so 1.5 seconds become 15 frames; rounding keeps a
    // product just below a whole number from losing a frame.
    void Wait(double seconds) { Step(static_cast<int>(std::lround(seconds * 10))); }
    void Answer(const std::string& json) { simulation.Prepare(engine::Json::Parse(json)); }
    // Returns the given member of each such call to the ad service.
    std::vector<std::string> Asked(const char* call, const char* member) const {
        std::vector<std::string> values;
        for (const engine::Json& one : simulation.CallsOf(call))
            values.push_back(one.Get<std::string>(member));
        return values;
    }

    engine::Preferences preferences{folder.Preferences()};
    AdPreferencesStorage storage{preferences};
    engine::HttpClient http;
    BlankScreen screen;
    AdUnitIdCollection units;
    // Declared last and so destroyed first, since a run holds on to the storage, units, screen and
    // http client above.
    std::optional<Run> run;
};

}  // namespace ads
