/*
 * Turns the finished races into texts for a cloud snapshot and back, and counts trophies straight
 * from such texts. Writing, reading and counting find the entry by the same prettified event name,
 * so they must change together.
 */
#include "features/events/races/record/StagedRaceSnapshotProvider.h"

#include "data/snapshot/Snapshot.h"
#include "data/snapshot/SnapshotHistory.h"

namespace races {

void StagedRaceTrophiesSnapshot::Count(RaceTrophyType trophy) {
    if (trophy == RaceTrophyType::Gold) ++GoldenTrophiesCount;
    if (trophy == RaceTrophyType::Silver) ++SilverTrophiesCount;
    if (trophy == RaceTrophyType::Bronze) ++BronzeTrophiesCount;
}

void StagedRaceSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    std::vector<std::string> finished;
    for (const StagedRaceEventSave& save : _history.GetSaves())
        finished.push_back(data::NumberAndDay{std::to_underlying(save.Trophy()), save.StartDay()}.ToText());
    data::WriteHistory(snapshot, data::Prettify(_eventName), finished);
}

void StagedRaceSnapshotProvider::Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions*) {
    // A snapshot without the entry leaves the local history as it is, whereas an entry with no
    // races in it replaces the history with an empty one.
    if (auto saves = Convert(snapshot).History) _history.SetSaves(std::move(*saves));
}

StagedRaceHistorySnapshot StagedRaceSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    std::vector<StagedRaceEventSave> saves;
    const bool isThere =
        data::VisitHistory(snapshot, data::Prettify(_eventName), [&](const std::string& race) {
            const auto [trophy, day] = data::NumberAndDay::Parse(race);
            // The text holds a single day, so a restored race starts and ends on it. A default
            // date marks a text without a usable day, and that race is left out.
            if (day != engine::DateTime()) saves.emplace_back(day, day, static_cast<RaceTrophyType>(trophy));
        });
    if (!isThere) return {};
    return {std::move(saves)};
}

StagedRaceTrophiesSnapshot StagedRaceTrophiesConverter::Convert(const data::Snapshot& snapshot) const {
    StagedRaceTrophiesSnapshot counts;
    data::VisitHistory(snapshot, data::Prettify(_eventName), [&](const std::string& race) {
        // Only the first character matters here: "2_06_05_2024" gives '2' - '0' = 2. The trophy
        // numbers must therefore stay single digits. An empty text makes at() throw.
        counts.Count(static_cast<RaceTrophyType>(race.at(0) - '0'));
    });
    return counts;
}

}  // namespace races
