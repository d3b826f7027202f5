/*
 * Changes a stored balance and reports incomes and expenses to analytics. The overloads without a
 * currency name fill in the currency's own and pass on to those that take one. There, Add and
 * Remove first change the balance through Change and then report the amount.
 */
#include "data/storage/Currency.h"

#include "engine/base/Numbers.h"

using analytics::CurrencyEvent;

namespace data {

void Currency::Init(int value) {
    // The amount replaces the balance instead of being added, because an unset balance is -1:
    // adding 100 would leave 99. A second call would overwrite what the player has.
    SetValue(value);
    Income(value, CurrencySource::Core, "start_amount", MonetizationTypes::Free);
}

void Currency::Add(int amount, const SourceText& sourceType, const std::string& sourceName,
                   MonetizationTypes monetizationType) {
    Add(Name, amount, sourceType, sourceName, monetizationType);
}
void Currency::Remove(int amount, const SourceText& sourceType, const std::string& sourceName) {
    Remove(Name, amount, sourceType, sourceName);
}
void Currency::Income(int amount, const SourceText& sourceType, const std::string& sourceName,
                      MonetizationTypes monetizationType) const {
    Income(Name, amount, sourceType, sourceName, monetizationType);
}
void Currency::Outcome(int amount, const SourceText& sourceType, const std::string& sourceName) const {
    Outcome(Name, amount, sourceType, sourceName);
}

void Currency::Add(const std::string& currencyName, int amount, const SourceText& sourceType,
                   const std::string& sourceName, MonetizationTypes monetizationType) {
    Change(amount);
    Income(currencyName, amount, sourceType, sourceName, monetizationType);
}
void Currency::Remove(const std::string& currencyName, int amount, const SourceText& sourceType,
                      const std::string& sourceName) {
    // The cast comes before the minus, as negating the lowest int would overflow in 32 bits.
    // Removing 5 from 3 would store -2, which reads as a start amount never given, hence the
    // caller's duty to check the balance.
    Change(-static_cast<std::int64_t>(amount));
    Outcome(currencyName, amount, sourceType, sourceName);
}
void Currency::Income(const std::string& currencyName, int amount, const SourceText& sourceType,
                      const std::string& sourceName, MonetizationTypes monetizationType) const {
    _analyticEvents.GetEvent<CurrencyEvent>().Income(currencyName, amount, sourceType, sourceName,
                                                     monetizationType);
}
void Currency::Outcome(const std::string& currencyName, int amount, const SourceText& sourceType,
                       const std::string& sourceName) const {
    _analyticEvents.GetEvent<CurrencyEvent>().Outcome(currencyName, amount, sourceType, sourceName);
}

// Stops at the largest count instead of becoming negative, which would give the start amount again.
void Currency::Change(std::int64_t amount) {
    // The 64-bit amount makes the whole sum 64-bit: 2147483647 + 1 becomes 2147483648 here and is
    // narrowed only afterwards by ToInt.
    SetValue(engine::ToInt(Value() + amount));
}

}  // namespace data
