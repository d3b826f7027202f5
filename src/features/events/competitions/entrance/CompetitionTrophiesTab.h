/*
 * Declares a trophies tab for one competition type and the view of a single cup. The base tab
 * works through two overrides: GetTrophies says what to list, and SetupTrophy fills a view from
 * one entry. The views find their sprites through the injected cups config, so trophy data needs
 * only a type and a place.
 */
#pragma once

#include "features/collections/trophies/TrophiesTab.h"
#include "features/events/competitions/record/CompetitionTrophies.h"

namespace engine {
class Image;
}

namespace events {

// One cup on the trophies screen.
class CompetitionTrophy final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_image", &CompetitionTrophy::_image);
        f("_date", &CompetitionTrophy::_date);
        f.Inject(&CompetitionTrophy::_cups);
    }

    // The view is hidden for a place without a cup.
    void SetPlace(CompetitionType type, int place);
    void SetDate(engine::DateTime date) { _date->SetDate(date); }

private:
    engine::Ref<engine::Image> _image;
    engine::Ref<trophies::TrophyDateView> _date;
    // Must be injected before SetPlace, which uses it without a check.
    const CupsConfig* _cups = nullptr;
};

// Lists the cups of one type of competition.
class CompetitionTrophiesTab final
    : public trophies::TrophiesTabBase<CompetitionTrophyData, CompetitionTrophy> {
public:
    static void Fields(auto& f) {
        TrophiesTab::Fields(f);
        f("_competitionType", &CompetitionTrophiesTab::_competitionType);
        f.Inject(&CompetitionTrophiesTab::_provider);
    }

private:
    std::vector<CompetitionTrophyData> GetTrophies() const override;
    void SetupTrophy(CompetitionTrophy& view, const CompetitionTrophyData& trophy,
                     engine::DateTime date) override;

    // Set for each tab through its field, so several tabs can share one provider; a tab that
    // leaves it out lists PaperRace.
    CompetitionType _competitionType = CompetitionType::PaperRace;
    CompetitionTrophyProvider* _provider = nullptr;
};

}  // namespace events
