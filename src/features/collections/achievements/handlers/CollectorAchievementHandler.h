#pragma once

#include "engine/container/Container.h"
#include "features/collections/achievements/CountingAchievementHandler.h"
#include "features/collections/trophies/ITrophyProvider.h"

namespace achievements {

// Counts the trophies of all features.
class CollectorAchievementHandler final : public CountingAchievementHandler {
public:
    CollectorAchievementHandler(const engine::All<trophies::ITrophyProvider>& providers,
                                const core::ITimeProvider& timeProvider)
        : CountingAchievementHandler({"collector", {5, 10, 25, 50, 100}}, timeProvider),
          _providers(providers) {}

private:
    std::int64_t Count() const override {
        std::int64_t count = 0;
        for (const trophies::ITrophyProvider* provider : _providers) count += provider->GetTrophiesCount();
        return count;
    }
    void Listen(engine::Owner* listener) override {
        for (trophies::ITrophyProvider* provider : _providers) {
            provider->OnTrophyGranted.Subscribe(listener, [this] { Recount(); });
        }
    }

    std::vector<trophies::ITrophyProvider*> _providers;
};

}  // namespace achievements
