/*
 * Maps the six value types onto the integers, floats and texts of the preferences. `Write` chooses
 * the form by the type of the value and `Read` by the type of the default, so a key must be read
 * as the type with which it was written.
 */
#include "libs/docstorage/storage/StoragePreferences.h"

#include "engine/data/preferences/Preferences.h"

namespace docstorage {

void StoragePreferences::Write(Key key, const StoredValue& value) {
    switch (KindOf(value)) {
        case ValueKind::Int:
            return _preferences.SetInt(key, std::get<int>(value));
        case ValueKind::Float:
            return _preferences.SetFloat(key, std::get<float>(value));
        case ValueKind::Bool:
            return _preferences.SetInt(key, std::get<bool>(value) ? 1 : 0);
        default:
            // An absent text is written as an empty one, so the two cannot be told apart
            // afterwards.
            return _preferences.SetString(key, ToStoredText(value).value_or(""));
    }
}

StoredValue StoragePreferences::Read(Key key, const StoredValue& defaultValue) {
    // A missing key must be answered here, since the last case below hands no default to the
    // preferences.
    if (!Has(key)) return defaultValue;
    switch (KindOf(defaultValue)) {
        case ValueKind::Int:
            return _preferences.GetInt(key, std::get<int>(defaultValue));
        case ValueKind::Float:
            return _preferences.GetFloat(key, std::get<float>(defaultValue));
        case ValueKind::Bool:
            // Any integer other than 1 reads as false.
            return _preferences.GetInt(key, std::get<bool>(defaultValue) ? 1 : 0) == 1;
        case ValueKind::String:
            return Text(_preferences.GetString(key, std::get<Text>(defaultValue).value_or("")));
        default:
            return FromStoredText(_preferences.GetString(key), KindOf(defaultValue));
    }
}

bool StoragePreferences::Has(Key key) {
    return _preferences.Has(key);
}

}  // namespace docstorage
