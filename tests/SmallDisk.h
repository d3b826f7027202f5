#pragma once

#include <fcntl.h>
#include <fstream>
#include <sched.h>
#include <sys/mount.h>
#include <unistd.h>

#include "TempFolder.h"

// A disk of a few megabytes that only this process and its children see, to be filled up or write-protected.
// It needs no privileges on systems that allow user namespaces.
class SmallDisk : public TempFolder {
public:
    SmallDisk() {
        if (unshare(CLONE_NEWNS) != 0 && !BecomeRoot()) return;
        _exists = mount("none", "/", nullptr, MS_REC | MS_PRIVATE, nullptr) == 0 &&
                  mount("tmpfs", Path().c_str(), "tmpfs", 0, "size=4m") == 0;
    }
    ~SmallDisk() {
        if (_exists) umount2(Path().c_str(), MNT_DETACH);
    }

    bool Exists() const { return _exists; }

    void Fill() const {
        std::ofstream filler(*this / "filler", std::ios::app);
        while (filler << std::string(4096, 'x') << std::flush) continue;
    }
    void Free() const { unlink((*this / "filler").c_str()); }
    // This works only while no file on the disk is open.
    bool Protect(bool isProtected) const {
        return mount(nullptr, Path().c_str(), nullptr, MS_REMOUNT | (isProtected ? MS_RDONLY : 0), nullptr) ==
               0;
    }

private:
    static bool BecomeRoot() {
        const std::string user = "0 " + std::to_string(getuid()) + " 1";
        const std::string group = "0 " + std::to_string(getgid()) + " 1";
        if (unshare(CLONE_NEWNS | CLONE_NEWUSER) != 0) return false;
        std::ofstream("/proc/self/setgroups") << "deny";
        std::ofstream("/proc/self/uid_map") << user;
        std::ofstream("/proc/self/gid_map") << group;
        return true;
    }

    bool _exists = false;
};
