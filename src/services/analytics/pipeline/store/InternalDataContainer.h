#pragma once

#include <optional>

#include "engine/base/OrderedMap.h"
#include "services/analytics/pipeline/store/IDataContainer.h"

namespace engine {
class Preferences;
}

namespace bi {

// Keeps all values as texts in one entry of the preferences: {"Data":{"IsTest":"True","ActiveDay":"3"}}. An
// entry that cannot be read is logged and begun anew.
class InternalDataContainer final : public IDataContainer {
public:
    static constexpr const char* Key = "bi_analytics_user_data";

    explicit InternalDataContainer(engine::Preferences& preferences);

    bool Has(std::string_view key) const override { return _values.contains(key); }
    void Delete(std::string_view key) override;

    std::string GetString(std::string_view key, std::string_view byDefault = {}) const override;
    bool GetBool(std::string_view key, bool byDefault = false) const override;
    int GetInt(std::string_view key, int byDefault = 0) const override;
    std::int64_t GetLong(std::string_view key, std::int64_t byDefault = 0) const override;
    double GetDouble(std::string_view key, double byDefault = 0) const override;

    void SetString(std::string_view key, std::string value) override;
    void SetBool(std::string_view key, bool value) override;
    void SetLong(std::string_view key, std::int64_t value) override;
    void SetDouble(std::string_view key, double value) override;

private:
    struct Value {
        std::string text;
        std::string member;           // key and text as JSON, so that a long text is not escaped at each save
        std::optional<double> exact;  // of a fraction that was set in this run
    };

    void Load();
    void Put(std::string_view key, std::string text);
    void Save();

    engine::Preferences& _preferences;
    engine::OrderedMap<std::string, Value> _values;
    std::string _document;  // keeps its memory from save to save, since the validator makes it large
};

}  // namespace bi
