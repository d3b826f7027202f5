/*
 * Gathers the tracks, the competition, the results seen last and the scale of points into one
 * scene, and hands it to the animator that moves the markers. A competition has to be set before
 * the animation is asked for, because building the scene dereferences both the competition and the
 * cache. The services arrive by injection and are held as plain pointers, which own nothing.
 */
#pragma once

#include <optional>

#include "core/audio/SoundType.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/scene/Template.h"
#include "features/events/competitions/screen/CompetitionCache.h"
#include "features/events/competitions/screen/TrackView.h"
#include "features/events/competitions/screen/TracksAnimators.h"

namespace social {
class IProfile;
}

namespace events {

class CompetitionsSettings;

// The tracks of all competitors.
class CompetitionView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_trackTemplate", &CompetitionView::_trackTemplate);
        f("_tracksParent", &CompetitionView::_tracksParent);
        f("_animator", &CompetitionView::_animator);
        f("_moveSound", &CompetitionView::_moveSound);
        f.Inject(&CompetitionView::Construct);
    }
    void Construct(social::IProfile& profile, data::IConfigProvider<CompetitionsSettings>& settings,
                   core::IAudioManager& audioManager, engine::Container& instantiator,
                   data::IDatabase& database);

    engine::Event<Medal&> MedalClicked;

    // The markers stand where the player saw them last. Without a competition the tracks hide.
    void SetCompetition(std::shared_ptr<ICompetition> competition);
    // The Duration in the result counts from this call, so it includes the delays before the
    // markers start.
    TracksTiming AnimateCompetition() { return _animator->AnimateCompetition(Scene()); }

private:
    TracksScene Scene() { return {_tracks, *_competition, *_cache, _maxPoints}; }
    void CreateTracks();
    void PlaceMarkers();
    void OnStartedMovement(TrackView& track);
    void OnProfileChanged();

    engine::TemplateOf<TrackView> _trackTemplate;
    engine::Ref<engine::Node> _tracksParent;
    engine::Ref<CompetitionTracksViewAnimator> _animator;
    core::SoundType _moveSound = core::SoundType::Ignore;

    social::IProfile* _profile = nullptr;
    data::IConfigProvider<CompetitionsSettings>* _settings = nullptr;
    core::IAudioManager* _audioManager = nullptr;
    engine::Container* _instantiator = nullptr;
    CompetitiveStorage* _storage = nullptr;

    // Scene() dereferences this without a check, so it must hold a value whenever _competition is
    // set and an animation is asked for.
    std::optional<CompetitionCache> _cache;
    std::shared_ptr<ICompetition> _competition;
    std::vector<engine::Ref<TrackView>> _tracks;
    // The points that stand for the far end of a lane. With 0 the markers stay at the start,
    // whatever their points.
    int _maxPoints = 0;
    bool _isFinished = false;  // the final flight was seen before
};

}  // namespace events
