#include "features/events/competitions/record/CompetitionSnapshots.h"

#include <algorithm>

#include "data/snapshot/Snapshot.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "features/events/EventsStorage.h"
#include "features/events/competitions/record/CompetitionStatistics.h"

namespace events {

namespace {

constexpr std::string_view CupDayPattern = "dd_MM_yyyy";

const char* TrophiesKey(CompetitionType type) {
    return type == CompetitionType::SpaceRace ? "TrophiesSpaceRace" : "TrophiesRace";
}

CompetitionTrophiesSnapshot ParseCups(CompetitionType type, const data::SnapshotList& list) {
    std::vector<CompetitionSave> saves;
    CompetitionStats stats;
    for (const data::SnapshotValue& value : list) {
        const auto* text = value.As<std::string>();
        if (!text) throw std::invalid_argument("a cup is no text");
        const std::size_t gap = text->find('_');
        if (gap == std::string::npos) continue;
        const auto place = engine::ParseInt(text->substr(0, gap));
        const auto day =
            engine::DateTime::FromText(text->substr(gap + 1, CupDayPattern.size()), CupDayPattern);
        if (!place || !day) throw std::invalid_argument("\"" + *text + "\" is no cup");
        stats.Track(saves.emplace_back(type, *day, *day, *day, *place));
    }
    return {type, std::move(saves), stats.FirstPlace, stats.SecondPlace, stats.ThirdPlace};
}

CompetitionsTrophiesSnapshot ParseCups(const data::Snapshot& snapshot) {
    CompetitionsTrophiesSnapshot cups;
    for (const CompetitionType type : CompetitionTypes) {
        const auto* list = snapshot.TryReadNested<data::SnapshotList>("Progression", TrophiesKey(type));
        if (list) cups.Snapshots[type] = ParseCups(type, *list);
    }
    return cups;
}

}  // namespace

CompetitionTrophiesSnapshot CompetitionsTrophiesSnapshot::GetFor(CompetitionType type) const {
    return Snapshots.contains(type) ? Snapshots.at(type) : CompetitionTrophiesSnapshot();
}

std::vector<CompetitionSave> CompetitionsTrophiesSnapshot::GetAllSaves() const {
    std::vector<CompetitionSave> saves;
    for (const auto& [type, cups] : Snapshots)
        saves.insert(saves.end(), cups.Saves.begin(), cups.Saves.end());
    std::ranges::stable_sort(saves, {}, &CompetitionSave::StartDay);
    return saves;
}

void CompetitionTrophiesSnapshotProvider::Write(data::Snapshot& snapshot,
                                                const data::ISnapshotWriteOptions*) {
    std::map<CompetitionType, data::SnapshotList> lists;
    for (const CompetitionSave& save : _history.GetSaves()) {
        lists[save.Type()].emplace_back(std::to_string(save.Place()) + "_" +
                                        save.StartDate().ToText(CupDayPattern));
    }
    for (const CompetitionType type : CompetitionTypes) {
        if (lists.contains(type))
            snapshot.WriteNested("Progression", TrophiesKey(type), std::move(lists[type]));
    }
}

void CompetitionTrophiesSnapshotProvider::Read(const data::Snapshot& snapshot,
                                               const data::ISnapshotReadOptions*) {
    const CompetitionsTrophiesSnapshot cups = ParseCups(snapshot);
    if (cups.Snapshots.empty()) return;
    std::vector<CompetitionSave> saves = cups.GetAllSaves();
    if (!saves.empty()) {
        _database.Get<EventsStorage>().IsTutorialShown.SetValue(true);
        _database.Get<CompetitiveStorage>().IsHowToPlayShown.SetValue(true);
    }
    _history.SetSaves(std::move(saves));
}

CompetitionsTrophiesSnapshot CompetitionTrophiesSnapshotProvider::Convert(
    const data::Snapshot& snapshot) const try {
    return ParseCups(snapshot);
} catch (const std::exception& error) {
    engine::LogException(error, "the cups of a player are not shown");
    return {};
}

CompetitionYearRecapSnapshot CompetitionsYearRecapSnapshot::GetFor(CompetitionType type) const {
    return Snapshots.contains(type) ? Snapshots.at(type) : CompetitionYearRecapSnapshot();
}

int CompetitionsYearRecapSnapshot::Total(int CompetitionYearRecapSnapshot::* count) const {
    std::int64_t total = 0;
    for (const auto& [type, counts] : Snapshots) total += counts.*count;
    return engine::ToInt(total);
}

void CompetitionYearRecapSnapshotProvider::Write(data::Snapshot& snapshot,
                                                 const data::ISnapshotWriteOptions*) {
    for (const CompetitionType type : CompetitionTypes) {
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
