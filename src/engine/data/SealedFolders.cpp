/*
 * Keeps one list of sealed folders for the whole process: writers share its lock while they write,
 * and sealing takes it alone.
 */
#include "engine/data/SealedFolders.h"

#include <algorithm>
#include <mutex>
#include <vector>

namespace engine {

namespace {

struct Seals {
    std::shared_mutex guard;
    std::vector<std::string> folders;  // each with a "/" at its end

    static Seals& Get() {
        static Seals seals;
        return seals;
    }
};

}  // namespace

void SealFolder(const std::string& folder) {
    const std::lock_guard lock(Seals::Get().guard);
    // The "/" keeps a seal on "/x/data" from covering "/x/database".
    Seals::Get().folders.push_back(folder + "/");
}

// The lock is taken before the list is read.
WritePermit::WritePermit(const std::string& path)
    : _lock(Seals::Get().guard),
      _isGiven(std::ranges::none_of(Seals::Get().folders,
                                    [&](const std::string& folder) { return path.starts_with(folder); })) {}

}  // namespace engine
