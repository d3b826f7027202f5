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
    if (auto saves = Convert(snapshot).History) _history.SetSaves(std::move(*saves));
}

StagedRaceHistorySnapshot StagedRaceSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    const auto finished = data::ReadHistory(snapshot, data::Prettify(_eventName));
    if (!finished) return {};
    std::vector<StagedRaceEventSave> saves;
    for (const std::string& race : *finished) {
        const auto [trophy, day] = data::NumberAndDay::Parse(race);
        if (day != engine::DateTime()) saves.emplace_back(day, day, static_cast<RaceTrophyType>(trophy));
    }
    return {std::move(saves)};
}

StagedRaceTrophiesSnapshot StagedRaceTrophiesConverter::Convert(const data::Snapshot& snapshot) const {
    StagedRaceTrophiesSnapshot counts;
    const auto finished = data::ReadHistory(snapshot, data::Prettify(_eventName));
    if (!finished) return counts;
    for (const std::string& race : *finished) {
        if (race.empty()) throw std::invalid_argument("a finished race in the cloud save is no text");
        counts.Count(static_cast<RaceTrophyType>(race.front() - '0'));
    }
    return counts;
}

}  // namespace races
