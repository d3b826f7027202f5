#pragma once

#include "engine/base/Owner.h"
#include "engine/container/Container.h"

namespace engine {
class Application;
}

namespace app {

// The game that an application runs: its services and its scenes, from the start to the end.
class Game final : public engine::Owner {
public:
    explicit Game(engine::Application& application);
    ~Game() override;

    engine::Container& Services() { return _services; }

private:
    engine::Container _services;
};

}  // namespace app
