/*
 * Puts a section on the Events tab of the debug screen and gives its buttons direct reach into the
 * competitions' storage, history and trophies.
 */
#pragma once

#include "features/events/competitions/CompetitiveStorage.h"
#include "ui/cheats/CheatsBuilder.h"

namespace events {

class CompetitionTrophyProvider;
class CompetitionsHistory;

// The section of the debug screen: switches for the bots, and buttons that grant cups.
class CompetitiveCheatsBuilder final : public cheats::CheatsBuilder {
public:
    // First has the value 0, while places elsewhere count from 1, so a cast alone does not give
    // the place number.
    enum class RacePlace { First, Second, Third };

    // All three are kept as references, so they must outlive this builder.
    CompetitiveCheatsBuilder(data::IDatabase& database, CompetitionsHistory& history,
                             CompetitionTrophyProvider& trophies)
        : _storage(database.Get<CompetitiveStorage>()), _history(history), _trophies(trophies) {}

    int Order() const override { return 5; }
    std::string Tab() const override { return cheats::CheatTabsConstants::Events; }
    void Build(cheats::ICheatsGroupBuilder& builder) override;

private:
    void AddCupRow(cheats::ICheatsGroupBuilder& builder, const char* label, CompetitionType type);
    void ConfirmCompetition(CompetitionType type, RacePlace place);

    CompetitiveStorage& _storage;
    CompetitionsHistory& _history;
    CompetitionTrophyProvider& _trophies;
};

}  // namespace events
