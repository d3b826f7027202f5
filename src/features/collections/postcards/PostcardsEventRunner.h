#pragma once

#include "core/eventmachine/TimedEventRunner.h"
#include "features/collections/postcards/PostcardsEvent.h"
#include "features/collections/postcards/PostcardsSettings.h"

namespace core {
class ITimeProvider;
class ITimerManager;
}  // namespace core
namespace data {
class IDatabase;
}
namespace events {
class IEventsDifficultyService;
}
namespace statistics {
class StatisticsStorage;
}

namespace postcards {

class IPostcardsEventListener;
class PostcardsLoader;

// Shares the points of a picture out among its tiles. Each tile asks for a multiple of five.
TilePoints SplitIntoTiles(const PostcardsSettings& settings, float modifier);

// Follows the player's points until they fill the picture or the time is over. The event then waits for its
// claim.
class PostcardsEventRunner final : public core::TimedEventRunner<PostcardsEvent> {
public:
    static constexpr int PointsStep = 5;
    static constexpr const char* StartTimerKey = "postcards_start_timer";
    static constexpr const char* EventTimerKey = "postcards_event_timer";

    PostcardsEventRunner(std::shared_ptr<PostcardsEvent> event, PostcardsLoader& loader,
                         IPostcardsEventListener& listener, events::IEventsDifficultyService& difficulty,
                         core::ITimerManager& timers, core::ITimeProvider& timeProvider,
                         data::IConfigProvider<PostcardsSettings>& settings, data::IDatabase& database);

    void Initialize() override;
    void Update() override;
    void ClaimReward();
    void End() override;
    void Dispose() override;

private:
    void Prepare(engine::DateTime now) override;
    void UpdatePreparation(engine::DateTime now) override;
    void Start(engine::DateTime now) override;
    void UpdateActive(engine::DateTime now) override;
    void Complete(engine::DateTime now) override;

    void InitEventData();
    void OnPrepared();
    void OnStarted();
    void OnPointsChanged(std::int64_t previous, std::int64_t current);
    void CompleteIfWon();
    void ChangeEventsDifficulty();

    PostcardsLoader& _loader;
    IPostcardsEventListener& _listener;
    events::IEventsDifficultyService& _difficulty;
    core::ITimerManager& _timers;
    core::ITimeProvider& _timeProvider;
    data::IConfigProvider<PostcardsSettings>& _settings;
    statistics::StatisticsStorage& _statistics;
};

}  // namespace postcards
