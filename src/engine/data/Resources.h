#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>

namespace engine {

// The files that come with the game, found by their path without extension: "Themes/Light". "\" counts as
// "/", and a missing file gives no value.
//
// Thousands of tiny texts are kept as one pack, "Levels/Easy.pack", with a text on each line;
// "Levels/Easy/17" is its line 17, counted from 0.
class Resources {
public:
    explicit Resources(std::string folder = "assets");
    ~Resources();

    std::optional<std::string> Text(std::string_view path) const;
    // Returns the file's bytes as they are, also when it does not hold text.
    std::optional<std::string> Bytes(std::string_view path) const;

    // Returns whether there is a resource of any kind.
    bool Has(std::string_view path) const;
    // `FileOf` returns the path of a resource's file of this kind, or an empty text if there is none.
    enum class Kind { Text, Picture };
    std::string FileOf(std::string_view path, Kind kind) const;
    // Returns how many texts a pack holds, or 0 if there is no such pack.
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
