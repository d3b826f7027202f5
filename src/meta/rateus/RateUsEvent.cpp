/*
 * Builds the "dialogs" events about rating: opening and closing with the type of request, errors
 * while opening, and the rating itself.
 */
#include "meta/rateus/RateUsEvent.h"

#include <stdexcept>

namespace meta {

using analytics::AnalyticsType;
using analytics::EventData;

namespace {

const char* TypeToName(RateUsType type) {
    switch (type) {
        case RateUsType::Native:
            return "native";
        case RateUsType::Custom:
            return "custom";
        case RateUsType::Combined:
            return "custom_and_native";
    }
    // Reached only by a value that is none of the enumerators, such as one cast from a number.
    throw std::out_of_range("type");
}

}  // namespace

void RateUsEvent::SendWithLevels(const char* name, RateUsType type) const {
    ReportWithLevels(EventData("dialogs", AnalyticsType::AppMetric)
                         .StartGroup("rate_us")
                         .Add(name, TypeToName(type))
                         .EndGroup());
}

void RateUsEvent::Error(const std::string& message) const {
    Report(
        EventData("dialogs", AnalyticsType::AppMetric).StartGroup("rate_us").Add("opening_error", message));
}

void RateUsEvent::Rate(int rating) const {
    // Ratings are reported in two bands: 3 gives "1-3" and 4 gives "4-5". Zero or less would also
    // land in "1-3", so `RateUsController::Rate` filters those out first.
    Report(EventData("dialogs", AnalyticsType::AppMetric).Add("rate_us", rating > 3 ? "4-5" : "1-3"));
}

}  // namespace meta
