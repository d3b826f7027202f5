/*
 * Collects level texts from the file system into one flat list of names and texts, and turns a
 * single text into a level. AddFolder and AddAssets call each other to walk down a tree, and both
 * append to the vector that GetAllAssetsAtPath owns. Nothing is parsed on the way, so a bad text
 * shows up only when a caller hands it to ParseLevel.
 */
#include "tools/generator/checks/LevelAssets.h"

#include <algorithm>
#include <filesystem>
#include <stdexcept>

#include "engine/base/Numbers.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "model/SudokuGrid.h"

namespace generator {
namespace {

namespace fs = std::filesystem;

// The prefix names the folders between the one that was asked for and this path.
void AddAssets(const fs::path& path, const std::string& prefix, std::vector<LevelAsset>& assets);

void AddFolder(const fs::path& folder, const std::string& prefix, std::vector<LevelAsset>& assets) {
    std::vector<fs::path> paths(fs::directory_iterator(folder), fs::directory_iterator{});
    // A directory iterator promises no order. Comparing numbers first puts 2.json before 10.json,
    // which comparing text would not, and the full file name decides between 7.json and 7.pack.
    std::ranges::sort(paths, {}, [](const fs::path& path) {
        return std::pair(engine::ParseInt(path.stem().string()), path.filename().string());
    });
    for (const fs::path& path : paths) AddAssets(path, prefix, assets);
}

void AddAssets(const fs::path& path, const std::string& prefix, std::vector<LevelAsset>& assets) {
    const std::string name = prefix + path.stem().string();
    if (fs::is_directory(path)) {
        AddFolder(path, name + "/", assets);
    } else if (path.extension() == ".json") {
        assets.push_back({name, engine::ReadText(path).value_or("")});
    } else if (path.extension() == ".pack") {
        int index = 0;
        for (std::string& line : engine::Split(engine::ReadText(path).value_or(""), "\n")) {
            if (!line.empty()) assets.push_back({name + "/" + std::to_string(index), std::move(line)});
            // Empty lines are counted though they add no level, so a name tells the line, from 0
            // on: a level on the third line of Easy.pack is "Easy/2" even if the second is empty.
            ++index;
        }
    }
}

}  // namespace

std::vector<LevelAsset> GetAllAssetsAtPath(const std::string& path) {
    std::vector<LevelAsset> assets;
    if (fs::is_directory(path)) {
        AddFolder(path, "", assets);
    } else if (fs::exists(path) || fs::exists(path + ".pack")) {
        AddAssets(fs::exists(path) ? path : path + ".pack", "", assets);
    } else {
        throw std::invalid_argument("there are no levels at " + path);
    }
    return assets;
}

std::shared_ptr<model::LevelDefinition> ParseLevel(const std::string& text) {
    auto level = model::LevelFactory::DefinitionFromJson(text);
    const auto size = [](const model::SudokuGridData& data) { return data.grid->Size(); };
    // The null test must come first, as the rest reads the level. The grids are compared in pairs
    // by size, and a differing number of grids fails too.
    const bool isWhole = level && std::ranges::equal(level->Problem().AllGrids(),
                                                     level->Solution().AllGrids(), {}, size, size);
    return isWhole ? level : nullptr;
}

}  // namespace generator
