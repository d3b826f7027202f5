/*
 * Declares the slide about competitions together with the small type that holds its numbers.
 * `Init` receives the calculator, reduces it to one `Result` and sets the nodes from that.
 */
#pragma once

#include "features/collections/recap/screen/YearRecapSlideViews.h"

namespace trophies {
class CompetitionTrophyView;
}

namespace recap {

// Shows the cups won in the year's competitions, or a kind word if there were none.
class CompetitiveSlideView final : public YearRecapSlideView {
public:
    // Holds the totals of one snapshot or, after a subtraction, the places gained between two. It
    // is public because a local function in the source file returns it.
    struct Result {
        int FirstPlaces = 0;
        int SecondPlaces = 0;
        int ThirdPlaces = 0;

        Result operator-(const Result& other) const;
        // Only the first three places count here, and a negative difference counts as none.
        bool HasCompletedCompetitions() const {
            return FirstPlaces > 0 || SecondPlaces > 0 || ThirdPlaces > 0;
        }
    };

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_competitionView", &CompetitiveSlideView::_competitionView);
        f("_noCompetitionsView", &CompetitiveSlideView::_noCompetitionsView);
        f("_firstPlace", &CompetitiveSlideView::_firstPlace);
        f("_secondPlace", &CompetitiveSlideView::_secondPlace);
        f("_thirdPlace", &CompetitiveSlideView::_thirdPlace);
    }
    void Init(const YearRecapDataCalculator& calculator) override;

private:
    // `Init` uses all five references without a check, so the template must set each one.
    engine::Ref<engine::Node> _competitionView;
    engine::Ref<engine::Node> _noCompetitionsView;
    engine::Ref<trophies::CompetitionTrophyView> _firstPlace;
    engine::Ref<trophies::CompetitionTrophyView> _secondPlace;
    engine::Ref<trophies::CompetitionTrophyView> _thirdPlace;
};

}  // namespace recap
