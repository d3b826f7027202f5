#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>

#include "engine/async/Task.h"

namespace engine {

// The files that come with the game, found by their path without extension: "Themes/Light". "\" counts as
// "/", and what is missing gives none.
//
// Thousands of tiny texts are kept as one pack, "Levels/Easy.pack", with a text on each line;
// "Levels/Easy/17" is its line 17, counted from 0.
class Resources {
public:
    explicit Resources(std::string folder = "assets");
    ~Resources();

    std::optional<std::string> Text(std::string_view path) const;
    // The same file as it is, also when it does not hold text.
    std::optional<std::string> Bytes(std::string_view path) const;
    Task<std::optional<std::string>> TextAsync(std::string_view path) const;
    Task<std::optional<std::string>> BytesAsync(std::string_view path) const;

    // Whether there is a resource of any kind.
    bool Has(std::string_view path) const;
    // The file of a resource of one kind; empty when there is none.
    enum class Kind { Text, Picture };
    std::string FileOf(std::string_view path, Kind kind) const;
    // How many texts a pack holds; 0 when there is no such pack.
    int CountInPack(std::string_view path) const;

private:
    struct Pack;

    std::string Place(std::string_view path) const;
    std::string FirstFile(std::string_view path, std::initializer_list<std::string_view> extensions) const;
    const Pack* FindPack(std::string_view path) const;
    std::optional<std::string> LineOfPack(std::string_view path) const;

    std::string _folder;
    mutable std::unordered_map<std::string, Pack> _packs;
};

}  // namespace engine
