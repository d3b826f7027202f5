#pragma once

#include <cstdint>
#include <string_view>

namespace levelsets {

// A pack of levels that are played one after the other.
class ILevelSet {
public:
    virtual ~ILevelSet() = default;
    // What a win is worth; 0 when nothing is set.
    virtual int PointsPerLevel() const = 0;
    virtual std::int64_t StartedCount() const = 0;
    virtual bool IsEnabled() const = 0;
    virtual bool IsUnlocked() const = 0;
};

class ILevelSetsManager {
public:
    virtual ~ILevelSetsManager() = default;
    // The set, or none.
    virtual ILevelSet* FindByID(std::string_view id) = 0;
};

}  // namespace levelsets
