/*
 * Offers a toggle on the cheats tab that reads and writes BoosterSettings.Enabled directly.
 */
#pragma once

#include "game/booster/BoosterSettings.h"
#include "ui/cheats/CheatsBuilder.h"

namespace game {

// Switches the booster's setting in memory, until other settings come from the server.
class BoosterCheatsBuilder final : public cheats::CheatsBuilder {
public:
    // Both functions keep a reference to the provider and call Get anew at each use, so they
    // follow replaced settings, and the provider has to outlive this object.
    explicit BoosterCheatsBuilder(data::IConfigProvider<BoosterSettings>& settings)
        : _enabled(
              "BoosterSettings.Enabled", [&settings] { return settings.Get().Enabled; },
              [&settings](bool isEnabled) { settings.Get().Enabled = isEnabled; }) {}

    int Order() const override { return 5; }
    std::string Tab() const override { return cheats::CheatTabsConstants::Core; }
    void Build(cheats::ICheatsGroupBuilder& builder) override {
        AddToggle(builder, "Двойные очки", _enabled);
    }

private:
    data::FuncValueContainer<bool> _enabled;
};

}  // namespace game
