#pragma once

#include "services/analytics/EventWithLevels.h"

namespace postcards {

// Reports the course of an event.
class PostcardsAnalytics final : public analytics::EventWithLevels {
public:
    using EventWithLevels::EventWithLevels;

    // Reports that the postcard is the player's first event of any kind.
    void Unlocked() const;
    void Started() const;
    void Finished(bool success, int finishPoints) const;
};

class PostcardsUserProperty final : public analytics::AnalyticEvent {
public:
    explicit PostcardsUserProperty(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Started(int count) const { Set("pictures_started", count); }
    void Wins(int count) const { Set("pictures_collected", count); }

private:
    void Set(std::string key, int count) const;
};

// Reports what the player does with a collected postcard.
class PostcardTrophyDialogAnalyticEvent final : public analytics::AnalyticEvent {
public:
    explicit PostcardTrophyDialogAnalyticEvent(analytics::IAnalyticsManager& manager)
        : AnalyticEvent(manager) {}

    void Share() const { Send("share"); }
    void Download() const { Send("download"); }

private:
    void Send(const char* action) const;
};

}  // namespace postcards
