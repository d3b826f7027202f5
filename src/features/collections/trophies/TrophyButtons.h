#pragma once

#include "features/collections/trophies/TrophiesScreenData.h"
#include "features/collections/trophies/TrophyAmountViews.h"
#include "ui/kit/buttons/BaseButton.h"

namespace ui {
class IScreensManager;
}

namespace trophies {

// Opens the trophies screen on one panel. The buttons of a profile derive from it and add their counts.
class TrophiesPanelButton : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_transitionScreenType", &TrophiesPanelButton::_transitionScreenType);
        f("_panel", &TrophiesPanelButton::_panel);
        f.Inject(&TrophiesPanelButton::_screensManager);
    }

    void OnClick() override;

protected:
    virtual TrophiesPanelType Panel() const { return _panel; }

private:
    ui::ActivityKey _transitionScreenType;  // which the bottom bar then marks
    TrophiesPanelType _panel = TrophiesPanelType::Daily;
    ui::IScreensManager* _screensManager = nullptr;
};

// This button is shown as soon as the daily puzzle is open, even without a medal.
class DailyTrophiesButton final : public TrophiesPanelButton {
public:
    static void Fields(auto& f) {
        TrophiesPanelButton::Fields(f);
        f("_medalsAmount", &DailyTrophiesButton::_medalsAmount);
    }
    void Setup(const IDailyMedalsAmountProvider& provider);

private:
    TrophiesPanelType Panel() const override { return TrophiesPanelType::Daily; }

    engine::Ref<DailyMedalsAmountView> _medalsAmount;
};

// This button is hidden until a cup of its competition is won.
class CompetitiveTrophiesButton final : public TrophiesPanelButton {
public:
    static void Fields(auto& f) {
        TrophiesPanelButton::Fields(f);
        f("_competitionType", &CompetitiveTrophiesButton::_competitionType);
        f("_trophiesAmount", &CompetitiveTrophiesButton::_trophiesAmount);
    }
    void Setup(const ICompetitionTrophiesAmountProvider& provider);

private:
    TrophiesPanelType Panel() const override { return ToPanelType(_competitionType); }

    events::CompetitionType _competitionType = events::CompetitionType::PaperRace;
    engine::Ref<CompetitionTrophiesAmountView> _trophiesAmount;
};

// This button is hidden until a postcard is won.
class PostcardsTrophiesButton final : public TrophiesPanelButton {
public:
    static void Fields(auto& f) {
        TrophiesPanelButton::Fields(f);
        f("_amountView", &PostcardsTrophiesButton::_amountView);
    }
    void Setup(const IPostcardsAmountProvider& provider);

private:
    TrophiesPanelType Panel() const override { return TrophiesPanelType::Postcards; }

    engine::Ref<PostcardsAmountView> _amountView;
};

}  // namespace trophies
