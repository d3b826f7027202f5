#pragma once

#include "engine/base/Owner.h"
#include "game/screen/GameServices.h"
#include "social/cloud/IRemoteStorage.h"
#include "social/cloud/ProgressRemoteStorageProvider.h"

namespace game {

// Brings the progress to the cloud after each level.
class ProgressUploader final : public IGameCompletedListener, public engine::Owner {
public:
    ProgressUploader(social::IRemoteStorage& remoteStorage, social::ProgressRemoteStorageProvider& progress)
        : _remoteStorage(remoteStorage), _progress(progress) {}

    void OnGameCompleted(GameState&, bool win) override {
        if (win) _progress.NoteWin();
        Start(_remoteStorage.Write());
    }

private:
    social::IRemoteStorage& _remoteStorage;
    social::ProgressRemoteStorageProvider& _progress;
};

}  // namespace game
