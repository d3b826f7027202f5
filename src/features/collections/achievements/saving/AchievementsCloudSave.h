#pragma once

#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/SnapshotConverter.h"
#include "features/collections/achievements/AchievementsSnapshot.h"
#include "features/collections/achievements/IAchievementsManager.h"

namespace data {
class IDatabase;
}

namespace achievements {

class AchievementsStateStorage;
class AchievementsStorage;
class IAchievementsSerializer;
class IFavoriteAchievementsService;

// Takes the achievements to the cloud and back.
class AchievementsSnapshotProvider final
    : public data::IFirestoreSnapshotProvider,
      public data::IScopedSnapshotConverterT<data::FirestoreSnapshotScope,
                                             std::optional<AchievementsSnapshot>> {
public:
    AchievementsSnapshotProvider(AchievementsStateStorage& stateStorage,
                                 const IAchievementsSerializer& serializer, data::IDatabase& database);

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    // A snapshot without achievements deletes those on the device. One that cannot be read changes nothing
    // and throws.
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    std::optional<AchievementsSnapshot> Convert(const data::Snapshot& snapshot) const override;

private:
    std::optional<AchievementsSaveState> ReadState(const data::Snapshot& snapshot) const;

    AchievementsStateStorage& _stateStorage;
    const IAchievementsSerializer& _serializer;
    AchievementsStorage& _storage;
};

// Takes the showcase of the profile to the cloud and back.
class AchievementsFavoriteSnapshotProvider final
    : public data::IFirestoreSnapshotProvider,
      public data::IScopedSnapshotConverterT<data::FirestoreSnapshotScope,
                                             std::optional<FavoriteAchievementsSnapshot>> {
public:
    explicit AchievementsFavoriteSnapshotProvider(IFavoriteAchievementsService& favorites)
        : _favorites(favorites) {}

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    std::optional<FavoriteAchievementsSnapshot> Convert(const data::Snapshot& snapshot) const override;

private:
    IFavoriteAchievementsService& _favorites;
};

// Stops the handlers while a snapshot changes their counters, so that restored progress brings no toasts.
class AchievementsSyncListener final : public data::IRemoteStorageSyncListener {
public:
    explicit AchievementsSyncListener(IAchievementsManager& manager) : _manager(manager) {}

    void OnWillSync() override {
        _manager.Save();
        _manager.Dispose();
    }
    void OnRemoteStorageSynced() override { _manager.Init(); }
    void OnSyncFailed() override { _manager.Init(); }

private:
    IAchievementsManager& _manager;
};

}  // namespace achievements
