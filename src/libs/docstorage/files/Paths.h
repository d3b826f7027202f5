#pragma once

#include <string>

#include "engine/data/Files.h"

namespace docstorage {

class IBuilderPathBucket {
public:
    virtual ~IBuilderPathBucket() = default;
    virtual std::string BuildPath(const std::string& id) const = 0;
};

// Puts all buckets into one folder, each under its id.
class BuilderPathBucket final : public IBuilderPathBucket {
public:
    explicit BuilderPathBucket(std::string root) : _root(std::move(root)) {}
    std::string BuildPath(const std::string& id) const override { return engine::JoinPath({_root, id}); }

private:
    std::string _root;
};

class IBuilderPathStorageFile {
public:
    virtual ~IBuilderPathStorageFile() = default;
    virtual std::string BuildPathTemp(const std::string& path) const = 0;
    virtual std::string BuildPathBackupReplace(const std::string& path) const = 0;
};

// Puts the two copies that a line file needs for a safe change beside it.
class BuilderPathStorageFile final : public IBuilderPathStorageFile {
public:
    static constexpr const char* Tmp = "____tmp";
    static constexpr const char* BackupReplace = "____backup";

    std::string BuildPathTemp(const std::string& path) const override { return path + Tmp; }
    std::string BuildPathBackupReplace(const std::string& path) const override {
        return path + BackupReplace;
    }
};

class IBuilderPathBackup {
public:
    virtual ~IBuilderPathBackup() = default;
    virtual std::string BuildPathBackup(const std::string& pathMain, const std::string& id) const = 0;
};

// Puts the numbered backups beside their file: "file.bak2".
class BuilderPathBackup final : public IBuilderPathBackup {
public:
    static constexpr const char* Backup = ".bak";

    std::string BuildPathBackup(const std::string& pathMain, const std::string& id) const override {
        return pathMain + Backup + id;
    }
};

}  // namespace docstorage
