#pragma once

#include <algorithm>

#include "engine/scene/Node.h"
#include "ui/activities/ActivityType.h"

namespace provisional {

// Keeps an entrance out of sight until one of the screens or dialogs behind it exists.
class EntranceToCome final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_to", &EntranceToCome::_to);
    }

private:
    void WhenCreated() override {
        const bool isBuilt = std::ranges::any_of(_to, [](const auto& key) { return bool(key.Type()); });
        if (!isBuilt) GetNode().SetActive(false);
    }

    std::vector<ui::ActivityKey> _to;
};

}  // namespace provisional
