#pragma once

#include <optional>
#include <string>
#include <vector>

#include "features/collections/streaks/StreakData.h"

namespace data {
class IDatabase;
}

namespace streaks {

class IStreakDataSerializer;
class StreaksStorage;

// The history of all streaks, the oldest first. Every change is stored at once.
class IStreaksDataStorage {
public:
    virtual ~IStreaksDataStorage() = default;
    // The list stays valid until the next change. An unreadable text counts as an empty history.
    virtual const std::vector<StreakData>& Load() = 0;
    virtual void Save(const std::vector<StreakData>& history) = 0;
    virtual void Add(const StreakData& streak) = 0;
    virtual void Remove(const StreakData& streak) = 0;
    // Replaces the last streak, or adds this one if the history is empty.
    virtual void UpdateLast(const StreakData& streak) = 0;
};

class IStreaksSerializedDataStorage : public IStreaksDataStorage {
public:
    virtual std::string GetSerializedData() const = 0;
    virtual void SetSerializedData(const std::string& text) = 0;
};

// Parses the stored text once and keeps the list.
class StreaksDataStorage final : public IStreaksSerializedDataStorage {
public:
    StreaksDataStorage(const IStreakDataSerializer& serializer, data::IDatabase& database);

    const std::vector<StreakData>& Load() override { return Cache(); }
    void Save(const std::vector<StreakData>& history) override;
    void Add(const StreakData& streak) override;
    void Remove(const StreakData& streak) override;
    void UpdateLast(const StreakData& streak) override;
    std::string GetSerializedData() const override;
    void SetSerializedData(const std::string& text) override;

private:
    std::vector<StreakData>& Cache();
    void StoreCache();

    const IStreakDataSerializer& _serializer;
    StreaksStorage& _storage;
    std::optional<std::vector<StreakData>> _cache;
};

}  // namespace streaks
