/*
 * Connects the trophies of staged races to the shared trophy screens. The tab is a template over
 * the race: its type selects the injected provider and, through EventName, the look. The tab hands
 * over a list of trophies and fills one view for each trophy it is given, while the button needs
 * only the counts from its provider.
 */
#pragma once

#include "features/collections/trophies/TrophiesTab.h"
#include "features/collections/trophies/TrophyButtons.h"
#include "features/events/races/record/StagedRaceTrophies.h"
#include "features/events/races/screens/StagedRaceViewSettings.h"

namespace engine {
class Image;
}

namespace races {

// One trophy with its day, on the trophies screen.
class StagedRaceTrophyView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_image", &StagedRaceTrophyView::_image);
        f("_date", &StagedRaceTrophyView::_date);
    }

    void Init(std::shared_ptr<const engine::Sprite> picture, engine::DateTime date);

private:
    engine::Ref<engine::Image> _image;
    engine::Ref<trophies::TrophyDateView> _date;
};

// Lists the trophies of one race.
template <class Race>
class StagedRaceTrophiesTab final : public trophies::TrophiesTabBase<StagedRaceTrophy, StagedRaceTrophyView> {
public:
    static void Fields(auto& f) {
        TrophiesTab::Fields(f);
        f.Inject(&StagedRaceTrophiesTab::ConstructRace);
    }
    // Must run before the tab lists anything, as both pointers are null until then.
    void ConstructRace(OfRace<StagedRaceTrophyProvider, Race>& provider,
                       const StagedRacesViewSettings& viewSettings) {
        _provider = &provider;
        // Keeps the address of an entry inside the settings, so the settings must outlive the tab.
        _look = &viewSettings.GetRaceConfig(Race::EventName);
    }

private:
    std::vector<StagedRaceTrophy> GetTrophies() const override { return _provider->GetTypedTrophies(); }
    void SetupTrophy(StagedRaceTrophyView& view, const StagedRaceTrophy& trophy,
                     engine::DateTime date) override {
        // The picture depends on both race and trophy type, so the same view class serves every
        // race.
        view.Init(_look->GetTrophy(trophy.TrophyType()), date);
    }

    // Neither pointer owns its object.
    const StagedRaceTrophyProvider* _provider = nullptr;
    const StagedRaceViewSettings* _look = nullptr;
};

// Counts the trophies of one race on a profile. It is hidden while there are none.
class StagedRaceTrophiesButton final : public trophies::TrophiesPanelButton {
public:
    static void Fields(auto& f) {
        TrophiesPanelButton::Fields(f);
        f("_trophiesAmount", &StagedRaceTrophiesButton::_trophiesAmount);
    }

    void Setup(const IStagedRaceTrophyAmountProvider& provider);

private:
    engine::Ref<trophies::CompetitionTrophiesAmountView> _trophiesAmount;
};

}  // namespace races
