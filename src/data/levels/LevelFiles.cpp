#include "data/levels/LevelFiles.h"

#include <algorithm>
#include <cctype>
#include <fmt/format.h>

#include "engine/async/Background.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/http/HttpClient.h"
#include "model/LevelFactory.h"
#include "model/LevelInfo.h"
#include "model/SudokuGrid.h"

namespace data::LevelFiles {

using namespace engine;

namespace {

// One changed digit would make a puzzle that nobody can win. Such damage shows as a duplicate in a row or as
// a mismatch with the solution.
bool IsIntact(const model::PerGridData& grid) {
    for (int row = 0; row < grid.Size(); ++row) {
        int values = 0;
        for (int cell = row * grid.Size(); cell < (row + 1) * grid.Size(); ++cell) {
            if (grid.Problem()[cell] != 0 && grid.Problem()[cell] != grid.Solution()[cell]) return false;
            values |= grid.Solution()[cell];
        }
        if (values != grid.Solution().Max()) return false;
    }
    return true;
}

// A network that wants a login answers every address with its own page.
bool IsLevel(const std::string& text) {
    const auto level = model::LevelFactory::FromJson(text, 0, model::ComplexityType::Easy);
    return level && level->IsValid() && std::ranges::all_of(level->AllGrids(), IsIntact);
}

Task<std::string> Fetch(HttpClient& http, std::string address) {
    const HttpResponse response = co_await http.Request({.address = address}).Wait();
    const bool hasCome = response.result == HttpResult::Success;
    if (hasCome && IsLevel(response.body)) co_return response.body;
    LogInfo("[Internet] " + address +
            " was not downloaded: " + (hasCome ? "it is no level" : response.error));
    co_return std::string();
}

Task<bool> TrySave(std::string path, std::string text) {
    try {
        co_await InBackground([path, text = std::move(text)] {
            CreateFolder(path.substr(0, path.rfind('/')));
            WriteFile(path, text);
        });
    } catch (const FileError& error) {
        LogException(error, "a downloaded level is kept in memory only");
        co_return false;
    }
    co_return true;
}

}  // namespace

void CheckVersion(const std::string& version) {
    JoinName({}, version);
    const auto isPlain = [](unsigned char c) { return std::isalnum(c) || c == '.' || c == '_' || c == '-'; };
    if (!std::ranges::all_of(version, isPlain)) throw UnsafeNameError(version);
}

std::string PathOf(const std::string& folder, int index) {
    return JoinPath({folder, std::to_string(index) + ".json"});
}

std::optional<std::string> Read(const std::string& folder, int index) {
    const std::string path = PathOf(folder, index);
    try {
        std::optional<std::string> text = ReadText(path);
        if (!text || IsLevel(*text)) return text;
        LogError(path + " is damaged");
        DeleteFile(path);
    } catch (const FileError& error) {
        LogException(error, "a downloaded level");
    }
    return std::nullopt;
}

Task<std::map<int, std::string>> LoadLevels(HttpClient& http, std::string folder, std::string address,
                                            int start, int amount, int max) {
    std::map<int, std::string> failedToSave;
    const int end = amount < max - start ? start + amount : max;
    for (int i = start; i < end; ++i) {
        const std::string path = PathOf(folder, i);
        if (FileExists(path)) continue;
        const std::string text = co_await Fetch(http, fmt::format("{}/{}.json", address, i));
        if (!text.empty() && !co_await TrySave(path, text)) failedToSave.emplace(i, text);
    }
    co_return failedToSave;
}

}  // namespace data::LevelFiles
