#include "features/collections/achievements/saving/AchievementsCloudSave.h"

#include "data/snapshot/Snapshot.h"
#include "features/collections/achievements/FavoriteAchievementsService.h"
#include "features/collections/achievements/saving/AchievementsStateStorage.h"
#include "features/collections/achievements/saving/AchievementsStorage.h"
#include "features/collections/achievements/saving/IAchievementsSerializer.h"

namespace achievements {

using data::Snapshot;

namespace {

constexpr const char* Section = "Achievements";

}  // namespace

AchievementsSnapshotProvider::AchievementsSnapshotProvider(AchievementsStateStorage& stateStorage,
                                                           const IAchievementsSerializer& serializer,
                                                           data::IDatabase& database)
    : _stateStorage(stateStorage), _serializer(serializer), _storage(database.Get<AchievementsStorage>()) {}

void AchievementsSnapshotProvider::Write(Snapshot& snapshot, const data::ISnapshotWriteOptions* /*options*/) {
    snapshot.WriteNested(Section, "State", _stateStorage.GetState());
}

void AchievementsSnapshotProvider::Read(const Snapshot& snapshot,
                                        const data::ISnapshotReadOptions* /*options*/) {
    const std::optional<AchievementsSaveState> state = ReadState(snapshot);
    _stateStorage.Save(state);
    if (state) _storage.TutorialShown.SetValue(true);
}

std::optional<AchievementsSnapshot> AchievementsSnapshotProvider::Convert(const Snapshot& snapshot) const {
    return ReadState(snapshot).transform([](const auto& state) { return AchievementsSnapshot{state}; });
}

std::optional<AchievementsSaveState> AchievementsSnapshotProvider::ReadState(const Snapshot& snapshot) const {
    const auto* text = snapshot.TryReadNested<std::string>(Section, "State");
    if (!text) return {};
    std::optional<AchievementsSaveState> state = _serializer.Deserialize(*text);
    if (!state) return {};
    // What was earned on another device is no news.
    for (const AchievementPtr& achievement : state->Achievements) achievement->ClearDirty();
    return state;
}

void AchievementsFavoriteSnapshotProvider::Write(Snapshot& snapshot,
                                                 const data::ISnapshotWriteOptions* /*options*/) {
    data::SnapshotList ids;
    for (const std::string& id : _favorites.GetFavoriteAchievementsId()) ids.emplace_back(id);
    snapshot.WriteNested(Section, "Favorite", std::move(ids));
}

void AchievementsFavoriteSnapshotProvider::Read(const Snapshot& snapshot,
                                                const data::ISnapshotReadOptions* /*options*/) {
    if (const auto favorites = Convert(snapshot))
        _favorites.SetFavoriteAchievementsId(favorites->AchievementsIds);
}

std::optional<FavoriteAchievementsSnapshot> AchievementsFavoriteSnapshotProvider::Convert(
    const Snapshot& snapshot) const {
    const auto* list = snapshot.TryReadNested<data::SnapshotList>(Section, "Favorite");
    if (!list) return {};
    FavoriteAchievementsSnapshot favorites;
    for (const data::SnapshotValue& item : *list) {
        const auto* id = item.As<std::string>();
        favorites.AchievementsIds.push_back(id ? *id : std::string());
    }
    return favorites;
}

}  // namespace achievements
