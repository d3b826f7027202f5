#pragma once

#include "data/snapshot/ISnapshotProvider.h"
#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"
#include "meta/history/LevelsHistoryData.h"

namespace meta {

// What is remembered of the history.
class LevelsHistoryStorage final : public data::ISaveSource {
public:
    explicit LevelsHistoryStorage(data::IStorage& storage)
        : Unlocked(storage, "levels_history_unlocked"),
          IsTutorialShown(storage, "levels_history_tutorial_shown"),
          NotifiedLevelsCount(storage, "levels_history_notified_levels_count"),
          LevelHistoryData(storage, "levels_history_data") {}

    data::ValueData<bool> Unlocked;
    data::ValueData<bool> IsTutorialShown;
    data::ValueData<int> NotifiedLevelsCount;  // entries not seen yet; removals can take it below 0
    data::ValueData<std::string> LevelHistoryData;
};

// The list of entries. It is read once, and each change is stored at once.
class LevelsHistoryDataStorage final {
public:
    explicit LevelsHistoryDataStorage(data::IDatabase& database)
        : _text(database.Get<LevelsHistoryStorage>().LevelHistoryData) {}

    const LevelsHistoryList& Load();
    void Save(LevelsHistoryList list);
    void Add(LevelsHistoryData entry);
    // These return false if there is no such entry.
    bool Remove(const LevelsHistoryData& entry);
    // Of several entries, a classic level takes the first; a history level that of its day, or else the last.
    bool Remove(const model::LevelInfo& level);

    std::string GetSerializedData() const { return _text.Value(); }
    void SetSerializedData(const std::string& text);

private:
    data::ValueData<std::string>& _text;
    std::optional<LevelsHistoryList> _list;
};

// The list goes to the cloud as the text that is stored, and comes back as a whole.
class LevelsHistoryDataSnapshotProvider final : public data::IFirestoreSnapshotProvider {
public:
    explicit LevelsHistoryDataSnapshotProvider(LevelsHistoryDataStorage& entries) : _entries(entries) {}

    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;

private:
    LevelsHistoryDataStorage& _entries;
};

}  // namespace meta
