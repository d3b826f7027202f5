/*
 * Holds what a race consists of and answers questions about its standing, while the competitors
 * themselves know their points. They live in the setup, and the lookups by id and by place run
 * over that list. Start and End set two flags that nothing here resets, so a race runs through its
 * states once.
 */
#pragma once

#include "features/events/competitions/CompetitionsSettings.h"
#include "features/events/competitions/ICompetition.h"

namespace events {

// Ranks its competitors by their points, wherever these come from.
class Competition : public ICompetition {
public:
    struct Setup {
        engine::DateTime StartTime;
        std::shared_ptr<core::ITimer> Timer;  // counts down to the end
        CompetitorList Competitors;
        CompetitionSettings Settings;
    };

    explicit Competition(Setup setup);

    engine::DateTime StartTime() const override { return _setup.StartTime; }
    engine::DateTime EndTime() const override { return _endTime; }
    bool IsStarted() const override { return _isStarted; }
    bool IsCompleted() const override;
    std::shared_ptr<core::ITimer> Timer() const override { return _setup.Timer; }
    const CompetitorList& Competitors() const override { return _setup.Competitors; }
    const CompetitionSettings& Settings() const override { return _setup.Settings; }
    CompetitionType Type() const override { return _setup.Settings.Id; }

    // An unknown id becomes a null competitor and so gets place 0.
    int GetPlaceFor(std::string_view id) const override { return GetPlaceFor(GetCompetitorByID(id)); }
    int GetPlaceFor(const ICompetitor* competitor) const;
    int GetEarnedPointsFor(std::string_view id) const override;
    ICompetitor* GetCompetitorByID(std::string_view id) const override;
    ICompetitor* GetCompetitorByPlace(int place) const override;

    void Start() override { _isStarted = true; }
    void End() override;

private:
    Setup _setup;
    // Members are initialised in this order, so it must stay below the setup whose timer it reads.
    engine::DateTime _endTime;  // the next competition may take the timer over
    bool _isStarted = false;
    bool _isOver = false;
};

}  // namespace events
