#pragma once

#include "engine/container/Container.h"

namespace data {
class ILevelInfosManager;
}

namespace game {

// Discards an unfinished lesson at the start, so that it is not continued.
class EraseActiveTutorialLevelController final : public engine::IInitializable {
public:
    explicit EraseActiveTutorialLevelController(data::ILevelInfosManager& levelInfosManager)
        : _levelInfosManager(levelInfosManager) {}

    void Initialize() override;

private:
    data::ILevelInfosManager& _levelInfosManager;
};

}  // namespace game
