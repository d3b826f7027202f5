/*
 * Turns saved competitions into cups. The player's saves come from the history and another
 * player's from a snapshot, and both go through TrophiesOf, so the same CupsConfig decides which
 * places earn a cup. Granting a cup raises TrophyGranted, on which the achievement handler of that
 * type counts its first places anew.
 */
#include "features/events/competitions/record/CompetitionTrophies.h"

#include "features/events/CupsConfig.h"
#include "features/events/competitions/record/CompetitionSnapshots.h"
#include "features/events/competitions/record/CompetitionStatistics.h"

namespace events {

namespace {

std::vector<CompetitionTrophyData> TrophiesOf(const std::vector<CompetitionSave>& saves,
                                              const CupsConfig& cups) {
    std::vector<CompetitionTrophyData> trophies;
    for (const CompetitionSave& save : saves) {
        // A place for which the config has no cup is skipped, so the list can be shorter than the
        // history.
        if (cups.GetCup(save.Type(), save.Place()))
            trophies.emplace_back(save.Type(), save.Place(), save.StartDate());
    }
    return trophies;
}

}  // namespace

std::vector<CompetitionTrophyData> CompetitionTrophyProvider::GetTypedTrophies() const {
    return TrophiesOf(_history.GetSaves(), _cups);
}

// Adds up the stored counts of the first three places and does not build the list. The list rests
// on the history and the config, so a change to those places must be made in both.
int CompetitionTrophyProvider::GetTrophiesCount() const {
    return _statistics.TotalTrophiesCount();
}

// Listeners of TrophyGranted read the statistics at once, so EndCompetition has to run before
// this.
void CompetitionTrophyProvider::GrantTrophy(CompetitionType type) {
    GrantTrophy();
    TrophyGranted.RaiseAll(type);
}

trophies::TrophyList SnapshotCompetitionTrophiesProvider::GetTrophies(const data::Snapshot& snapshot) const {
    trophies::TrophyList list;
    // TrophiesOf copies what it needs out of the saves, so the loop does not depend on the
    // converted snapshot, which is gone by then.
    for (const auto& trophy :
         TrophiesOf(_converter.Convert<CompetitionsTrophiesSnapshot>(snapshot).GetAllSaves(), _cups)) {
        list.push_back(std::make_shared<CompetitionTrophyData>(trophy));
    }
    return list;
}

CompetitiveAchievementHandler::CompetitiveAchievementHandler(CompetitionType type,
                                                             ICompetitionStatistics& statistics,
                                                             CompetitionTrophyProvider& trophies,
                                                             const core::ITimeProvider& timeProvider)
    : CountingAchievementHandler(
          {.Id = type == CompetitionType::SpaceRace ? SpaceRaceID : PaperRaceID, .Stages = {1, 3, 5, 7, 10}},
          timeProvider),
      _type(type),
      _statistics(statistics),
      _trophies(trophies) {}

// Reads the whole count each time and adds nothing up, so a repeated recount does no harm.
std::int64_t CompetitiveAchievementHandler::Count() const {
    return _statistics.FirstPlacesFor(_type);
}

void CompetitiveAchievementHandler::Listen(engine::Owner* listener) {
    _trophies.TrophyGranted.Subscribe(listener, [this](CompetitionType type) {
        // The event is shared by both types, so the handler of the other type has to ignore it.
        if (type == _type) Recount();
    });
}

}  // namespace events
