#pragma once

#include "engine/async/Task.h"

namespace engine {
class Container;
class Library;
}  // namespace engine

namespace sdk {

// Lets templates name the components of the film.
void EnterFilmClasses();

// Where the simulated mediation shows its videos.
class IAdScreen {
public:
    virtual ~IAdScreen() = default;
    // Covers the game with a film. The task ends when the game runs again, and returns true if the player has
    // seen all of it.
    virtual engine::Task<bool> Play(double seconds) = 0;
};

// Plays the sample film over the whole window and pauses the game meanwhile, as a video on a phone does.
class DrawnAdScreen final : public IAdScreen {
public:
    DrawnAdScreen(engine::Library& library, engine::Container& container)
        : _library(library), _container(container) {}
    engine::Task<bool> Play(double seconds) override;

private:
    engine::Library& _library;
    engine::Container& _container;
};

}  // namespace sdk
