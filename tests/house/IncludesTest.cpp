#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <map>
#include <set>
#include <string>
#include <vector>

namespace {

// The floors of the house, from the ground. A room may use the rooms of its floor and all below.
const std::vector<std::set<std::string>> Floors = {
    {"engine"},
    {"model", "sdk"},                              // the puzzle and the outside
    {"core", "data", "ui", "services"},            // what all of them need
    {"game"},                                      // the level in play
    {"social"},                                    // who plays
    {"features"},                                  // what is won beside levels
    {"meta"},                                      // around the levels
    {"app", "tools/debug", "tools/gallery", "."},  // the whole
};

// Rooms that may use less than their floor, or stand beside the house.
const std::map<std::string, std::set<std::string>> Apart = {
    {"sdk", {"sdk", "engine"}},
    {"model", {"model", "engine"}},
    {"tools/generator", {"tools/generator", "model", "engine"}},
    {"libs", {"libs", "core", "data", "services", "sdk", "engine"}},
};

std::set<std::string> UsableBy(const std::string& room) {
    if (const auto found = Apart.find(room); found != Apart.end()) return found->second;
    std::set<std::string> usable;
    for (const std::set<std::string>& floor : Floors) {
        usable.insert(floor.begin(), floor.end());
        if (!floor.contains(room)) continue;
        if (room != "app" && room != ".") usable.erase("app");  // only the programs put the game together
        return usable;
    }
    return {};
}

std::string RoomOf(const std::string& path) {
    const std::size_t slash = path.find('/');
    if (slash == std::string::npos) return ".";
    const std::string first = path.substr(0, slash);
    return first == "tools" ? path.substr(0, path.find('/', slash + 1)) : first;
}

// Services are bound and views entered in a fixed order. For that, these files may also name classes of the
// floors above, up to `meta`.
bool IsWiring(const std::filesystem::path& file) {
    const std::string name = file.stem().string();
    return name.ends_with("Installer") || name.ends_with("Classes");
}

std::string RoomWhoseRuleHolds(const std::filesystem::path& file) {
    std::string room = RoomOf(std::filesystem::relative(file, "src").string());
    const std::set<std::string> wired = {"game", "social", "features"};
    return wired.contains(room) && IsWiring(file) ? "meta" : room;
}

TEST(House, EveryFileIncludesOnlyWhatItsRoomMayUse) {
    namespace fs = std::filesystem;
    int files = 0;
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator("src")) {
        if (entry.path().extension() != ".h" && entry.path().extension() != ".cpp") continue;
        ++files;
        const std::set<std::string> usable = UsableBy(RoomWhoseRuleHolds(entry.path()));
        std::ifstream file(entry.path());
        std::string line;
        for (int number = 1; std::getline(file, line); ++number) {
            if (!line.starts_with("#include \"")) continue;
            const std::string included = line.substr(10, line.rfind('"') - 10);
            EXPECT_TRUE(usable.contains(RoomOf(included)))
                << entry.path().string() << ":" << number << " may not include " << included;
        }
    }
    EXPECT_GT(files, 10);
}

}  // namespace
