#pragma once

#include <exception>

#include "engine/async/Task.h"

namespace docstorage {

struct ResponseLoader {
    bool Status = false;
    std::exception_ptr Exception;
};

// Brings stored data into memory before it returns.
class ILoader {
public:
    virtual ~ILoader() = default;
    virtual void Load() = 0;
    virtual bool IsLoaded() const = 0;
};

// Brings stored data into memory over several frames.
class ILoaderAsync {
public:
    virtual ~ILoaderAsync() = default;
    virtual engine::Task<ResponseLoader> Load() = 0;
    virtual bool IsLoaded() const = 0;
    virtual void Clear() = 0;
};

// A cache that can be dropped, so that the next read goes to the source behind it.
class IHandlerClearDataCacheRemote {
public:
    virtual ~IHandlerClearDataCacheRemote() = default;
    virtual void ClearCacheOfData() = 0;
};

// Says whether data may be touched at this moment.
class IGuardOperateData {
public:
    virtual ~IGuardOperateData() = default;
    virtual bool CanOperateRead() const = 0;
    virtual bool CanOperateWrite() const = 0;
};

// Allows everything once the loader has finished, and nothing before.
class GuardOperateDataByLoader final : public IGuardOperateData {
public:
    explicit GuardOperateDataByLoader(const ILoaderAsync& loaderAsync) : _loader(loaderAsync) {}

    bool CanOperateRead() const override { return _loader.IsLoaded(); }
    bool CanOperateWrite() const override { return _loader.IsLoaded(); }

private:
    const ILoaderAsync& _loader;
};

}  // namespace docstorage
