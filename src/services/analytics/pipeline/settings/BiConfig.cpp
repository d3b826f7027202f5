/*
 * Lays a JSON text over a copy of the present configuration. Each number or address that the text
 * leaves out keeps its present value, and the result is checked member by member. A failed check
 * throws before the copy is returned, so the configuration it was called on stays as it was.
 */
#include "services/analytics/pipeline/settings/BiConfig.h"

#include "data/settings/Validation.h"
#include "engine/data/json/Json.h"

namespace bi {

using engine::Json;

BiConfig BiConfig::With(const std::string& json) const {
    const Json given = Json::Parse(json);
    BiConfig config = *this;
    const auto number = [&](const char* name, int& value, std::int64_t least) {
        value = given.Get(name, value);
        data::Validation::ValidateLowerBoundOrThrow<std::int64_t>(value, least, name);
    };
    // An empty address falls back to the usual one. For the location the usual one is itself
    // empty, so there an empty text stays empty.
    const auto address = [&](const char* name, std::string& value, const std::string& usual) {
        value = given.Get(name, value);
        value = value.empty() ? usual : data::Validation::ValidateURL(value);
    };

    address("SingleRequestUrl", config.SingleRequestUrl, DefaultSingleRequestUrl);
    address("BatchRequestUrl", config.BatchRequestUrl, DefaultBatchRequestUrl);
    address("LocationRequestUrl", config.LocationRequestUrl, "");
    number("SessionTimeout", config.SessionTimeout, 0);
    number("LocationRequestTimeout", config.LocationRequestTimeout, 1);
    number("EventsStorageTotalSize", config.EventsStorageTotalSize, 1);
    number("EventsBucketSize", config.EventsBucketSize, 1);
    // Must be read before EventsCacheSize, whose lower bound comes from the new value: a batch of
    // 51200 asks for a cache of 51201. The sum is made in 64 bits, so the largest int cannot
    // overflow.
    number("BatchSize", config.BatchSize, 1);
    // The documents in memory are refilled only when more than a batch fits in.
    number("EventsCacheSize", config.EventsCacheSize, std::int64_t{config.BatchSize} + 1);
    number("EventsSendingCountdown", config.EventsSendingCountdown, 0);
    number("EventsSendingCooldown", config.EventsSendingCooldown, 0);
    number("EventsSendingTimeout", config.EventsSendingTimeout, 1);

    config.EventList.clear();
    config.EventMap.clear();
    // A null list or map counts as a missing one and leaves the member empty.
    if (const Json* list = given.Find("EventList"); list && !list->IsNull()) {
        for (const Json& name : list->Items()) config.EventList.push_back(name.As<std::string>());
    }
    if (const Json* map = given.Find("EventMap"); map && !map->IsNull()) {
        for (const auto& [name, sentAs] : map->Members()) config.EventMap[name] = sentAs.As<std::string>();
    }
    return config;
}

}  // namespace bi
