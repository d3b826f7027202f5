/*
 * Stores each state in the preferences as one text, which a serializer writes and reads back.
 * Reading goes from the presence check to the text and then to the serializer, and a failure on
 * the way ends in the log and the caller's default. The preferences and the logger are held by
 * reference and must outlive this object.
 */
#pragma once

#include "engine/data/preferences/Preferences.h"
#include "libs/docstorage/serialization/Serializers.h"
#include "libs/docstorage/states/IStorageStates.h"
#include "services/analytics/pipeline/IInternalLogger.h"

namespace docstorage {

// Keeps each state as a serialized text in the preferences. A text that cannot be read is logged and stays.
template <class T>
class StorageStatesPreferences final : public IStorageStates<T> {
public:
    StorageStatesPreferences(engine::Preferences& preferences, bi::IInternalLogger& logger,
                             SharedSerializer serializer = nullptr)
        : _preferences(preferences),
          _logger(logger),
          _serializer(SerializerOr<SerializerObjectJson>(std::move(serializer))) {}

    StateKeys KeysOfStates() override { throw NotSupportedError("Player prefs cant provide all keys"); }
    void SetState(const std::string& key, const T& value) override {
        // Serializing comes first, so if it throws, the earlier text is still in place.
        _preferences.SetString(key, _serializer->Serialize(value));
    }
    std::optional<T> GetState(const std::string& key, const std::optional<T>& defaultValue) override {
        if (!Has(key)) return defaultValue;
        try {
            // An empty text or "null" also gives the default here, without a log entry.
            return _serializer->Deserialize<T>(_preferences.GetString(key), defaultValue);
        } catch (const std::exception& error) {
            _logger.LogException(error);
            return defaultValue;
        }
    }
    void DeleteState(const std::string& key) override {
        if (Has(key)) _preferences.Delete(key);
    }
    bool Has(const std::string& key) override { return _preferences.Has(key); }

private:
    engine::Preferences& _preferences;
    bi::IInternalLogger& _logger;
    SharedSerializer _serializer;
};

}  // namespace docstorage
