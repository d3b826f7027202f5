#pragma once

#include <map>
#include <vector>

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/base/DateTime.h"
#include "engine/base/OrderedMap.h"
#include "features/events/CompetitionType.h"
#include "features/events/rewards/RewardsBundle.h"
#include "model/ComplexityType.h"

namespace events {

// When one type of competition runs and what it pays.
struct CompetitionSettings {
    CompetitionType Id = CompetitionType::PaperRace;
    bool Enabled = false;
    engine::DayOfWeek StartDay = engine::DayOfWeek::Saturday;
    RewardsBundle FirstPlaceReward;
    RewardsBundle SecondPlaceReward;
    RewardsBundle ThirdPlaceReward;
};

class CompetitionsSettings final : public data::BaseDataRemoteConfig {
public:
    // No competition lasts longer, since each bot has a plan for each of its days.
    static constexpr int MostHours = 366 * 24;

    // Throws when a type is unknown or missing.
    void Parse(std::string_view json) override;

    const CompetitionSettings& PaperRace() const { return CompetitionsMap.at(CompetitionType::PaperRace); }
    const CompetitionSettings& SpaceRace() const { return CompetitionsMap.at(CompetitionType::SpaceRace); }

    bool Enabled = false;
    bool StartWhenOpened = false;  // the player only takes part once he has looked at the screen
    int Duration = 48;             // hours
    int ZoneMaxPoints = 400;       // so many points fill a track, unless a competitor has more
    engine::OrderedMap<CompetitionType, CompetitionSettings> CompetitionsMap;
};

// The names are part of the bots' stored ids.
enum class BotDifficulty { Sleeper, Chaser, Leader };

struct BotSettings {
    // Such a bot's final points lie between these two, times the difficulty of the events.
    std::int64_t MinFinishPoints = 0;
    std::int64_t MaxFinishPoints = 0;
    float BoosterProbability = 0;  // percent
    std::vector<model::ComplexityType> PlayableDifficulties;
};

// The hours of a day in which bots play. The finish itself is no part of them.
struct PlayingHours {
    int Start = 0;
    int Finish = 24;

    bool operator==(const PlayingHours&) const = default;
};

// How the bots behave.
class CompetitionDifficultySettings final : public data::BaseDataRemoteConfig {
public:
    // Throws when a bot is missing or plays an unknown difficulty.
    void Parse(std::string_view json) override;

    std::map<BotDifficulty, BotSettings> Bots;
    std::map<model::ComplexityType, int> Durations;  // the minutes that a level takes a bot
    bool ShiftsAccountForDuration = false;           // the first value of the stored switch
    std::vector<PlayingHours> TimeIntervals;         // ascending and without overlaps
};

}  // namespace events
