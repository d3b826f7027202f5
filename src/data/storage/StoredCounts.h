#pragma once

#include <cstdint>
#include <string>

#include "data/storage/IStorage.h"
#include "engine/base/Log.h"

namespace data {

// The store for what is counted: points, wins, seconds. A number that nobody can have reached is damage and
// is dropped, so that calculations with counts cannot overflow.
class StoredCounts final : public IData<std::int64_t> {
public:
    static constexpr std::int64_t Largest = 1'000'000'000'000;
    static bool IsCount(std::int64_t number) { return number >= 0 && number <= Largest; }

    explicit StoredCounts(IData<std::int64_t>& data) : _data(data) {}

    bool HasKey(std::string_view key) const override { return _data.HasKey(key); }
    void SetData(std::string_view key, const std::int64_t& value) override { _data.SetData(key, value); }
    void DeleteKey(std::string_view key) override { _data.DeleteKey(key); }

    std::int64_t GetData(std::string_view key, const std::int64_t& defaultValue) override {
        const std::int64_t count = _data.GetData(key, defaultValue);
        if (IsCount(count)) return count;
        engine::LogError("the stored \"" + std::string(key) + "\" is no count: " + std::to_string(count));
        _data.DeleteKey(key);
        return defaultValue;
    }

private:
    IData<std::int64_t>& _data;
};

}  // namespace data
