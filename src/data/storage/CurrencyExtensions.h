#pragma once

#include <string>
#include <utility>

namespace model {
class LevelInfo;
}

namespace data {

class Currency;

// Parts that a game mode attaches to its levels: where an income or expense in such a level comes from, and
// the name of a currency in that mode.
class ICurrencySourceData {
public:
    virtual ~ICurrencySourceData() = default;
    virtual std::string GetSourceType() const = 0;
    virtual std::string GetSourceName() const = 0;
};
class ICurrencyAliasProvider {
public:
    virtual ~ICurrencyAliasProvider() = default;
    virtual std::string GetAlias(const std::string& currencyName) const = 0;
};

// Changes of a currency in the level in play, reported with the level's own sources and names.
namespace CurrencyExtensions {

void UseOnLevel(Currency& currency, const model::LevelInfo& level, int amount);
// These two only report and leave the balance unchanged.
void LevelOutcome(const Currency& currency, const model::LevelInfo& level, int amount);
void UseForRewarded(const Currency& currency, const model::LevelInfo& level, int amount);

std::string GetCurrencyName(const Currency& currency, const model::LevelInfo& level);
std::string GetSourceType(const model::LevelInfo& level);
std::string GetSourceName(const model::LevelInfo& level);
// Returns the source's type and name. Classic and daily levels take the given name.
std::pair<std::string, std::string> GetOutcomeSourceData(const model::LevelInfo& level,
                                                         const std::string& defaultName);

}  // namespace CurrencyExtensions
}  // namespace data
