#pragma once

#include "engine/scene/Node.h"

namespace data {
class IDatabase;
}

namespace events {

class CompetitionCache;
class CompetitiveStorage;
class ICompetition;
class TrackView;

// What an animator works on. The tracks stand in the order of the competitors.
struct TracksScene {
    const std::vector<engine::Ref<TrackView>>& Tracks;
    const ICompetition& Competition;
    CompetitionCache& Cache;
    int MaxPoints;
};

// All times are in seconds.
struct TracksTiming {
    double Duration = 0;
    double Delay = 0;  // until the first marker moves
};

// Moves the markers from the standings that the player saw last to the present ones, the best first.
class CompetitionTracksViewAnimator : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("playerIndex", &CompetitionTracksViewAnimator::_playerIndex);
        f.Inject(&CompetitionTracksViewAnimator::Construct);
    }
    void Construct(data::IDatabase& database);

    // Puts the tracks in their order.
    virtual void Initialize(const TracksScene& scene);
    // Stores the new standings at once, so that it does not matter whether the player sees the end.
    virtual TracksTiming AnimateCompetition(const TracksScene& scene);

protected:
    // Returns the seconds until the movement ends, or 0 when nothing moves.
    virtual double PlayPointsAnimation(TrackView& track, int from, int to, int maxPoints, bool isCompleted,
                                       double delay, int place);

private:
    int _playerIndex = 2;
    CompetitiveStorage* _storage = nullptr;
};

// In a paper race the rows stand in the order of the places, and only the player's boat moves until the end.
// When he has passed somebody, the rows change places afterwards.
class PaperRaceTracksViewAnimator final : public CompetitionTracksViewAnimator {
public:
    static void Fields(auto& f) {
        CompetitionTracksViewAnimator::Fields(f);
        f("_tracksParent", &PaperRaceTracksViewAnimator::_tracksParent);
    }

    void Initialize(const TracksScene& scene) override;
    TracksTiming AnimateCompetition(const TracksScene& scene) override;

private:
    double PlayPointsAnimation(TrackView& track, int from, int to, int maxPoints, bool isCompleted,
                               double delay, int place) override;
    void PrepareLineChange(const TracksScene& scene);

    engine::Ref<engine::Node> _tracksParent;
    bool _hasLineChange = false;
};

}  // namespace events
