#pragma once

#include <memory>
#include <string>
#include <vector>

namespace model {
class LevelDefinition;
}

namespace generator {

// The text of a level from a file of its own, "17", or from a line of a pack, "Easy/17".
struct LevelAsset {
    std::string name;
    std::string text;
};

// Reads the levels of a pack, or of all packs and JSON files in a folder and below it. Within a folder, names
// that are numbers come after the others and in the order of their values. Throws when there is nothing at
// the path.
std::vector<LevelAsset> GetAllAssetsAtPath(const std::string& path);

// Returns null for a text that is no level.
std::shared_ptr<model::LevelDefinition> ParseLevel(const std::string& text);

}  // namespace generator
