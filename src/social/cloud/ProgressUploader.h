#pragma once

#include "engine/base/Owner.h"
#include "game/level/GameServices.h"
#include "social/cloud/IRemoteStorage.h"

namespace social {

// Brings the progress to the cloud after each level.
class ProgressUploader final : public game::IGameCompletedListener, public engine::Owner {
public:
    explicit ProgressUploader(IRemoteStorage& remoteStorage) : _remoteStorage(remoteStorage) {}

    void OnGameCompleted(game::GameState&, bool) override { Start(_remoteStorage.Write()); }

private:
    IRemoteStorage& _remoteStorage;
};

}  // namespace social
