/*
 * Works out how a currency change in a level is to be reported, then hands it to Currency. Source
 * type, source name and alias come from components that a level may carry, with fixed fallbacks
 * where it has none.
 */
#include "data/storage/CurrencyExtensions.h"

#include "data/storage/Currency.h"
#include "model/LevelInfo.h"

using model::LevelInfo;

namespace data::CurrencyExtensions {

void UseOnLevel(Currency& currency, const LevelInfo& level, int amount) {
    const auto [type, name] = GetOutcomeSourceData(level, "use_resource");
    currency.Remove(GetCurrencyName(currency, level), amount, type, name);
}

void LevelOutcome(const Currency& currency, const LevelInfo& level, int amount) {
    const auto [type, name] = GetOutcomeSourceData(level, "use_resource");
    currency.Outcome(GetCurrencyName(currency, level), amount, type, name);
}

void UseForRewarded(const Currency& currency, const LevelInfo& level, int amount) {
    // The name "reward_for_ad" reaches the report only for classic and daily levels; others report
    // their own source name.
    const auto [type, name] = GetOutcomeSourceData(level, "reward_for_ad");
    currency.Income(amount, type, name, Currency::MonetizationTypes::Rewarded);
}

std::string GetCurrencyName(const Currency& currency, const LevelInfo& level) {
    const auto* aliases = level.GetComponent<ICurrencyAliasProvider>();
    return aliases ? aliases->GetAlias(currency.Name) : currency.Name;
}

std::string GetSourceType(const LevelInfo& level) {
    const auto* source = level.GetComponent<ICurrencySourceData>();
    return source ? source->GetSourceType() : CurrencySource::Core;
}

std::string GetSourceName(const LevelInfo& level) {
    const auto* source = level.GetComponent<ICurrencySourceData>();
    return source ? source->GetSourceName() : "common";
}

std::pair<std::string, std::string> GetOutcomeSourceData(const LevelInfo& level,
                                                         const std::string& defaultName) {
    const std::string type = GetSourceType(level);
    // The type is a std::string, so these comparisons go by content and not by pointer. A level
    // without source data has type "core" and yields "core" with the default name, while one of
    // type "event" yields its own source name and the default is dropped.
    const bool isPlain = type == CurrencySource::Core || type == CurrencySource::DailyLevel;
    return {type, isPlain ? defaultName : GetSourceName(level)};
}

}  // namespace data::CurrencyExtensions
