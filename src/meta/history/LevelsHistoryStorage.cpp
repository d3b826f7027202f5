/*
 * Holds the history list in memory beside its stored text and passes that text to and from cloud
 * snapshots. Changes are made on a copy of the list and go through Save, which replaces the cached
 * list and the text together. A text from the cloud takes the other way: it replaces the stored
 * one and drops the cache, so the next Load parses it.
 */
#include "meta/history/LevelsHistoryStorage.h"

#include <algorithm>

#include "data/snapshot/Snapshot.h"
#include "game/level/LevelsHistoryComponent.h"

namespace meta {

const LevelsHistoryList& LevelsHistoryDataStorage::Load() {
    // A text that cannot be parsed counts as an empty list, which is then cached like any other.
    if (!_list) _list = LevelsHistoryDataSerializer::Deserialize(_text.Value()).value_or(LevelsHistoryList());
    return *_list;
}

void LevelsHistoryDataStorage::Save(LevelsHistoryList list) {
    _list = std::move(list);
    _text.SetValue(LevelsHistoryDataSerializer::Serialize(*_list));
}

void LevelsHistoryDataStorage::Add(LevelsHistoryData entry) {
    LevelsHistoryList list = Load();
    list.push_back(std::move(entry));
    Save(std::move(list));
}

bool LevelsHistoryDataStorage::Remove(const LevelsHistoryData& entry) {
    LevelsHistoryList list = Load();
    const auto found = std::ranges::find(list, entry);
    if (found == list.end()) return false;
    list.erase(found);
    Save(std::move(list));
    return true;
}

bool LevelsHistoryDataStorage::Remove(const model::LevelInfo& level) {
    const game::LevelsHistoryComponent* mark = game::IsLevelHistory(level);
    LevelsHistoryList list = Load();
    auto found = list.end();
    for (auto entry = list.begin(); entry != list.end(); ++entry) {
        if (!entry->Equals(level)) continue;
        // Remembers the latest match while the search for the day goes on. For entries of days 5
        // and 9 and a mark of day 7, the one of day 9 is removed.
        found = entry;
        if (!mark || entry->PlayDay == mark->Day) break;
    }
    if (found == list.end()) return false;
    list.erase(found);
    Save(std::move(list));
    return true;
}

void LevelsHistoryDataStorage::SetSerializedData(const std::string& text) {
    _list.reset();
    _text.SetValue(text);
}

void LevelsHistoryDataSnapshotProvider::Read(const data::Snapshot& snapshot,
                                             const data::ISnapshotReadOptions*) {
    // A snapshot without this value leaves the local list as it is.
    if (const auto* text = snapshot.TryReadNested<std::string>("Progression", "LevelHistory")) {
        _entries.SetSerializedData(*text);
    }
}

void LevelsHistoryDataSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    snapshot.WriteNested("Progression", "LevelHistory", _entries.GetSerializedData());
}

}  // namespace meta
