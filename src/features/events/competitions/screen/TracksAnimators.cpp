/*
 * Plays what has changed since the player last looked: markers run from the cached points to the
 * current ones, and the cache then takes over the new state. Initialize arranges the rows and must
 * come before AnimateCompetition. The paper race also lets tracks slide to new rows once the
 * markers are done. It compares places in Initialize, because the animation overwrites the cached
 * ones. A stored flag keeps the final flight from playing twice.
 */
#include "features/events/competitions/screen/TracksAnimators.h"

#include <algorithm>

#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Layout.h"
#include "features/events/competitions/CompetitiveStorage.h"
#include "features/events/competitions/screen/CompetitionCache.h"
#include "features/events/competitions/screen/TrackView.h"

namespace events {

namespace {

constexpr double FirstMarkerDelay = 0.25;
constexpr double SecondsBetweenMarkers = 0.2;
constexpr double PlayerLineChange = 1;
constexpr double OthersLineChange = 0.8;

int PlaceOf(const TrackView& track, const ICompetition& competition) {
    return competition.GetPlaceFor(track.Competitor()->ID());
}

// Sorts a copy, so the scene keeps its order. Tracks that share a place stay in the order they
// had.
std::vector<engine::Ref<TrackView>> TracksByPlace(const TracksScene& scene) {
    std::vector<engine::Ref<TrackView>> tracks = scene.Tracks;
    std::ranges::stable_sort(tracks, {},
                             [&](const auto& track) { return PlaceOf(*track, scene.Competition); });
    return tracks;
}

}  // namespace

void CompetitionTracksViewAnimator::Construct(data::IDatabase& database) {
    _storage = &database.Get<CompetitiveStorage>();
}

void CompetitionTracksViewAnimator::Initialize(const TracksScene& scene) {
    for (const auto& track : scene.Tracks) {
        if (track->IsPlayer()) track->GetNode().SetSiblingIndex(_playerIndex);
    }
}

// Starts the markers one after another by place. If the first and third of three tracks run for 1
// second and the second has no change, they start at 0.25 and 0.45, and the Duration is 1.45.
TracksTiming CompetitionTracksViewAnimator::AnimateCompetition(const TracksScene& scene) {
    if (_storage->IsFinalAnimationShown) return {};
    const bool isCompleted = scene.Competition.IsCompleted();
    double end = 0;
    double delay = FirstMarkerDelay;
    for (const auto& track : TracksByPlace(scene)) {
        const std::string id = track->Competitor()->ID();
        const int points = track->Competitor()->EarnedPoints();
        const int place = PlaceOf(*track, scene.Competition);
        const double arrival = PlayPointsAnimation(*track, scene.Cache.GetPoints(id), points, scene.MaxPoints,
                                                   isCompleted, delay, place);
        // A track that returns 0 did not move and takes no turn, so there is no gap before the
        // next marker.
        if (arrival != 0) delay += SecondsBetweenMarkers;
        end = std::max(end, arrival);
        // The old points were read above, before this entry replaces them. The next visit starts
        // from the values saved here.
        scene.Cache.SaveEntry(id, points, place);
    }
    // This stays false while the competition runs, so later changes are still animated.
    _storage->IsFinalAnimationShown.SetValue(isCompleted);
    scene.Cache.Save();
    return {end, FirstMarkerDelay};
}

double CompetitionTracksViewAnimator::PlayPointsAnimation(TrackView& track, int from, int to, int maxPoints,
                                                          bool isCompleted, double delay, int place) {
    return track.AnimatePoints(from, to, maxPoints, isCompleted, delay, place);
}

void PaperRaceTracksViewAnimator::Initialize(const TracksScene& scene) {
    _hasLineChange = false;
    int row = 0;
    for (const auto& track : TracksByPlace(scene)) {
        track->GetNode().SetSiblingIndex(row++);
        // A slide left from an earlier showing would go on moving the area after it is reset.
        engine::KillTweens(&track->AnimatedArea());
        track->AnimatedArea().SetAnchoredPosition({});
        // The row was already increased, so it counts from 1 like a place. A player cached at
        // place 4 who is now in the second row gives 2 < 4, a rise. A drop or a finished
        // competition brings no slide.
        if (track->IsPlayer())
            _hasLineChange =
                row < scene.Cache.GetPlace(track->Competitor()->ID()) && !scene.Competition.IsCompleted();
    }
    // The new order has to be laid out now, because PrepareLineChange reads the rows' positions.
    engine::Layout::Rebuild(*_tracksParent);
    if (_hasLineChange) PrepareLineChange(scene);
}

// The tracks stand in their new rows, but what they show is drawn where the player saw it last.
void PaperRaceTracksViewAnimator::PrepareLineChange(const TracksScene& scene) {
    for (const auto& track : scene.Tracks) {
        const int place = scene.Cache.GetPlace(track->Competitor()->ID());
        // Without a cached place among the present rows there is nowhere to slide from, so the
        // track shows up in its new row.
        if (place < 1 || place > std::ssize(scene.Tracks)) continue;
        // With rows at -50, -150 and -250, a track that rose from third to first gets -250 + 50 =
        // -200, and is drawn 200 below its new row.
        const float way =
            _tracksParent->Child(place - 1).AnchoredPosition().y - track->GetNode().AnchoredPosition().y;
        track->AnimatedArea().SetAnchoredPosition({0, way});
    }
}

TracksTiming PaperRaceTracksViewAnimator::AnimateCompetition(const TracksScene& scene) {
    const TracksTiming markers = CompetitionTracksViewAnimator::AnimateCompetition(scene);
    // The flag is cleared as it is read, so one Initialize allows one slide. Without a slide the
    // Duration is 0, even if markers are running.
    if (!std::exchange(_hasLineChange, false)) return {0, markers.Delay};
    // The slides wait until the last marker has arrived. The returned Duration is that moment and
    // leaves out the slides, which take up to 1 second more.
    for (const auto& track : scene.Tracks) {
        MoveYTo(track->AnimatedArea(), 0, track->IsPlayer() ? PlayerLineChange : OthersLineChange)
            .SetEase(track->IsPlayer() ? engine::Ease::InOutSine : engine::Ease::Linear)
            .SetDelay(markers.Duration);
    }
    return markers;
}

// While the competition runs, just the player's marker moves. The others jump to their new points
// and return 0, which keeps them out of the delays and the Duration. At the end all fly.
double PaperRaceTracksViewAnimator::PlayPointsAnimation(TrackView& track, int from, int to, int maxPoints,
                                                        bool isCompleted, double delay, int place) {
    if (track.IsPlayer() || isCompleted)
        return track.AnimatePoints(from, to, maxPoints, isCompleted, delay, place);
    track.SetPoints(to, maxPoints);
    return 0;
}

}  // namespace events
