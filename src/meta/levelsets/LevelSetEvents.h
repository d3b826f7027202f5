#pragma once

#include <string>

#include "engine/base/Event.h"

namespace levelsets {

// What happens to one set. Listeners get its id.
class LevelSetEvents final {
public:
    explicit LevelSetEvents(std::string id) : _id(std::move(id)) {}

    engine::Event<const std::string&> Unlocked;
    engine::Event<const std::string&> LevelCompleted;

    const std::string& ID() const { return _id; }
    void RaiseUnlocked() { Unlocked.Raise(_id); }
    void RaiseLevelCompleted() { LevelCompleted.Raise(_id); }

private:
    const std::string _id;
};

}  // namespace levelsets
