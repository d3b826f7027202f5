#pragma once

#include "engine/scene/Node.h"
#include "game/screen/ElementsContainer.h"

namespace meta {

class Booster;

// Says beside the name of a level that its points are doubled. There is nothing to press.
class BoosterAppbarButton final : public engine::Component, public virtual game::IGameScreenElement {
public:
    // None takes it away.
    void SetBooster(const Booster* booster) { GetNode().SetActive(booster != nullptr); }
};

}  // namespace meta
