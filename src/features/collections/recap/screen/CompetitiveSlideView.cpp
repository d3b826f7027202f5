/*
 * Finds the places won in competitions during the recap year by subtracting the totals of the
 * earlier snapshot from those of the later one. The difference decides which of two nodes is
 * visible and fills the three trophies.
 */
#include "features/collections/recap/screen/CompetitiveSlideView.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Node.h"
#include "features/collections/recap/years/YearRecapDataCalculator.h"
#include "features/collections/trophies/TrophyAmountViews.h"
#include "features/events/competitions/record/CompetitionSnapshots.h"

namespace recap {
namespace {

CompetitiveSlideView::Result PlacesIn(const data::ISnapshotAggregator& aggregator,
                                      const data::Snapshot& snapshot) {
    const auto places = aggregator.Convert<events::CompetitionsYearRecapSnapshot>(snapshot);
    return {places.TotalFirstPlaces(), places.TotalSecondPlaces(), places.TotalThirdPlaces()};
}

}  // namespace

CompetitiveSlideView::Result CompetitiveSlideView::Result::operator-(const Result& other) const {
    // One operand is widened to 64 bits so that the subtraction itself cannot overflow; `ToInt`
    // brings the result back to an int.
    const auto minus = [&](int Result::* count) {
        return engine::ToInt(std::int64_t{this->*count} - other.*count);
    };
    return {minus(&Result::FirstPlaces), minus(&Result::SecondPlaces), minus(&Result::ThirdPlaces)};
}

void CompetitiveSlideView::Init(const YearRecapDataCalculator& calculator) {
    const auto [previous, current] = calculator.GetDelta(PlacesIn);
    // The earlier snapshot comes first in the pair. Totals of 3 and then 5 first places give 2 for
    // the year.
    const Result result = current - previous;
    _noCompetitionsView->SetActive(!result.HasCompletedCompetitions());
    _competitionView->SetActive(result.HasCompletedCompetitions());
    _firstPlace->SetAmount(result.FirstPlaces);
    _secondPlace->SetAmount(result.SecondPlaces);
    _thirdPlace->SetAmount(result.ThirdPlaces);
}

}  // namespace recap
