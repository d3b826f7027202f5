/*
 * Builds one track for each competitor and places the markers where their movement is to begin.
 * SetCompetition loads the cache, settles the scale and the finished state, and only then creates
 * tracks and places markers, which depend on all of these. Tracks are kept and refilled between
 * calls. Their events are passed on or answered with sounds, and a changed profile refreshes the
 * player's own track.
 */
#include "features/events/competitions/screen/CompetitionView.h"

#include "core/audio/IAudioManager.h"
#include "engine/ui/Layout.h"
#include "features/events/competitions/CompetitionsSettings.h"
#include "features/events/competitions/CompetitiveStorage.h"
#include "social/profile/IProfile.h"

namespace events {

void CompetitionView::Construct(social::IProfile& profile,
                                data::IConfigProvider<CompetitionsSettings>& settings,
                                core::IAudioManager& audioManager, engine::Container& instantiator,
                                data::IDatabase& database) {
    _profile = &profile;
    _settings = &settings;
    _audioManager = &audioManager;
    _instantiator = &instantiator;
    _storage = &database.Get<CompetitiveStorage>();
    // The cache works on the stored text itself and must exist before SetCompetition, which loads
    // it.
    _cache.emplace(_storage->PointsCache);
    profile.Changed.Subscribe(this, &CompetitionView::OnProfileChanged);
}

void CompetitionView::SetCompetition(std::shared_ptr<ICompetition> competition) {
    _competition = std::move(competition);
    _tracksParent->SetActive(_competition != nullptr);
    if (!_competition) return;

    _cache->Load();
    // The scale grows with the leader: with a setting of 100 and competitors at 80 and 130 it
    // becomes 130, so nobody has more points than the maximum.
    _maxPoints = _settings->Get().ZoneMaxPoints;
    for (const auto& competitor : _competition->Competitors())
        _maxPoints = std::max(_maxPoints, competitor->EarnedPoints());
    // Finished means completed with the final animation already shown. In any other case the flag
    // is reset, so that the end still to come counts as unseen.
    _isFinished = _competition->IsCompleted() && _storage->IsFinalAnimationShown;
    if (!_isFinished) _storage->IsFinalAnimationShown.SetValue(false);

    CreateTracks();
    PlaceMarkers();
    _animator->Initialize(Scene());
}

void CompetitionView::CreateTracks() {
    const std::size_t count = _competition->Competitors().size();
    // Going from 5 competitors to 3 destroys the last two tracks, each node before its entry is
    // dropped. Going from 3 to 5 adds two. Only new tracks are subscribed to, so a kept one does
    // not raise its events twice.
    for (; _tracks.size() > count; _tracks.pop_back()) _tracks.back()->GetNode().Destroy();
    while (_tracks.size() < count) {
        TrackView& track = _trackTemplate.Create(*_instantiator, _tracksParent.Get());
        track.MedalClicked.Subscribe(this, [this](Medal& medal) { MedalClicked.RaiseAll(medal); });
        track.StartedMovement.Subscribe(this, &CompetitionView::OnStartedMovement);
        _tracks.emplace_back(&track);
    }
    // The markers are placed by the lengths of their lanes.
    engine::Layout::Rebuild(*_tracksParent);
}

void CompetitionView::PlaceMarkers() {
    // Tracks and competitors are matched by index, which relies on CreateTracks having made their
    // numbers equal.
    for (std::size_t i = 0; i < _tracks.size(); ++i) {
        const auto& competitor = _competition->Competitors()[i];
        const std::string id = competitor->ID();
        const bool isPlayer = id == _profile->ID();
        const int place = _competition->GetPlaceFor(id);
        // The boats of the others never move before the end.
        const bool isThereAlready = !isPlayer && _competition->Type() == CompetitionType::PaperRace;
        _tracks[i]->SetCompetitor(competitor, isPlayer);
        _tracks[i]->SetPlace(place);
        // A player last seen at 40 who now has 70 starts from 40. In a paper race a rival with 90
        // stands at 90 from the beginning; in other types he starts from his cached points, too.
        _tracks[i]->SetPoints(isThereAlready ? competitor->EarnedPoints() : _cache->GetPoints(id), _maxPoints,
                              _isFinished, place);
    }
}

void CompetitionView::OnStartedMovement(TrackView& track) {
    // A finished competition stays silent. While one is still running, the player's own marker
    // adds a second sound to the common one.
    if (_isFinished || !_competition) return;
    _audioManager->PlaySound(_moveSound);
    if (track.IsPlayer() && !_competition->IsCompleted())
        _audioManager->PlaySound(core::SoundType::SfxCompetitionPlayerMove);
}

void CompetitionView::OnProfileChanged() {
    // The profile can change before there is a competition; the list is empty then and nothing
    // happens.
    for (const auto& track : _tracks) {
        if (track->IsPlayer()) track->UpdateCompetitorView();
    }
}

}  // namespace events
