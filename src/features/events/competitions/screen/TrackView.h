#pragma once

#include "features/events/competitions/ICompetition.h"
#include "features/events/competitions/screen/CompetitorView.h"

namespace social {
class AvatarViewWithBorder;
class ProfileConfig;
}  // namespace social
namespace ui {
class IDialogsManager;
class StyleSwitch;
}  // namespace ui

namespace events {

// The lane of one competitor, with his face, name, medal and marker.
class TrackView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_avatar", &TrackView::_avatar);
        f("_frame", &TrackView::_frame);
        f("_name", &TrackView::_name);
        f("_booster", &TrackView::_booster);
        f("_competitorView", &TrackView::_competitorView);
        f("_finalPoints", &TrackView::_finalPoints);
        f("_medal", &TrackView::_medal);
        f("_animatedArea", &TrackView::_animatedArea);
        f("_changeProfileButton", &TrackView::_changeProfileButton);
        f("_style", &TrackView::_style);
        f.Inject(&TrackView::Construct);
    }
    void Construct(const social::ProfileConfig& profileConfig, ui::IDialogsManager& dialogsManager);

    engine::Event<Medal&> MedalClicked;
    engine::Event<TrackView&> StartedMovement;

    bool IsPlayer() const { return _isPlayer; }
    const ICompetitor* Competitor() const { return _competitor.get(); }
    // This is what slides from one row to another when places change.
    engine::Node& AnimatedArea() const { return *_animatedArea; }

    void SetCompetitor(std::shared_ptr<const ICompetitor> competitor, bool isPlayer);
    void UpdateCompetitorView();
    void SetPlace(int place);
    // With `isCompleted` the marker is gone already, and the final points stand in its place.
    void SetPoints(int points, int maxPoints, bool isCompleted = false, int place = 0);
    // Returns the seconds until the movement ends, or 0 when nothing moves.
    double AnimatePoints(int from, int to, int max, bool isCompleted, double delay, int place);

private:
    engine::Ref<AvatarTrackView> _avatar;
    engine::Ref<social::AvatarViewWithBorder> _frame;
    engine::Ref<NameView> _name;
    engine::Ref<engine::Node> _booster;
    engine::Ref<CompetitorView> _competitorView;
    engine::Ref<FinalPointsView> _finalPoints;
    engine::Ref<Medal> _medal;
    engine::Ref<engine::Node> _animatedArea;
    engine::Ref<ui::BaseButton> _changeProfileButton;
    engine::Ref<ui::StyleSwitch> _style;  // style 1 is the player's

    const social::ProfileConfig* _profileConfig = nullptr;
    std::shared_ptr<const ICompetitor> _competitor;
    bool _isPlayer = false;
};

}  // namespace events
