/*
 * Builds the BI records of currency gained and spent and hands them to Report. Both methods write
 * source, currency and amount under the same keys, and only an income adds its monetization type.
 * A SourceText already holds its final text here, because its constructor turns a SourceTypes
 * member into text through ToEventString.
 */
#include "services/analytics/CurrencyEvent.h"

#include "services/analytics/pipeline/BiEventsEnums.h"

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
    return bi::BiEventsEnums::ToString(type);
}

std::string CurrencyBiEventExtensions::ToEventString(MonetizationTypes type) {
    return bi::BiEventsEnums::ToString(type);
}

// The amount goes out as passed: the event's key, not a sign, tells a gain from a spend.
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
