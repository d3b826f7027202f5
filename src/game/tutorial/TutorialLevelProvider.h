/*
 * Offers lessons by index through an interface, so the code that asks for one need not know that
 * it is read from resources.
 */
#pragma once

#include <memory>
#include <string>

namespace engine {
class Resources;
}
namespace model {
class LevelInfo;
}

namespace game {

class ITutorialLevelProvider {
public:
    virtual ~ITutorialLevelProvider() = default;
    // Returns a new level, or null.
    virtual std::shared_ptr<model::LevelInfo> Get(int index) = 0;
};

// Reads the lessons that come with the game.
class TutorialLevelProvider final : public ITutorialLevelProvider {
public:
    TutorialLevelProvider(std::string levelsResourcesPath, int levelsCount,
                          const engine::Resources& resources)
        : _levelsResourcesPath(std::move(levelsResourcesPath)),
          _levelsCount(levelsCount),
          _resources(resources) {}

    std::shared_ptr<model::LevelInfo> Get(int index) override;

private:
    // Get adds a slash and the index: "lessons" and 1 become "lessons/1".
    std::string _levelsResourcesPath;
    int _levelsCount;
    // Held by reference, so the resources must outlive this provider.
    const engine::Resources& _resources;
};

}  // namespace game
