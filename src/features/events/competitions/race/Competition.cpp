/*
 * Works out places and completion from competitors that keep their own scores. Places are counted
 * anew at each question, so there is no order to refresh when points change. End settles the
 * competitors and closes the race even before its time is up.
 */
#include "features/events/competitions/race/Competition.h"

#include "core/time/Timers.h"

namespace events {

Competition::Competition(Setup setup) : _setup(std::move(setup)), _endTime(_setup.Timer->EndTime()) {}

bool Competition::IsCompleted() const {
    return _isOver || core::TimeProvider::Now() >= _endTime;
}

int Competition::GetPlaceFor(const ICompetitor* competitor) const {
    if (!competitor) return 0;
    const auto rank = [](const ICompetitor& one) {
        return std::pair(-one.EarnedPoints(), one.LastUpdateTimestamp());
    };
    int place = 1;
    bool isListedEarlier = true;
    for (const auto& other : Competitors()) {
        if (other.get() == competitor) isListedEarlier = false;
        // More points rank first, then the earlier update, then the order in the list, so no two
        // share a place. Scores of 30, 50 and 30 with equal timestamps give places 2, 1 and 3.
        if (rank(*other) < rank(*competitor) || (rank(*other) == rank(*competitor) && isListedEarlier))
            ++place;
    }
    return place;
}

int Competition::GetEarnedPointsFor(std::string_view id) const {
    const ICompetitor* competitor = GetCompetitorByID(id);
    return competitor ? competitor->EarnedPoints() : 0;
}

ICompetitor* Competition::GetCompetitorByID(std::string_view id) const {
    for (const auto& competitor : Competitors()) {
        if (competitor->ID() == id) return competitor.get();
    }
    return nullptr;
}

ICompetitor* Competition::GetCompetitorByPlace(int place) const {
    for (const auto& competitor : Competitors()) {
        if (GetPlaceFor(competitor.get()) == place) return competitor.get();
    }
    return nullptr;
}

void Competition::End() {
    _isOver = true;
    for (const auto& competitor : Competitors()) competitor->EndCompetition();
}

}  // namespace events
