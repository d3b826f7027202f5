#pragma once

#include <algorithm>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Owner.h"
#include "engine/scene/Template.h"
#include "ui/themes/ThemePlace.h"

namespace levelsets {

class LevelSetWidget;

// The colours of a level on the path in one of its states.
struct LevelNodeSettings {
    static void Fields(auto& f) {
        f("BackgroundTheme", &LevelNodeSettings::BackgroundTheme);
        f("ForegroundTheme", &LevelNodeSettings::ForegroundTheme);
        f("TextTheme", &LevelNodeSettings::TextTheme);
    }

    ui::ThemePlace BackgroundTheme;  // the edge
    ui::ThemePlace ForegroundTheme;  // the face
    ui::ThemePlace TextTheme;
};

// How a set looks on the list and on its own screen.
struct LevelSetViewData {
    static void Fields(auto& f) {
        f("Widget", &LevelSetViewData::Widget);
        f("PathTheme", &LevelSetViewData::PathTheme);
        f("GridTheme", &LevelSetViewData::GridTheme);
        f("BackgroundTheme", &LevelSetViewData::BackgroundTheme);
        f("NodeLockedSettings", &LevelSetViewData::NodeLockedSettings);
        f("NodeActiveSettings", &LevelSetViewData::NodeActiveSettings);
        f("NodeCompletedSettings", &LevelSetViewData::NodeCompletedSettings);
        f("ElementsGradientMap", &LevelSetViewData::ElementsGradientMap);
        f("SudokuGradientMap", &LevelSetViewData::SudokuGradientMap);
    }

    engine::TemplateOf<LevelSetWidget> Widget;
    ui::ThemePlace PathTheme;
    ui::ThemePlace GridTheme;
    ui::ThemePlace BackgroundTheme;
    LevelNodeSettings NodeLockedSettings;
    LevelNodeSettings NodeActiveSettings;
    LevelNodeSettings NodeCompletedSettings;
    // These gradients colour the grey drawings behind the path, from their dark parts to their light ones.
    ui::ThemePlace ElementsGradientMap;
    ui::ThemePlace SudokuGradientMap;
};

struct LevelSetConfigData {
    static void Fields(auto& f) {
        f("ID", &LevelSetConfigData::ID);
        f("AchievementID", &LevelSetConfigData::AchievementID);
        f("LevelsSavePath", &LevelSetConfigData::LevelsSavePath);
        f("LevelsResourcesPath", &LevelSetConfigData::LevelsResourcesPath);
        f("LevelsCount", &LevelSetConfigData::LevelsCount);
        f("Title", &LevelSetConfigData::Title);
        f("View", &LevelSetConfigData::View);
    }

    std::string ID;
    std::string AchievementID;
    std::string LevelsSavePath;       // where downloaded levels are kept, below the data folder
    std::string LevelsResourcesPath;  // the pack that comes with the game, if there is one
    int LevelsCount = 0;              // in that pack
    std::string Title;                // the key of its name
    LevelSetViewData View;
};

// The level sets that the game brings: assets/settings/LevelSetsConfig.xml.
class LevelSetsConfig final : public engine::Owner {
public:
    static void Fields(auto& f) { f("LevelSets", &LevelSetsConfig::LevelSets); }

    std::vector<LevelSetConfigData> LevelSets;

    // For a set that is not listed, `TryGetFor` returns null and `GetFor` throws.
    const LevelSetConfigData* TryGetFor(std::string_view id) const {
        const auto found =
            std::ranges::find(LevelSets.rbegin(), LevelSets.rend(), id, &LevelSetConfigData::ID);
        return found == LevelSets.rend() ? nullptr : &*found;
    }
    const LevelSetConfigData& GetFor(std::string_view id) const {
        if (const LevelSetConfigData* set = TryGetFor(id)) return *set;
        throw std::out_of_range("there is no level set " + std::string(id));
    }
};

}  // namespace levelsets
