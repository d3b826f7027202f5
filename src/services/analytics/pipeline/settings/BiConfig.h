#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "engine/base/DateTime.h"
#include "engine/base/Owner.h"

namespace bi {

// How much may wait, in bytes. Files count as they lie on the disk; a document in memory counts two bytes for
// each character.
struct QueueLimits {
    int EventsStorageTotalSize = 10'485'760;  // of all bucket files
    int EventsBucketSize = 51'200;            // a longer file gets no more lines
    int EventsCacheSize = 102'400;            // of the oldest documents, which are kept in memory
    int BatchSize = 51'200;
};

// Steers the pipeline. The members are also the keys of its JSON text, and all times are seconds.
struct BiConfig : QueueLimits {
    static constexpr const char* DefaultSingleRequestUrl = "https://events.example/event";
    static constexpr const char* DefaultBatchRequestUrl = "https://events.example/events/";

    std::string SingleRequestUrl = DefaultSingleRequestUrl;
    std::string BatchRequestUrl = DefaultBatchRequestUrl;
    int SessionTimeout = 600;  // a longer time without focus ends a session
    std::string LocationRequestUrl = "https://geo.example/api/v1/user-lookup";
    int LocationRequestTimeout = 10;
    // Only these events are sent: those of the list under their own name, those of the map under another.
    std::vector<std::string> EventList = {"ad_available", "ad_loaded",       "ad_started",
                                          "ad_finished",  "first_launch",    "new_session",
                                          "end_session",  "currency_income", "currency_outcome"};
    std::map<std::string, std::string> EventMap;
    int EventsSendingCountdown = 2;  // how long a batch that is not full waits for more
    int EventsSendingCooldown = 2;   // between the starts of two batches
    int EventsSendingTimeout = 10;

    // Gives a copy with the members that the text names. List and map are the text's alone, so a text without
    // them silences every event. Throws for a text that would stop the pipeline.
    BiConfig With(const std::string& json) const;

    bool IsSessionEnd(std::int64_t seconds) const { return SessionTimeout < seconds; }
    bool IsSessionEnd(engine::DateTime lastFocusTimeUtc) const {
        return IsSessionEnd((engine::DateTime::UtcNow() - lastFocusTimeUtc).Ticks() /
                            engine::TimeSpan::TicksPerSecond);
    }
};

// What this game tells the pipeline about itself: assets/settings/BiSettings.xml.
struct BiSettings final : engine::Owner {
    static void Fields(auto& f) {
        f("AppId", &BiSettings::AppId);
        f("DefaultConfig", &BiSettings::DefaultConfig);
    }

    std::string AppId;          // at the collector
    std::string DefaultConfig;  // the text of a `BiConfig`
};

}  // namespace bi
