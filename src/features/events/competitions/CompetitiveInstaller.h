#pragma once

#include "engine/container/Installer.h"

namespace events {

// Binds the competitions: the paper race and the space race, in which the player's points count against four
// bots for two days. `CompetitionEventSource` says when one begins and `CompetitionEventRunner` runs it; the
// rules are in race/, and `ICompetitive` is what the screens ask.
class CompetitiveInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace events
