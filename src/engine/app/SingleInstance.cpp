#include "engine/app/SingleInstance.h"

#include <cerrno>
#include <chrono>
#include <climits>
#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <thread>
#include <unistd.h>

namespace engine {

SingleInstance::SingleInstance(const std::string& folder) : _pipePath(folder + "/links") {
    // The folder itself is locked, which needs neither disk space nor the right to write.
    _lock = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    _isFirst = flock(_lock, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
    if (!_isFirst) return;
    // If a plain file stood in the pipe's place, its content would be read as links.
    unlink(_pipePath.c_str());
    mkfifo(_pipePath.c_str(), 0600);
    // Open for both directions, the pipe never reports an end between two senders.
    _pipe = open(_pipePath.c_str(), O_RDWR | O_NONBLOCK | O_CLOEXEC);
}

SingleInstance::~SingleInstance() {
    if (_pipe >= 0) close(_pipe);
    if (_lock >= 0) close(_lock);
}

bool SingleInstance::Send(const std::string& link) const {
    const std::string line = link + "\n";
    // A longer line is not written atomically and could be mixed with those of other senders.
    if (line.size() > PIPE_BUF || link.contains('\n')) return false;
    for (int attempt = 0; attempt < 20; ++attempt) {
        const int pipe = open(_pipePath.c_str(), O_WRONLY | O_NONBLOCK | O_CLOEXEC);
        if (pipe >= 0) {
            const bool isSent = write(pipe, line.data(), line.size()) == static_cast<ssize_t>(line.size());
            close(pipe);
            return isSent;
        }
        // The running game may have started just now and not be listening yet.
        std::this_thread::sleep_for(std::chrono::milliseconds(100));
    }
    return false;
}

std::vector<std::string> SingleInstance::Receive() {
    std::vector<std::string> links;
    char buffer[PIPE_BUF];
    ssize_t size = 0;
    while (_pipe >= 0 && (size = read(_pipe, buffer, sizeof(buffer))) > 0) {
        _received.append(buffer, static_cast<std::size_t>(size));
    }
    for (std::size_t end = 0; (end = _received.find('\n')) != std::string::npos;) {
        links.push_back(_received.substr(0, end));
        _received.erase(0, end + 1);
    }
    return links;
}

}  // namespace engine
