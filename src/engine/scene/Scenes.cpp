/*
 * Opens a scene by creating its view first and destroying the earlier roots afterwards.
 */
#include "engine/scene/Scenes.h"

#include "engine/scene/World.h"

namespace engine {

Template Scenes::Find(std::string_view name) {
    return _library.GetTemplate("scenes/" + std::string(name));
}

void Scenes::Prepare(std::string_view name) {
    Find(name).Model();
}

void Scenes::Open(std::string_view name) {
    const std::vector<Node*> before = World::Current().Roots();
    // Filled before Create adds the new root, so the loop below does not meet the new scene.
    const std::vector<Ref<Node>> old(before.begin(), before.end());
    _openedAt = FrameLoop::Current().Now(Clock::Game);
    Find(name).Create(_project);
    for (const Ref<Node>& root : old) {
        if (root && !root->SurvivesScenes()) root->Destroy();
    }
}

}  // namespace engine
