#pragma once

#include <map>
#include <string>
#include <string_view>

namespace game {

// What is switched on in a level: "Hints.Enabled", "Zoom.Enabled". Each feature knows its own default.
class FeatureFlagsContainer {
public:
    void Add(std::string name, bool flag) { _flags.insert_or_assign(std::move(name), flag); }
    void Remove(const std::string& name) { _flags.erase(name); }
    bool IsDefined(std::string_view name) const { return _flags.contains(name); }
    bool Get(std::string_view name, bool byDefault) const {
        const auto found = _flags.find(name);
        return found == _flags.end() ? byDefault : found->second;
    }

private:
    std::map<std::string, bool, std::less<>> _flags;
};

}  // namespace game
