#pragma once

#include "engine/scene/Component.h"
#include "features/collections/trophies/TrophyAmountProviders.h"
#include "ui/localization/LocalizedString.h"

namespace engine {
class Label;
}

namespace trophies {

// Shows the medals won and the months that were played: "9/14".
class DailyMedalsAmountView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &DailyMedalsAmountView::_text);
    }
    void Setup(const IDailyMedalsAmountProvider& provider);

private:
    engine::Ref<engine::Label> _text;
};

// Shows how often one place was reached, and hides while that count is 0.
class CompetitionTrophyView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_amount", &CompetitionTrophyView::_amount);
    }
    void SetAmount(int amount);

private:
    engine::Ref<engine::Label> _amount;
};

// Shows the numbers of gold, silver and bronze cups.
class CompetitionTrophiesAmountView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_competitionType", &CompetitionTrophiesAmountView::_competitionType);
        f("_firstPlace", &CompetitionTrophiesAmountView::_firstPlace);
        f("_secondPlace", &CompetitionTrophiesAmountView::_secondPlace);
        f("_thirdPlace", &CompetitionTrophiesAmountView::_thirdPlace);
    }
    void Setup(const ICompetitionTrophiesAmountProvider& provider);
    // Battles and staged races, which have cups of their own, use this.
    void SetAmounts(int first, int second, int third);

private:
    events::CompetitionType _competitionType = events::CompetitionType::PaperRace;
    engine::Ref<CompetitionTrophyView> _firstPlace;
    engine::Ref<CompetitionTrophyView> _secondPlace;
    engine::Ref<CompetitionTrophyView> _thirdPlace;
};

class PostcardsAmountView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &PostcardsAmountView::_text);
        f("_format", &PostcardsAmountView::_format);
    }
    void Setup(const IPostcardsAmountProvider& provider);

private:
    engine::Ref<engine::Label> _text;
    ui::LocalizedString _format;
};

}  // namespace trophies
