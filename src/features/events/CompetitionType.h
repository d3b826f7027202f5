#pragma once

#include <string>

namespace events {

// The kinds of competitions against other players.
enum class CompetitionType { None = -1, PaperRace, SpaceRace };

inline std::string ToAnalyticsName(CompetitionType type) {
    return type == CompetitionType::SpaceRace ? "space_race" : "race";
}

}  // namespace events
