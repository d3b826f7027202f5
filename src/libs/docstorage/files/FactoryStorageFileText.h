#pragma once

#include <memory>

#include "libs/docstorage/files/Paths.h"
#include "services/analytics/pipeline/queue/TextFileStorage.h"

namespace docstorage {

class IFactoryStorageFileText {
public:
    virtual ~IFactoryStorageFileText() = default;
    virtual std::unique_ptr<bi::ITextFileStorage> Create(const std::string& pathMain) const = 0;
};

// Makes line files. Nothing reaches the disk before they are used.
class FactoryStorageFileText final : public IFactoryStorageFileText {
public:
    FactoryStorageFileText(const IBuilderPathStorageFile& paths, bi::IInternalLogger& logger)
        : _paths(paths), _logger(logger) {}

    std::unique_ptr<bi::ITextFileStorage> Create(const std::string& pathMain) const override {
        return std::make_unique<bi::TextFileStorage>(
            bi::LinePaths{pathMain, _paths.BuildPathTemp(pathMain), _paths.BuildPathBackupReplace(pathMain)},
            _logger);
    }

private:
    const IBuilderPathStorageFile& _paths;
    bi::IInternalLogger& _logger;
};

}  // namespace docstorage
