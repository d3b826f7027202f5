#pragma once

#include <memory>
#include <mutex>
#include <vector>

#include "libs/docstorage/files/FactoryStorageFileText.h"
#include "libs/docstorage/values/StorageValueContainer.h"

namespace engine {
class FrameLoop;
}

namespace docstorage {

struct ConfigStorageFileBackup {
    int countBackups = 0;  // must not be negative
    std::string templateStorageKeyBackupId = "__backupId/{0}";
};

// The numbered backups of one file. Each save goes to the next of them, and the last one takes all further
// saves until `Delete`. It is made and ended on the main thread; in between any thread may call.
class ContainerFilesBackup {
public:
    static constexpr int InvalidBackupId = -1;

    ContainerFilesBackup(const std::string& pathFileMain,
                         const ConfigStorageFileBackup& configStorageFileBackup,
                         std::shared_ptr<StorageValueContainerInt> valueIdBackup,
                         const IFactoryStorageFileText& factoryStorageFileText,
                         const IBuilderPathBackup& builderPathBackup);

    // Appends the value as one line.
    void Save(const std::string& value);
    // Removes the first lines of every backup, and begins again at backup 0.
    void Delete(int linesCount);
    // Returns the backups, the newest first. The list is empty if nothing was saved since the last deletion.
    std::vector<bi::ITextFileStorage*> GetBackupsSequence() const;

private:
    int Count() const { return static_cast<int>(_files.size()); }
    void KeepLastId(int id);

    engine::FrameLoop& _loop;
    std::shared_ptr<StorageValueContainerInt> _storedLastId;
    std::vector<std::unique_ptr<bi::ITextFileStorage>> _files;
    mutable std::mutex _guard;
    int _lastId = InvalidBackupId;
};

class IFactoryContainerBackups {
public:
    virtual ~IFactoryContainerBackups() = default;
    virtual std::unique_ptr<ContainerFilesBackup> Create(const std::string& pathFileMain,
                                                         const std::string& fileId) const = 0;
};

// Makes backup containers that keep the number of their last backup in a storage.
class FactoryContainerBackups final : public IFactoryContainerBackups {
public:
    FactoryContainerBackups(ConfigStorageFileBackup config, const IBuilderPathBackup& paths,
                            const IFactoryStorageFileText& files, IStorage& storage)
        : _config(std::move(config)), _paths(paths), _files(files), _storage(storage) {}

    std::unique_ptr<ContainerFilesBackup> Create(const std::string& pathFileMain,
                                                 const std::string& fileId) const override;

private:
    ConfigStorageFileBackup _config;
    const IBuilderPathBackup& _paths;
    const IFactoryStorageFileText& _files;
    IStorage& _storage;
};

}  // namespace docstorage
