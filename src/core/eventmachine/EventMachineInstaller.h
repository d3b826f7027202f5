#pragma once

#include "engine/container/Installer.h"

namespace core {

// Binds the machine. A feature enters its kind of event in the constructor of an eager service:
//
//     aggregator.AddSource(source);
//     serializers.Add("battle", std::make_shared<EventSerializer<BattleEvent>>());
//     runners.RegisterRunner<BattleEvent, BattleEventRunner>(container);
class EventMachineInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace core
