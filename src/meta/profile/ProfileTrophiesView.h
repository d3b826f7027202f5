/*
 * Declares the trophy section and the bundle of count providers that feeds it. The bundle hides
 * whose trophies are counted: the own profile fills it with the player's records, a visited one
 * with providers read from a snapshot, and the view treats both alike. `Init` decides what is
 * visible, and `SetButtonsActivity` whether the buttons react.
 */
#pragma once

#include "engine/scene/Node.h"

namespace battle {
class BattleTrophiesButton;
class IBattleTrophyAmountProvider;
}  // namespace battle
namespace races {
class IStagedRaceTrophyAmountProvider;
class StagedRaceTrophiesButton;
}  // namespace races
namespace trophies {
class CompetitiveTrophiesButton;
class ICompetitionTrophiesAmountProvider;
class PostcardsTrophiesButton;
class IPostcardsAmountProvider;
class DailyTrophiesButton;
class IDailyMedalsAmountProvider;
}  // namespace trophies

namespace meta {

// Where the counts of one player's trophies come from.
struct ProfileTrophyAmounts {
    // The struct is filled by position, and the two race fields below have the same type, so
    // swapping them would still compile.
    const trophies::IDailyMedalsAmountProvider& Daily;
    const races::IStagedRaceTrophyAmountProvider& ClimbRace;
    const races::IStagedRaceTrophyAmountProvider& DiveRace;
    const trophies::IPostcardsAmountProvider& Postcards;
    const battle::IBattleTrophyAmountProvider& Battle;
    // Serves both the paper race and the space race, which are told apart by the type passed to
    // its methods.
    const trophies::ICompetitionTrophiesAmountProvider& Competitions;

    bool HasTrophies() const;
};

// A button for each kind of trophy that a player has. Its layout makes it as high as they need.
class ProfileTrophiesView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_buttons", &ProfileTrophiesView::_buttons);
        f("_emptyView", &ProfileTrophiesView::_emptyView);
        f("_daily", &ProfileTrophiesView::_daily);
        f("_climbRace", &ProfileTrophiesView::_climbRace);
        f("_diveRace", &ProfileTrophiesView::_diveRace);
        f("_postcards", &ProfileTrophiesView::_postcards);
        f("_battle", &ProfileTrophiesView::_battle);
        f("_paperRace", &ProfileTrophiesView::_paperRace);
        f("_spaceRace", &ProfileTrophiesView::_spaceRace);
    }

    // The struct may be a temporary, since the buttons get the providers and not the struct. Call
    // it again to choose anew between the buttons and the empty view.
    void Init(const ProfileTrophyAmounts& amounts);
    // Works on the buttons found below `_buttons` at the time of the call, so one added later is
    // not covered.
    void SetButtonsActivity(bool isActive);

private:
    // After `Init` exactly one of this node and `_emptyView` is active.
    engine::Ref<engine::Node> _buttons;
    engine::Ref<engine::Node> _emptyView;
    engine::Ref<trophies::DailyTrophiesButton> _daily;
    engine::Ref<races::StagedRaceTrophiesButton> _climbRace;
    engine::Ref<races::StagedRaceTrophiesButton> _diveRace;
    engine::Ref<trophies::PostcardsTrophiesButton> _postcards;
    engine::Ref<battle::BattleTrophiesButton> _battle;
    engine::Ref<trophies::CompetitiveTrophiesButton> _paperRace;
    engine::Ref<trophies::CompetitiveTrophiesButton> _spaceRace;
};

}  // namespace meta
