#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/async/Task.h"

namespace engine {
class Resources;
class RunFolder;
class Texture;
}  // namespace engine

namespace data {

using Folders = std::vector<std::string>;  // outermost first

// Where a local copy of a file can be, in the order in which the places are searched.
enum class FilePlace {
    Shipped,   // a raw file that comes with the game
    Resource,  // one of the game's resources
    Cache,     // downloaded before
};

// Knows the three places of local copies. In each they lie in a folder "Cache" and there in the folders that
// the caller names. Names may come from downloaded settings, so none leads out of its place.
class FileHelper {
public:
    static constexpr const char* RootFolder = "Cache";

    FileHelper(const engine::RunFolder& folder, const engine::Resources& resources,
               const std::string& shippedFolder);

    // These throw `engine::UnsafeNameError` for a name that leads out of the place.
    std::string FilePath(const std::string& name, const Folders& folders = {}) const;
    std::string StreamingAssetFilePath(const std::string& name, const Folders& folders = {}) const;
    static std::string FilePathLocale(const std::string& name, const Folders& folders = {});

    // Makes the folders that are missing.
    engine::Task<> SaveFile(const std::string& name, std::string content, const Folders& folders = {}) const;
    // Writes the bare pixels, four bytes each. Throws for a texture that was not made from a picture file.
    engine::Task<> SaveFile(const std::string& name, const engine::Texture& texture,
                            const Folders& folders = {}) const;
    void DeleteFile(const std::string& name, const Folders& folders = {}) const;

    // These read a file of the cache, and return nothing if it is not there.
    std::optional<std::string> GetBytes(const std::string& name, const Folders& folders = {}) const;
    std::optional<std::string> GetText(const std::string& name, const Folders& folders = {}) const;

    // Returns the path of the copy in this place, or an empty text if there is none.
    std::string Find(FilePlace place, const std::string& name, const Folders& folders, bool isPicture) const;
    // Returns whether there is a copy of any kind anywhere.
    bool Has(const std::string& name, const Folders& folders) const;
    engine::Task<bool> HasAsync(std::string name, Folders folders) const;

private:
    std::string _cacheFolder;
    const engine::Resources& _resources;
    std::string _shippedFolder;
};

}  // namespace data
