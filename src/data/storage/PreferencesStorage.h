#pragma once

#include "data/storage/IStorage.h"
#include "engine/base/StringMap.h"

namespace engine {
class Preferences;
}

namespace data {

// Keeps the game's values in the preferences, which know only texts, 32-bit integers and floats: the others
// are written as text, a boolean as 1 or 0. A text that is not of its type is logged and reads as missing.
//
// Each value is remembered from its first use on, also a default that stood in for a missing one: later reads
// give the same until the key is set or deleted.
class PreferencesStorage final : public IStorage {
public:
    explicit PreferencesStorage(engine::Preferences& preferences) : _preferences(preferences) {}

    bool HasKey(std::string_view key) const override;
    void DeleteKey(std::string_view key) override;
    void DeleteAll() override;

    void SetData(std::string_view key, const std::string& value) override;
    void SetData(std::string_view key, const int& value) override;
    void SetData(std::string_view key, const std::int64_t& value) override;
    void SetData(std::string_view key, const double& value) override;
    void SetData(std::string_view key, const bool& value) override;
    void SetData(std::string_view key, const float& value) override;
    void SetData(std::string_view key, const engine::DateTime& value) override;

    std::string GetData(std::string_view key, const std::string& defaultValue) override;
    int GetData(std::string_view key, const int& defaultValue) override;
    std::int64_t GetData(std::string_view key, const std::int64_t& defaultValue) override;
    double GetData(std::string_view key, const double& defaultValue) override;
    bool GetData(std::string_view key, const bool& defaultValue) override;
    float GetData(std::string_view key, const float& defaultValue) override;
    engine::DateTime GetData(std::string_view key, const engine::DateTime& defaultValue) override;

private:
    template <class T>
    using Cache = engine::StringMap<T>;

    engine::Preferences& _preferences;
    Cache<std::string> _texts;
    Cache<int> _integers;
    Cache<float> _floats;
    Cache<std::int64_t> _longs;
    Cache<double> _doubles;
    Cache<engine::DateTime> _dates;
};

}  // namespace data
