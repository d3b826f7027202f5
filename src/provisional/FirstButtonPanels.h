#pragma once

#include "sdk/panels/ServicePanels.h"

namespace provisional {

// Presses the first button itself, until the panels of the outside services are drawn.
class FirstButtonPanels final : public sdk::IServicePanels {
public:
    engine::Completion<int> Choose(std::string, std::vector<std::string>) override {
        const engine::Completion<int> choice;
        choice.TrySet(0);
        return choice;
    }
};

}  // namespace provisional
