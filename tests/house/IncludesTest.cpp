#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <map>
#include <set>
#include <string>

// Who may use whom. A room uses itself and the rooms named here, and of the game's rooms each may use all
// others.
namespace {

const std::set<std::string> GameRooms = {"core",     "data",     "ui",     "game",        "meta",
                                         "services", "features", "social", "provisional", "libs"};

std::set<std::string> UsableBy(const std::string& room) {
    static const std::map<std::string, std::set<std::string>> Table = {
        {"engine", {"engine"}},
        {"sdk", {"sdk", "engine"}},
        {"model", {"model", "engine"}},
        {"tools/generator", {"tools/generator", "model", "engine"}},
    };
    if (const auto found = Table.find(room); found != Table.end()) return found->second;
    std::set<std::string> all = GameRooms;
    all.insert({"engine", "sdk", "model"});
    if (room == "tools/debug" || room == ".") all.insert("tools/debug");
    return all;
}

std::string RoomOf(const std::string& path) {
    const std::size_t slash = path.find('/');
    if (slash == std::string::npos) return ".";
    const std::string first = path.substr(0, slash);
    return first == "tools" ? path.substr(0, path.find('/', slash + 1)) : first;
}

TEST(House, EveryFileIncludesOnlyWhatItsRoomMayUse) {
    namespace fs = std::filesystem;
    int files = 0;
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator("src")) {
        if (entry.path().extension() != ".h" && entry.path().extension() != ".cpp") continue;
        ++files;
        const std::set<std::string> usable = UsableBy(RoomOf(fs::relative(entry.path(), "src").string()));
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
