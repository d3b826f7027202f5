#pragma once

#include "engine/base/Format.h"
#include "libs/docstorage/files/DocumentStoredFile.h"
#include "libs/docstorage/files/Paths.h"

namespace docstorage {

class IFactoryProviderFile {
public:
    virtual ~IFactoryProviderFile() = default;
    virtual std::shared_ptr<bi::BucketFiles> Create(const std::string& pathMain,
                                                    const std::string& fileId) const = 0;
};

// Gives no line queue, since documents are never written to their files.
class FactoryProviderFile final : public IFactoryProviderFile {
public:
    std::shared_ptr<bi::BucketFiles> Create(const std::string&, const std::string&) const override {
        return nullptr;
    }
};

class IFactoryDocumentFileBucket {
public:
    virtual ~IFactoryDocumentFileBucket() = default;
    virtual SharedDocumentFile Create(int index) const = 0;
};

// Makes the document of a bucket number, with its id from a template such as "bucket_{0}".
class FactoryDocumentFileBucket final : public IFactoryDocumentFileBucket {
public:
    FactoryDocumentFileBucket(IHandlerDocumentSave<DocumentStoredFile>& handler,
                              const IBuilderPathBucket& paths, std::string templateBucketId,
                              const IFactoryProviderFile& providers)
        : _handler(handler),
          _paths(paths),
          _templateBucketId(std::move(templateBucketId)),
          _providers(providers) {}

    SharedDocumentFile Create(int index) const override {
        const std::string id = engine::FormatText(_templateBucketId, {std::to_string(index)});
        return std::make_shared<DocumentStoredFile>(id, _providers.Create(_paths.BuildPath(id), id),
                                                    _handler);
    }

private:
    IHandlerDocumentSave<DocumentStoredFile>& _handler;
    const IBuilderPathBucket& _paths;
    std::string _templateBucketId;
    const IFactoryProviderFile& _providers;
};

}  // namespace docstorage
