/*
 * Carries the competitions between the game and a snapshot in two forms. The trophy provider
 * writes each saved competition as a short text in a list for its type, and ParseCups turns those
 * lists back into saves, both for Read, which replaces the player's history, and for Convert,
 * which changes nothing. The year recap provider writes bare counts from the statistics instead
 * and reads them back into a record for each type.
 */
#include "features/events/competitions/record/CompetitionSnapshots.h"

#include <algorithm>

#include "data/snapshot/Snapshot.h"
#include "data/snapshot/SnapshotHistory.h"
#include "engine/base/Numbers.h"
#include "features/events/EventsStorage.h"
#include "features/events/competitions/record/CompetitionStatistics.h"

namespace events {

namespace {

// The key is part of the stored format, so a changed name would no longer find the lists already
// written. All types but SpaceRace share the second key, so a further type needs a branch of its
// own.
const char* TrophiesKey(CompetitionType type) {
    return type == CompetitionType::SpaceRace ? "TrophiesSpaceRace" : "TrophiesRace";
}

// A type gets an entry as soon as VisitHistory reports its list, even if no text in it gives a
// save. Read relies on this to tell a missing list from an empty one.
CompetitionsTrophiesSnapshot ParseCups(const data::Snapshot& snapshot) {
    CompetitionsTrophiesSnapshot cups;
    for (const CompetitionType type : CompetitionTypes) {
        std::vector<CompetitionSave> saves;
        CompetitionStats stats;
        const bool isThere = data::VisitHistory(snapshot, TrophiesKey(type), [&](const std::string& text) {
            if (!text.contains('_')) return;
            const auto [place, day] = data::NumberAndDay::Parse(text);
            // The text holds a single day, so it stands in for the start, the end and the
            // completion. "1_03_03_2025" gives place 1 with all three on 3 March 2025, and Track
            // then raises FirstPlace.
            stats.Track(saves.emplace_back(type, day, day, day, place));
        });
        if (isThere)
            cups.Snapshots[type] = {type, std::move(saves), stats.FirstPlace, stats.SecondPlace,
                                    stats.ThirdPlace};
    }
    return cups;
}

}  // namespace

// A type that was not found gives an empty record. Its Type is then the default PaperRace, not the
// type asked for.
CompetitionTrophiesSnapshot CompetitionsTrophiesSnapshot::GetFor(CompetitionType type) const {
    return Snapshots.contains(type) ? Snapshots.at(type) : CompetitionTrophiesSnapshot();
}

std::vector<CompetitionSave> CompetitionsTrophiesSnapshot::GetAllSaves() const {
    std::vector<CompetitionSave> saves;
    for (const auto& [type, cups] : Snapshots)
        saves.insert(saves.end(), cups.Saves.begin(), cups.Saves.end());
    // The map yields one type after the other, so the joined list has to be sorted by day. Being
    // stable, the sort keeps competitions that began on the same day in the order of their types.
    std::ranges::stable_sort(saves, {}, &CompetitionSave::StartDay);
    return saves;
}

void CompetitionTrophiesSnapshotProvider::Write(data::Snapshot& snapshot,
                                                const data::ISnapshotWriteOptions*) {
    std::map<CompetitionType, std::vector<std::string>> texts;
    for (const CompetitionSave& save : _history.GetSaves())
        texts[save.Type()].push_back(data::NumberAndDay{save.Place(), save.StartDate()}.ToText());
    // The loop runs over all types, not over the groups, and texts[type] creates an empty list
    // where there are no saves. WriteHistory is thus called for each type.
    for (const CompetitionType type : CompetitionTypes)
        data::WriteHistory(snapshot, TrophiesKey(type), texts[type]);
}

void CompetitionTrophiesSnapshotProvider::Read(const data::Snapshot& snapshot,
                                               const data::ISnapshotReadOptions*) {
    const CompetitionsTrophiesSnapshot cups = ParseCups(snapshot);
    // With no list at all the local history stays as it is. An empty list passes this check and
    // empties the history.
    if (cups.Snapshots.empty()) return;
    std::vector<CompetitionSave> saves = cups.GetAllSaves();
    // Somebody with past competitions has met the tutorial and the rules already, so both are
    // marked as shown.
    if (!saves.empty()) {
        _database.Get<EventsStorage>().IsTutorialShown.SetValue(true);
        _database.Get<CompetitiveStorage>().IsHowToPlayShown.SetValue(true);
    }
    _history.SetSaves(std::move(saves));
}

CompetitionsTrophiesSnapshot CompetitionTrophiesSnapshotProvider::Convert(
    const data::Snapshot& snapshot) const {
    return ParseCups(snapshot);
}

CompetitionYearRecapSnapshot CompetitionsYearRecapSnapshot::GetFor(CompetitionType type) const {
    return Snapshots.contains(type) ? Snapshots.at(type) : CompetitionYearRecapSnapshot();
}

// Adds up one field, picked by the member pointer, over the types present. The sum is kept in 64
// bits so that it cannot overflow before ToInt narrows it.
int CompetitionsYearRecapSnapshot::Total(int CompetitionYearRecapSnapshot::* count) const {
    std::int64_t total = 0;
    for (const auto& [type, counts] : Snapshots) total += counts.*count;
    return engine::ToInt(total);
}

void CompetitionYearRecapSnapshotProvider::Write(data::Snapshot& snapshot,
                                                 const data::ISnapshotWriteOptions*) {
    for (const CompetitionType type : CompetitionTypes) {
        // The path is "Events", the name of the type, then the key. The count is widened to 64
        // bits because Convert asks for exactly that type when it reads.
        const auto write = [&](const char* key, std::int64_t count) {
            snapshot.WriteNested("Events", engine::EnumExtensions<CompetitionType>::ToString(type), key,
                                 count);
        };
        write("FirstPlace", _statistics.FirstPlacesFor(type));
        write("SecondPlace", _statistics.SecondPlacesFor(type));
        write("ThirdPlace", _statistics.ThirdPlacesFor(type));
        write("Completed", _statistics.CompletedCountFor(type));
    }
}

CompetitionsYearRecapSnapshot CompetitionYearRecapSnapshotProvider::Convert(
    const data::Snapshot& snapshot) const {
    CompetitionsYearRecapSnapshot recap;
    for (const CompetitionType type : CompetitionTypes) {
        const auto* counts = snapshot.TryReadNested<data::SnapshotMap>(
            "Events", engine::EnumExtensions<CompetitionType>::ToString(type));
        // A type without a block gets no entry, and GetFor then answers with zeros. A single
        // missing count within a block is read as 0.
        if (!counts) continue;
        const auto read = [&](const char* key) {
            const auto* count = data::Snapshot::TryRead<std::int64_t>(*counts, key);
            return count ? engine::ToInt(*count) : 0;
        };
        recap.Snapshots[type] = {type, read("FirstPlace"), read("SecondPlace"), read("ThirdPlace"),
                                 read("Completed")};
    }
    return recap;
}

}  // namespace events
