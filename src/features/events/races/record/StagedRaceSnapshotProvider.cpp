#include "features/events/races/record/StagedRaceSnapshotProvider.h"

#include <cctype>

#include "data/snapshot/Snapshot.h"
#include "engine/base/Numbers.h"

namespace races {

namespace {

constexpr const char* Section = "Progression";
constexpr std::string_view DayPattern = "dd_MM_yyyy";

// Turns "climb_race" into "ClimbRace".
std::string Prettify(std::string_view eventName) {
    std::string pretty;
    bool beginsWord = true;
    for (const char letter : eventName) {
        const bool isGap = letter == ' ' || letter == '_';
        if (!isGap)
            pretty +=
                beginsWord ? static_cast<char>(std::toupper(static_cast<unsigned char>(letter))) : letter;
        beginsWord = isGap;
    }
    return pretty;
}

const data::SnapshotList* FindRaces(const data::Snapshot& snapshot, std::string_view eventName) {
    return snapshot.TryReadNested<data::SnapshotList>(Section, Prettify(eventName));
}

std::string_view TextOfRace(const data::SnapshotValue& race) {
    const auto* text = race.As<std::string>();
    if (!text || text->empty()) throw std::invalid_argument("a finished race in the cloud save is no text");
    return *text;
}

StagedRaceEventSave ParseRace(std::string_view text) {
    const std::size_t gap = text.find('_');
    if (gap != std::string_view::npos) {
        const auto trophy = engine::ParseInt(text.substr(0, gap));
        const auto day = engine::DateTime::FromText(text.substr(gap + 1, DayPattern.size()), DayPattern);
        if (trophy && day) return {*day, *day, static_cast<RaceTrophyType>(*trophy)};
    }
    throw std::invalid_argument("\"" + std::string(text) + "\" in the cloud save is no finished race");
}

}  // namespace

void StagedRaceTrophiesSnapshot::Count(RaceTrophyType trophy) {
    if (trophy == RaceTrophyType::Gold) ++GoldenTrophiesCount;
    if (trophy == RaceTrophyType::Silver) ++SilverTrophiesCount;
    if (trophy == RaceTrophyType::Bronze) ++BronzeTrophiesCount;
}

void StagedRaceSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    data::SnapshotList finished;
    for (const StagedRaceEventSave& save : _history.GetSaves()) {
        finished.emplace_back(std::to_string(std::to_underlying(save.Trophy())) + "_" +
                              save.StartDay().ToText(DayPattern));
    }
    if (!finished.empty()) snapshot.WriteNested(Section, Prettify(_eventName), std::move(finished));
}

void StagedRaceSnapshotProvider::Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions*) {
    if (auto saves = Convert(snapshot).History) _history.SetSaves(std::move(*saves));
}

StagedRaceHistorySnapshot StagedRaceSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    const data::SnapshotList* finished = FindRaces(snapshot, _eventName);
    if (!finished) return {};
    std::vector<StagedRaceEventSave> saves;
    for (const data::SnapshotValue& race : *finished) {
        const StagedRaceEventSave save = ParseRace(TextOfRace(race));
        if (save.StartDay() != engine::DateTime()) saves.push_back(save);
    }
    return {std::move(saves)};
}

StagedRaceTrophiesSnapshot StagedRaceTrophiesConverter::Convert(const data::Snapshot& snapshot) const {
    StagedRaceTrophiesSnapshot counts;
    if (const data::SnapshotList* finished = FindRaces(snapshot, _eventName)) {
        for (const auto& race : *finished)
            counts.Count(static_cast<RaceTrophyType>(TextOfRace(race).front() - '0'));
    }
    return counts;
}

}  // namespace races
