#pragma once

#include <memory>
#include <string>
#include <vector>

#include "data/files/FileHelper.h"
#include "data/files/WebFileRequestResult.h"
#include "engine/async/Task.h"
#include "engine/base/StringMap.h"

namespace engine {
class HttpClient;
}

namespace data {

// The outcome of a download: the value and the bytes it was made of, or an error.
template <class T>
struct LoadResultContainer {
    T Value = {};
    std::string Data;
    std::string Error;
};

// Loads files of one kind from any of the places and caches those in use, so that all holders share one
// object.
template <class T>
class LoadProcessor {
public:
    LoadProcessor(const FileHelper& files, engine::HttpClient& http) : _files(files), _http(http) {}
    virtual ~LoadProcessor() = default;
    LoadProcessor(const LoadProcessor&) = delete;
    LoadProcessor& operator=(const LoadProcessor&) = delete;

    // Returns whether the file is in memory or in any of the places.
    bool Has(const std::string& localName, const Folders& folders) const;
    engine::Task<bool> HasAsync(std::string localName, Folders folders) const;

    // Returns null if the file is missing in that place or cannot be read. The latter is logged.
    T Load(FilePlace place, const std::string& localName, const Folders& folders) const;
    engine::Task<T> LoadAsync(FilePlace place, const std::string& localName, const Folders& folders) const;
    engine::Task<LoadResultContainer<T>> LoadWeb(std::string url) const;  // never throws

    // Keeps the file in memory as long as a usage token for it exists. If a file of this name is cached
    // already, that one stays.
    virtual void CacheAndRegisterUsage(const std::string& localName, const WebFileRequestResult<T>& result);
    virtual void UnregisterUsage(const WebFileUsageToken& token);
    T TryGetCache(const std::string& localName) const;

private:
    struct FileCacheData {
        T File;
        std::vector<std::shared_ptr<WebFileUsageToken>> FileUsageTokens;
    };

    const FileHelper& _files;
    engine::HttpClient& _http;
    engine::StringMap<FileCacheData> _cache;
};

using ByteProcessor = LoadProcessor<BytesFile>;
using TextProcessor = LoadProcessor<TextFile>;
using TextureProcessor = LoadProcessor<TextureFile>;

// A sprite in use also keeps its texture for callers who ask for the texture.
class SpriteProcessor final : public LoadProcessor<SpriteFile> {
public:
    SpriteProcessor(const FileHelper& files, engine::HttpClient& http, TextureProcessor& textureProcessor)
        : LoadProcessor(files, http), _textureProcessor(textureProcessor) {}

    void CacheAndRegisterUsage(const std::string& localName,
                               const WebFileRequestResult<SpriteFile>& result) override;
    void UnregisterUsage(const WebFileUsageToken& token) override;

private:
    TextureProcessor& _textureProcessor;
};

}  // namespace data
