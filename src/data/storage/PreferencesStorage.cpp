/*
 * Puts typed caches in front of the preferences. A write updates the cache and the preferences
 * together; a read asks the cache first and only on a miss reads, converts and remembers. Booleans
 * pass through the integer methods and dates through the 64-bit ones, so they share those caches
 * and formats. Whatever removes a key has to clear the caches too, or reads would still return the
 * old value.
 */
#include "data/storage/PreferencesStorage.h"

#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/data/preferences/Preferences.h"

namespace data {

using namespace engine;

namespace {

template <class T>
void Remember(StringMap<T>& cache, std::string_view key, const T& value) {
    const auto found = cache.find(key);
    if (found != cache.end()) {
        found->second = value;
    } else {
        // Emplacing leaves an existing entry as it is, which is why a known key is assigned above
        // instead.
        cache.emplace(key, value);
    }
}

// Returns the cached value, or else the one that `read` gives.
template <class T, class Read>
T Recall(StringMap<T>& cache, std::string_view key, const Read& read) {
    if (const auto found = cache.find(key); found != cache.end()) return found->second;
    // The value is read before the entry is made, so a read that throws leaves nothing behind, and
    // one may fill another cache on its way, as a date does with _longs.
    return cache.emplace(key, read()).first->second;
}

// One damaged value must not keep the game from starting.
template <class T>
T OrDefault(const std::optional<T>& value, std::string_view key, const T& defaultValue) {
    // Recall caches the default returned here, so damage is logged at the first read of a key and
    // not at each one.
    if (!value) LogError("the stored \"" + std::string(key) + "\" cannot be read: its default counts");
    return value.value_or(defaultValue);
}

}  // namespace

bool PreferencesStorage::HasKey(std::string_view key) const {
    return _preferences.Has(key);
}

void PreferencesStorage::DeleteKey(std::string_view key) {
    _preferences.Delete(key);
    // The type behind the key is not known here, so each cache is searched. A date has to leave
    // both _dates and _longs.
    const auto forget = [&](auto&... caches) {
        const auto from = [&](auto& cache) {
            if (const auto found = cache.find(key); found != cache.end()) cache.erase(found);
        };
        (from(caches), ...);
    };
    forget(_texts, _integers, _floats, _longs, _doubles, _dates);
}

void PreferencesStorage::DeleteAll() {
    _preferences.DeleteAll();
    _texts.clear();
    _integers.clear();
    _floats.clear();
    _longs.clear();
    _doubles.clear();
    _dates.clear();
}

void PreferencesStorage::SetData(std::string_view key, const std::string& value) {
    Remember(_texts, key, value);
    _preferences.SetString(key, value);
}
void PreferencesStorage::SetData(std::string_view key, const int& value) {
    Remember(_integers, key, value);
    _preferences.SetInt(key, value);
}
void PreferencesStorage::SetData(std::string_view key, const std::int64_t& value) {
    Remember(_longs, key, value);
    _preferences.SetString(key, std::to_string(value));
}
void PreferencesStorage::SetData(std::string_view key, const double& value) {
    Remember(_doubles, key, value);
    // Seventeen significant digits bring a double back exactly; with fewer, 0.1 + 0.2 could return
    // as 0.3.
    _preferences.SetString(key, G17(value));
}
void PreferencesStorage::SetData(std::string_view key, const bool& value) {
    // The conditional yields an int, so this calls the integer overload and not itself.
    SetData(key, value ? 1 : 0);
}
void PreferencesStorage::SetData(std::string_view key, const float& value) {
    Remember(_floats, key, value);
    _preferences.SetFloat(key, value);
}
void PreferencesStorage::SetData(std::string_view key, const DateTime& value) {
    Remember(_dates, key, value);
    // The ticks go through the 64-bit overload, which keeps _longs in step with _dates.
    SetData(key, value.Ticks());
}

std::string PreferencesStorage::GetData(std::string_view key, const std::string& defaultValue) {
    return Recall(_texts, key, [&] { return _preferences.GetString(key, defaultValue); });
}
int PreferencesStorage::GetData(std::string_view key, const int& defaultValue) {
    return Recall(_integers, key, [&] { return _preferences.GetInt(key, defaultValue); });
}
std::int64_t PreferencesStorage::GetData(std::string_view key, const std::int64_t& defaultValue) {
    return Recall(_longs, key, [&] {
        // A missing key yields the default as text, which is parsed back like a stored number.
        const std::string text = _preferences.GetString(key, std::to_string(defaultValue));
        return OrDefault(ParseInt64(text), key, defaultValue);
    });
}
double PreferencesStorage::GetData(std::string_view key, const double& defaultValue) {
    return Recall(_doubles, key, [&] {
        const std::string text = _preferences.GetString(key);
        // An empty text counts as missing and gives the default without a log entry.
        return text.empty() ? defaultValue : OrDefault(ParseDouble(text), key, defaultValue);
    });
}
bool PreferencesStorage::GetData(std::string_view key, const bool& defaultValue) {
    // Only 1 reads as true: a stored 2 is false, even where the default is true.
    return GetData(key, defaultValue ? 1 : 0) == 1;
}
float PreferencesStorage::GetData(std::string_view key, const float& defaultValue) {
    return Recall(_floats, key, [&] { return _preferences.GetFloat(key, defaultValue); });
}
DateTime PreferencesStorage::GetData(std::string_view key, const DateTime& defaultValue) {
    return Recall(_dates, key, [&] {
        const std::int64_t ticks = GetData(key, defaultValue.Ticks());
        // A number can be readable and still be no date: ticks of -5 or MaxTicks + 1 are logged
        // and replaced by the default before a DateTime is built.
        const bool isDate = ticks >= 0 && ticks <= DateTime::MaxTicks;
        return DateTime(OrDefault(isDate ? std::optional(ticks) : std::nullopt, key, defaultValue.Ticks()));
    });
}

}  // namespace data
