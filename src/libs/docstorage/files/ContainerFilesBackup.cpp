#include "libs/docstorage/files/ContainerFilesBackup.h"

#include <algorithm>
#include <stdexcept>

#include "engine/async/FrameLoop.h"
#include "engine/base/Format.h"

namespace docstorage {

ContainerFilesBackup::ContainerFilesBackup(const std::string& pathFileMain,
                                           const ConfigStorageFileBackup& configStorageFileBackup,
                                           std::shared_ptr<StorageValueContainerInt> valueIdBackup,
                                           const IFactoryStorageFileText& factoryStorageFileText,
                                           const IBuilderPathBackup& builderPathBackup)
    : _loop(engine::FrameLoop::Current()), _storedLastId(std::move(valueIdBackup)) {
    if (configStorageFileBackup.countBackups < 0) throw std::invalid_argument("countBackups");
    for (int id = 0; id < configStorageFileBackup.countBackups; ++id) {
        const std::string path = builderPathBackup.BuildPathBackup(pathFileMain, std::to_string(id));
        _files.push_back(factoryStorageFileText.Create(path));
    }
    // The stored number may come from a run with more backups.
    _lastId = std::clamp(_storedLastId->GetValue(), InvalidBackupId, Count() - 1);
}

void ContainerFilesBackup::Save(const std::string& value) {
    if (_files.empty()) return;
    const std::lock_guard lock(_guard);
    KeepLastId(std::min(_lastId + 1, Count() - 1));
    _files[_lastId]->StreamAddLineAndSave(value);
}

void ContainerFilesBackup::Delete(int linesCount) {
    const std::lock_guard lock(_guard);
    for (const auto& file : _files) file->StreamDeleteLines(linesCount);
    KeepLastId(InvalidBackupId);
}

std::vector<bi::ITextFileStorage*> ContainerFilesBackup::GetBackupsSequence() const {
    const std::lock_guard lock(_guard);
    std::vector<bi::ITextFileStorage*> sequence;
    if (_lastId == InvalidBackupId) return sequence;
    for (int age = 0; age < Count(); ++age)
        sequence.push_back(_files[(_lastId - age + Count()) % Count()].get());
    return sequence;
}

// Storages belong to the main thread, so the number is written there.
void ContainerFilesBackup::KeepLastId(int id) {
    _lastId = id;
    _loop.Post([stored = _storedLastId, id] { stored->SetValue(id); });
}

std::unique_ptr<ContainerFilesBackup> FactoryContainerBackups::Create(const std::string& pathFileMain,
                                                                      const std::string& fileId) const {
    const std::string key = engine::FormatText(_config.templateStorageKeyBackupId, {fileId});
    auto lastId = std::make_shared<StorageValueContainerInt>(_storage, false, key,
                                                             ContainerFilesBackup::InvalidBackupId);
    return std::make_unique<ContainerFilesBackup>(pathFileMain, _config, std::move(lastId), _files, _paths);
}

}  // namespace docstorage
