#pragma once

#include <array>
#include <string>

namespace events {

// The kinds of competitions against other players. Both the numbers and the names are stored.
enum class CompetitionType { None = -1, PaperRace, SpaceRace };

inline constexpr std::array CompetitionTypes{CompetitionType::PaperRace, CompetitionType::SpaceRace};

// Returns the name used in reports, which is also the name of the competition's event.
inline std::string ToAnalyticsName(CompetitionType type) {
    return type == CompetitionType::SpaceRace ? "space_race" : "race";
}

// A stored number that stands for no member counts as a paper race.
inline CompetitionType GetCorrectCompetitionType(int number) {
    const auto type = static_cast<CompetitionType>(number);
    return type == CompetitionType::None || type == CompetitionType::SpaceRace ? type
                                                                               : CompetitionType::PaperRace;
}

}  // namespace events
