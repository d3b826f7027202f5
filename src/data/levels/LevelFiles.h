#pragma once

#include <map>
#include <optional>
#include <string>

#include "engine/async/Task.h"

namespace engine {
class HttpClient;
}

// Downloaded levels as files, "42.json" in the folder of their set.
namespace data::LevelFiles {

// The version of a set becomes the name of its folder. Throws `UnsafeNameError` unless it is a plain name.
void CheckVersion(const std::string& version);

std::string PathOf(const std::string& folder, int index);
// Returns nothing if there is no such level. A damaged file is deleted, so that it will be fetched again.
std::optional<std::string> Read(const std::string& folder, int index);

// Fetches the levels from `start` on that are missing in the folder, one after the other: at most `amount`,
// and none from `max` on. A download that is no playable level counts as failed. Returns the texts of those
// that could not be written, by index.
engine::Task<std::map<int, std::string>> LoadLevels(engine::HttpClient& http, std::string folder,
                                                    std::string address, int start, int amount, int max);

}  // namespace data::LevelFiles
