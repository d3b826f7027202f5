#include "data/files/LoadProcessor.h"

#include <filesystem>
#include <stdexcept>

#include "data/files/LocalFileNameProvider.h"
#include "engine/async/Background.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/http/HttpClient.h"
#include "engine/render/Sprite.h"
#include "engine/render/Texture.h"

namespace data {

using namespace engine;

namespace {

template <class T>
constexpr bool IsPicture = std::same_as<T, TextureFile> || std::same_as<T, SpriteFile>;

// Makes the value of a file's bytes, away from the main thread. Only a picture can fail.
template <class T>
T Make(const std::string& name, const std::string& content) {
    if constexpr (std::same_as<T, BytesFile>) {
        return std::make_shared<const std::vector<char>>(content.begin(), content.end());
    } else if constexpr (std::same_as<T, TextFile>) {
        return std::make_shared<const std::string>(content);
    } else if constexpr (std::same_as<T, TextureFile>) {
        TextureFile texture = Texture::Preview(name, content);
        if (!texture) throw std::runtime_error(name + " holds no picture");
        return texture;
    } else {
        return Sprite::Of(Make<TextureFile>(name, content));
    }
}

// Pictures from the resources are marked, so that one can see where they came from.
std::string NameOf(FilePlace place, const std::string& path, const std::string& localName) {
    if (place == FilePlace::Cache) return path;
    if (place == FilePlace::Shipped) return localName;
    return LocalFileNameProvider::StreamingAssetsPrefix + std::filesystem::path(path).stem().string();
}

template <class T>
T Read(const std::string& path, const std::string& name) {
    const std::optional<std::string> content = std::same_as<T, TextFile> ? ReadText(path) : ReadFile(path);
    return content ? Make<T>(name, *content) : T();
}

void LogFailure(const std::exception& error) {
    LogError(std::string("[WebFileLoader] Incorrect thread [") + error.what() + "]");
}

// The place that a kind of file is not loaded from counts as empty.
template <class T>
std::string FindFile(const FileHelper& files, FilePlace place, const std::string& localName,
                     const Folders& folders) {
    if (place == FilePlace::Shipped && !IsPicture<T>) return {};
    return files.Find(place, localName, folders, IsPicture<T>);
}

}  // namespace

template <class T>
bool LoadProcessor<T>::Has(const std::string& localName, const Folders& folders) const {
    return _cache.contains(localName) || _files.Has(localName, folders);
}

template <class T>
Task<bool> LoadProcessor<T>::HasAsync(std::string localName, Folders folders) const {
    if (_cache.contains(localName)) co_return true;
    co_return co_await _files.HasAsync(localName, folders);
}

template <class T>
T LoadProcessor<T>::Load(FilePlace place, const std::string& localName, const Folders& folders) const {
    try {
        const std::string path = FindFile<T>(_files, place, localName, folders);
        if (!path.empty()) return Read<T>(path, NameOf(place, path, localName));
    } catch (const std::exception& error) {
        LogFailure(error);
    }
    return {};
}

template <class T>
Task<T> LoadProcessor<T>::LoadAsync(FilePlace place, const std::string& localName,
                                    const Folders& folders) const {
    try {
        const std::string path = FindFile<T>(_files, place, localName, folders);
        if (path.empty()) co_return T();
        const std::string name = NameOf(place, path, localName);
        co_return co_await InBackground([path, name] { return Read<T>(path, name); });
    } catch (const std::exception& error) {
        LogFailure(error);
    }
    co_return T();
}

template <class T>
Task<LoadResultContainer<T>> LoadProcessor<T>::LoadWeb(std::string url) const {
    LoadResultContainer<T> container;
    try {
        container.Data = (co_await _http.Get(url)).body;
        auto make = [url, content = container.Data] { return Make<T>(url, content); };
        container.Value = co_await InBackground(std::move(make));
    } catch (const std::exception& error) {
        container.Error = *error.what() ? error.what() : "unknown error";
    }
    co_return container;
}

template <class T>
void LoadProcessor<T>::CacheAndRegisterUsage(const std::string& localName,
                                             const WebFileRequestResult<T>& result) {
    auto found = _cache.find(localName);
    if (found == _cache.end()) found = _cache.emplace(localName, FileCacheData{result.Value, {}}).first;
    found->second.FileUsageTokens.push_back(result.UsageToken);
}

template <class T>
void LoadProcessor<T>::UnregisterUsage(const WebFileUsageToken& token) {
    const auto found = _cache.find(token.FileLocalName);
    if (found == _cache.end()) return;
    auto& tokens = found->second.FileUsageTokens;
    std::erase_if(tokens, [&](const auto& held) { return held.get() == &token; });
    if (tokens.empty()) _cache.erase(found);
}

template <class T>
T LoadProcessor<T>::TryGetCache(const std::string& localName) const {
    const auto found = _cache.find(localName);
    return found == _cache.end() ? T() : found->second.File;
}

template class LoadProcessor<BytesFile>;
template class LoadProcessor<TextFile>;
template class LoadProcessor<TextureFile>;
template class LoadProcessor<SpriteFile>;

void SpriteProcessor::CacheAndRegisterUsage(const std::string& localName,
                                            const WebFileRequestResult<SpriteFile>& result) {
    _textureProcessor.CacheAndRegisterUsage(localName, {result.Value->SourceTexture(), result.UsageToken});
    LoadProcessor::CacheAndRegisterUsage(localName, result);
}

void SpriteProcessor::UnregisterUsage(const WebFileUsageToken& token) {
    LoadProcessor::UnregisterUsage(token);
    _textureProcessor.UnregisterUsage(token);
}

}  // namespace data
