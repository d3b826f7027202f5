#pragma once

#include <shared_mutex>
#include <string>

namespace engine {

// From now until the process ends, the functions of Files.h write nothing below this folder, and do not
// complain about it. Waits for the writes that are under way.
void SealFolder(const std::string& folder);

// A writer holds this while it writes a file. It reads as false if the folder is sealed. Any thread may ask.
class WritePermit {
public:
    explicit WritePermit(const std::string& path);
    explicit operator bool() const { return _isGiven; }

private:
    std::shared_lock<std::shared_mutex> _lock;
    bool _isGiven;
};

}  // namespace engine
