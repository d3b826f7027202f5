#pragma once

#include "engine/base/Owner.h"
#include "game/screen/GameServices.h"
#include "social/cloud/IRemoteStorage.h"

namespace game {

// Brings the progress to the cloud after each level.
class ProgressUploader final : public IGameCompletedListener, public engine::Owner {
public:
    explicit ProgressUploader(social::IRemoteStorage& remoteStorage) : _remoteStorage(remoteStorage) {}

    void OnGameCompleted(GameState&, bool) override { Start(_remoteStorage.Write()); }

private:
    social::IRemoteStorage& _remoteStorage;
};

}  // namespace game
