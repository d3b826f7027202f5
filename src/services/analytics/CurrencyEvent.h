#pragma once

#include <string>

#include "services/analytics/AnalyticEvent.h"

namespace analytics {

// Where an income or an expense comes from.
enum class SourceTypes { Meta, Core, DailyLevel, Event, DailyBonus, Spins, PiggyBank, Shop, Offers };

enum class MonetizationTypes { Free, Rewarded };

namespace CurrencyBiEventExtensions {
// Returns the name as reports write it, such as "daily_level".
std::string ToEventString(SourceTypes type);
std::string ToEventString(MonetizationTypes type);
}  // namespace CurrencyBiEventExtensions

// A source's text, or a member of the enumeration that stands for one.
struct SourceText {
    std::string text;
    SourceText(const char* type) : text(type) {}
    SourceText(std::string type) : text(std::move(type)) {}
    SourceText(SourceTypes type) : text(CurrencyBiEventExtensions::ToEventString(type)) {}
};

// Reports what the player earned and spent.
class CurrencyEvent final : public AnalyticEvent {
public:
    explicit CurrencyEvent(IAnalyticsManager& analyticsManager) : AnalyticEvent(analyticsManager) {}

    void Income(const std::string& currency, int amount, const SourceText& sourceType,
                const std::string& sourceName, MonetizationTypes monetizationType) const;
    void Outcome(const std::string& currency, int amount, const SourceText& sourceType,
                 const std::string& sourceName) const;
};

}  // namespace analytics
