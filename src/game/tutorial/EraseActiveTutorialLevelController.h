#pragma once

#include "engine/container/Container.h"

namespace data {
class ILevelInfosManager;
}

namespace game {

// A lesson that was cut short is not gone on with at the next start.
class EraseActiveTutorialLevelController final : public engine::IInitializable {
public:
    explicit EraseActiveTutorialLevelController(data::ILevelInfosManager& levelInfosManager)
        : _levelInfosManager(levelInfosManager) {}

    void Initialize() override;

private:
    data::ILevelInfosManager& _levelInfosManager;
};

}  // namespace game
