#pragma once

#include "features/events/CompetitionType.h"

// How many trophies of a kind the player has, or another player whose profile he visits.
namespace trophies {

struct MedalsAmount {
    int Won = 0;
    int Months = 0;  // the months in which a medal could be won
};

class IDailyMedalsAmountProvider {
public:
    virtual ~IDailyMedalsAmountProvider() = default;
    virtual MedalsAmount GetMedalsAmount() const = 0;
    virtual bool IsUnlocked() const = 0;
};

class ICompetitionTrophiesAmountProvider {
public:
    virtual ~ICompetitionTrophiesAmountProvider() = default;
    virtual int FirstPlaceAmount(events::CompetitionType type) const = 0;
    virtual int SecondPlaceAmount(events::CompetitionType type) const = 0;
    virtual int ThirdPlaceAmount(events::CompetitionType type) const = 0;
    virtual bool HasTrophies(events::CompetitionType type) const = 0;
};

class IPostcardsAmountProvider {
public:
    virtual ~IPostcardsAmountProvider() = default;
    virtual int TrophiesCount() const = 0;
    bool HasTrophies() const { return TrophiesCount() > 0; }
};

}  // namespace trophies
