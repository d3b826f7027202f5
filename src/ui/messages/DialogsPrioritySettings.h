#pragma once

#include <string>
#include <vector>

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/base/StringMap.h"

namespace ui {

// In which order features may show their messages, by screen: "main_screen", "game_screen" and so on.
class DialogsPrioritySettings final : public data::BaseDataRemoteConfig {
public:
    // Throws when a screen has no list.
    void Parse(std::string_view json) override;

    // Returns an empty list for a screen that is not listed.
    const std::vector<std::string>& GetPriorities(std::string_view parentView) const;
    // Returns the place in the list, counted from 0; what is not listed comes after all others.
    int GetPriority(std::string_view parentView, std::string_view view) const;

private:
    engine::StringMap<std::vector<std::string>> _priorities;
};

}  // namespace ui
