#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Template.h"

namespace game {

struct FeatureFlag {
    std::string feature;
    bool flag = false;

    static void Fields(auto& f) {
        f("feature", &FeatureFlag::feature);
        f("flag", &FeatureFlag::flag);
    }
};

// How the game screen differs in a game mode.
struct GameModeConfig {
    std::vector<FeatureFlag> featureFlags;
    engine::Template header;

    static void Fields(auto& f) {
        f("featureFlags", &GameModeConfig::featureFlags);
        f("header", &GameModeConfig::header);
    }
};

// The game modes by name: "common", "daily", "battle" and so on.
class GameModesConfig final : public engine::Owner {
public:
    // A mode that is not listed gets the default configuration.
    const GameModeConfig& Get(std::string_view gameMode) const {
        for (const Entry& entry : _configs) {
            if (entry.gameMode == gameMode) return entry.config;
        }
        return _default;
    }

    static void Fields(auto& f) {
        f("configs", &GameModesConfig::_configs);
        f("default", &GameModesConfig::_default);
    }

private:
    struct Entry {
        std::string gameMode;
        GameModeConfig config;

        static void Fields(auto& f) {
            f("gameMode", &Entry::gameMode);
            f("config", &Entry::config);
        }
    };

    std::vector<Entry> _configs;
    GameModeConfig _default;
};

}  // namespace game
