/*
 * Finds the game's resources by path and gives back their text, their bytes or the name of their
 * file. `Text` and `Bytes` first try real files, one extension after another, and only then take
 * the last part of the path as a line number in a pack. Paths go through `Place`, whose empty
 * result the callers treat as not found. A pack is read whole at its first use and then kept in
 * `_packs`, which const methods fill too, so two threads must not use one object at the same time.
 */
#include "engine/data/Resources.h"

#include <algorithm>
#include <charconv>
#include <filesystem>
#include <ranges>
#include <vector>

#include "engine/data/Files.h"

namespace engine {

// The content of a pack with the place at which each line begins, and the end of the last one.
struct Resources::Pack {
    std::string content;
    std::vector<std::size_t> starts;

    // A last line without a line break gets one, so each text ends in front of a break. "a\nb"
    // becomes "a\nb\n" with starts 0, 2 and 4, hence two texts; an empty file has the single start
    // 0 and no text.
    explicit Pack(std::string text) : content(std::move(text)) {
        if (!content.empty() && content.back() != '\n') content += '\n';
        starts.push_back(0);
        for (std::size_t i = 0; i < content.size(); ++i) {
            if (content[i] == '\n') starts.push_back(i + 1);
        }
    }
    int Count() const { return static_cast<int>(starts.size()) - 1; }
    std::string Line(int index) const {
        const std::size_t start = starts[static_cast<std::size_t>(index)];
        return content.substr(start, starts[static_cast<std::size_t>(index) + 1] - start - 1);
    }
};

namespace {

// Splits "Levels/Easy/17" into "Levels/Easy" and 17. Only the plain form of a number counts.
std::optional<std::pair<std::string_view, int>> SplitIndex(std::string_view path) {
    const std::size_t slash = path.find_last_of("/\\");
    if (slash == std::string_view::npos) return std::nullopt;
    const std::string_view digits = path.substr(slash + 1);
    int index = 0;
    const auto [end, error] = std::from_chars(digits.begin(), digits.end(), index);
    // Writing the number out again and comparing refuses "007" and "-0", so a text has just one
    // path. The size of a pack is checked later.
    if (error != std::errc() || end != digits.end() || index < 0 || std::to_string(index) != digits) {
        return std::nullopt;
    }
    return std::pair(path.substr(0, slash), index);
}

}  // namespace

Resources::Resources(std::string folder) : _folder(std::move(folder)) {}
// Defined here because destroying `_packs` needs the complete `Pack`, which the header only
// declares.
Resources::~Resources() = default;

std::optional<std::string> Resources::Text(std::string_view path) const {
    if (const std::string file = FileOf(path, Kind::Text); !file.empty()) return ReadText(file);
    return LineOfPack(path);
}

std::optional<std::string> Resources::Bytes(std::string_view path) const {
    if (const std::string file = FileOf(path, Kind::Text); !file.empty()) return ReadFile(file);
    return LineOfPack(path);
}

bool Resources::Has(std::string_view path) const {
    const std::filesystem::path place = Place(path);
    if (place.empty()) return false;
    // Compares names without their extension, so "Themes/Light" is also found as a file whose
    // extension `FileOf` does not try.
    const auto isMeant = [&](const std::string& file) {
        return std::filesystem::path(file).stem() == place.filename();
    };
    return std::ranges::any_of(ListFiles(place.parent_path().string()), isMeant) || LineOfPack(path);
}

std::string Resources::FileOf(std::string_view path, Kind kind) const {
    if (kind == Kind::Picture) return FirstFile(path, {".png", ".jpg", ".jpeg"});
    return FirstFile(path, {".json", ".txt", ".csv", ".xml", ".bytes"});
}

std::string Resources::FirstFile(std::string_view path,
                                 std::initializer_list<std::string_view> extensions) const {
    const std::string place = Place(path);
    if (place.empty()) return {};
    // The order of the extensions decides: if "Light.png" and "Light.jpg" both exist, the first
    // one counts.
    for (const std::string_view extension : extensions) {
        if (std::string file = place + std::string(extension); FileExists(file)) return file;
    }
    return {};
}

int Resources::CountInPack(std::string_view path) const {
    const Pack* pack = FindPack(path);
    return pack ? pack->Count() : 0;
}

// Returns an empty text for a path that leads out of the folder: some names come from downloaded settings.
std::string Resources::Place(std::string_view path) const {
    std::string place(path);
    // Comes before the checks, so that "..\x" is caught like "../x". Only a whole part ".." is
    // refused; "a..b" passes.
    std::ranges::replace(place, '\\', '/');
    if (place.empty() || place.front() == '/' || place.contains('\0')) return {};
    for (const auto part : place | std::views::split('/')) {
        if (std::string_view(part) == "..") return {};
    }
    return JoinPath({_folder, place});
}

const Resources::Pack* Resources::FindPack(std::string_view path) const {
    const std::string file = FirstFile(path, {".pack"});
    if (file.empty()) return nullptr;
    const auto known = _packs.find(file);
    if (known != _packs.end()) return &known->second;
    // Adding to the map leaves its other elements in place, and nothing is erased, so the returned
    // pointer holds as long as this object.
    return &_packs.emplace(file, Pack(ReadText(file).value_or(""))).first->second;
}

std::optional<std::string> Resources::LineOfPack(std::string_view path) const {
    const auto split = SplitIndex(path);
    if (!split) return std::nullopt;
    const Pack* pack = FindPack(split->first);
    if (!pack || split->second >= pack->Count()) return std::nullopt;
    return pack->Line(split->second);
}

}  // namespace engine
