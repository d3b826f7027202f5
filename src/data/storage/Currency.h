#pragma once

#include <string>

#include "data/storage/ValueData.h"
#include "services/analytics/CurrencyEvent.h"

namespace data {

// Source types as texts, for game modes that name their own.
namespace CurrencySource {
inline constexpr const char* Meta = "meta";
inline constexpr const char* Core = "core";
inline constexpr const char* DailyLevel = "daily_level";
inline constexpr const char* Event = "event";
inline constexpr const char* DailyBonus = "daily_bonus";
inline constexpr const char* Spins = "spins";
inline constexpr const char* Offers = "offers";
inline constexpr const char* Battle = "battle";
}  // namespace CurrencySource

// Something the player owns and spends: a stored count whose every income and expense is reported. A negative
// count means that the start amount was never given.
class Currency final : public ValueData<int> {
public:
    using MonetizationTypes = analytics::MonetizationTypes;
    using SourceText = analytics::SourceText;

    Currency(IData<int>& data, std::string key, std::string name, analytics::AnalyticEvents& analyticEvents)
        : ValueData<int>(data, std::move(key), -1), Name(std::move(name)), _analyticEvents(analyticEvents) {}

    const std::string Name;  // in reports

    // Gives the start amount.
    void Init(int value);

    void Add(int amount, const SourceText& sourceType, const std::string& sourceName,
             MonetizationTypes monetizationType);
    // The caller has to check that the balance is enough.
    void Remove(int amount, const SourceText& sourceType, const std::string& sourceName);

    // These only report and leave the balance unchanged.
    void Income(int amount, const SourceText& sourceType, const std::string& sourceName,
                MonetizationTypes monetizationType) const;
    void Outcome(int amount, const SourceText& sourceType, const std::string& sourceName) const;

    // These report under another currency name, which some game modes use.
    void Add(const std::string& currencyName, int amount, const SourceText& sourceType,
             const std::string& sourceName, MonetizationTypes monetizationType);
    void Remove(const std::string& currencyName, int amount, const SourceText& sourceType,
                const std::string& sourceName);
    void Income(const std::string& currencyName, int amount, const SourceText& sourceType,
                const std::string& sourceName, MonetizationTypes monetizationType) const;
    void Outcome(const std::string& currencyName, int amount, const SourceText& sourceType,
                 const std::string& sourceName) const;

private:
    void Change(std::int64_t amount);

    analytics::AnalyticEvents& _analyticEvents;
};

}  // namespace data
