#include "services/analytics/CurrencyEvent.h"

#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"

using namespace engine;

namespace analytics {

namespace {

constexpr const char* SourceTypeKey = "source_type";
constexpr const char* SourceNameKey = "source_name";
constexpr const char* CurrencyKey = "currency";
constexpr const char* MonetizationTypeKey = "monetization_type";
constexpr const char* AmountKey = "amount";
constexpr const char* ValueInCoins = "value_in_coins";

}  // namespace

std::string CurrencyBiEventExtensions::ToEventString(SourceTypes type) {
    switch (type) {
        case SourceTypes::DailyLevel:
            return "daily_level";
        case SourceTypes::DailyBonus:
            return "daily_bonus";
        case SourceTypes::PiggyBank:
            return "piggy_bank";
        default:
            return ToLowerAscii(EnumExtensions<SourceTypes>::ToString(type));
    }
}

std::string CurrencyBiEventExtensions::ToEventString(MonetizationTypes type) {
    return ToLowerAscii(EnumExtensions<MonetizationTypes>::ToString(type));
}

void CurrencyEvent::Income(const std::string& currency, int amount, const SourceText& sourceType,
                           const std::string& sourceName, MonetizationTypes monetizationType) const {
    Report(EventData("currency_income", AnalyticsType::BI)
               .Add(SourceTypeKey, sourceType.text)
               .Add(SourceNameKey, sourceName)
               .Add(CurrencyKey, currency)
               .Add(MonetizationTypeKey, CurrencyBiEventExtensions::ToEventString(monetizationType))
               .Add(AmountKey, amount)
               .Add(ValueInCoins, 0));
}

void CurrencyEvent::Outcome(const std::string& currency, int amount, const SourceText& sourceType,
                            const std::string& sourceName) const {
    Report(EventData("currency_outcome", AnalyticsType::BI)
               .Add(SourceTypeKey, sourceType.text)
               .Add(SourceNameKey, sourceName)
               .Add(CurrencyKey, currency)
               .Add(AmountKey, amount)
               .Add(ValueInCoins, 0));
}

}  // namespace analytics
