/*
 * Fits battle trophies into the shared trophy screens. The tab supplies the list and hands each
 * trophy with its date to a card, and the button names the panel it belongs to and shows the
 * totals. The base classes reach the battle code through the private overrides.
 */
#pragma once

#include <vector>

#include "features/battle/trophies/BattleTrophyProvider.h"
#include "features/collections/trophies/TrophiesTab.h"
#include "features/collections/trophies/TrophyButtons.h"

namespace trophies {
class TrophyDateView;
}

namespace battle {

class BattleTrophyView;
class IBattleTrophyAmountProvider;

// The trophy of one week on the trophies screen.
class BattleTrophyCardView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_trophy", &BattleTrophyCardView::_trophy);
        f("_date", &BattleTrophyCardView::_date);
    }

    void Setup(const BattleTrophy& trophy, engine::DateTime date);

private:
    engine::Ref<BattleTrophyView> _trophy;
    engine::Ref<trophies::TrophyDateView> _date;
};

// Connects the trophies of BattleTrophyProvider with their cards.
class BattleEventTrophiesTab final : public trophies::TrophiesTabBase<BattleTrophy, BattleTrophyCardView> {
public:
    static void Fields(auto& f) {
        TrophiesTab::Fields(f);
        f.Inject(&BattleEventTrophiesTab::_provider);
    }

private:
    // Builds a new list at each call. Weeks that earned nothing are left out by the provider, so
    // they get no card.
    std::vector<BattleTrophy> GetTrophies() const override { return _provider->GetTypedTrophies(); }
    void SetupTrophy(BattleTrophyCardView& view, const BattleTrophy& trophy, engine::DateTime date) override {
        view.Setup(trophy, date);
    }

    // Filled by the injection in Fields. GetTrophies uses it without a test, so it must not run
    // earlier.
    BattleTrophyProvider* _provider = nullptr;
};

// Counts the battle trophies on a profile, and is hidden until there is one: battle/trophies/Button.
class BattleTrophiesButton final : public trophies::TrophiesPanelButton {
public:
    static void Fields(auto& f) {
        TrophiesPanelButton::Fields(f);
        f("_trophiesAmount", &BattleTrophiesButton::_trophiesAmount);
    }

    void Setup(const IBattleTrophyAmountProvider& provider);

private:
    // Ties the button to the battle panel; the base learns it through this override.
    trophies::TrophiesPanelType Panel() const override { return trophies::TrophiesPanelType::Battle; }

    engine::Ref<trophies::CompetitionTrophiesAmountView> _trophiesAmount;
};

}  // namespace battle
