#include "data/files/WebFileLoader.h"

#include <stdexcept>

#include "engine/async/Combine.h"
#include "engine/data/http/Address.h"
#include "engine/data/http/HttpClient.h"

namespace data {

using namespace engine;

namespace {

constexpr FilePlace SearchOrder[] = {FilePlace::Shipped, FilePlace::Resource, FilePlace::Cache};

}  // namespace

WebFileLoader::WebFileLoader(const RunFolder& folder, const Resources& resources, HttpClient& http)
    : _files(folder, resources, "assets/shipped"),
      _http(http),
      _byteProcessor(_files, http),
      _textProcessor(_files, http),
      _textureProcessor(_files, http),
      _spriteProcessor(_files, http, _textureProcessor) {}

template <class T>
LoadProcessor<T>& WebFileLoader::Processor() {
    if constexpr (std::same_as<T, BytesFile>) {
        return _byteProcessor;
    } else if constexpr (std::same_as<T, TextFile>) {
        return _textProcessor;
    } else if constexpr (std::same_as<T, TextureFile>) {
        return _textureProcessor;
    } else {
        return _spriteProcessor;
    }
}

template <class T>
WebFileRequestResult<T> WebFileLoader::CreateRequestResultWithToken(const std::string& localFileName,
                                                                    const T& file) {
    if (!file) return {};
    const auto release = [loader = Ref<WebFileLoader>(this)](WebFileUsageToken& token) {
        if (loader) loader->Processor<T>().UnregisterUsage(token);
    };
    WebFileRequestResult<T> result{file, std::make_shared<WebFileUsageToken>(localFileName, release)};
    Processor<T>().CacheAndRegisterUsage(localFileName, result);
    return result;
}

// The work belongs to the loader, so it goes on for the others when the one who asked first is gone.
template <class T>
Completion<T> WebFileLoader::Join(Waiters<T>& waiters, const std::string& url,
                                  const std::function<Task<T>()>& begin) {
    if (const auto running = waiters.find(url); running != waiters.end()) return running->second;
    Completion<T> work = Share(*this, begin());
    waiters.emplace(url, work);
    Start(Forget(waiters, url));
    return work;
}

// Forgets the request in the frame after its end, when all waiters have registered their use. Whatever the
// outcome, the next request begins anew.
template <class T>
Task<> WebFileLoader::Forget(Waiters<T>& waiters, std::string url) {
    co_await waiters.find(url)->second.End();
    co_await NextFrame();
    waiters.erase(waiters.find(url));
}

template <class T>
WebFileRequestResult<T> WebFileLoader::TryGetLocal(const std::string& url, const Folders& folders) {
    if (url.empty()) return {};
    const std::string localFileName = _localFileNameProvider.GetFileName(url);
    T file = Processor<T>().TryGetCache(localFileName);
    for (const FilePlace place : SearchOrder) {
        if (!file) file = Processor<T>().Load(place, localFileName, folders);
    }
    return CreateRequestResultWithToken(localFileName, file);
}

template <class T>
Task<WebFileRequestResult<T>> WebFileLoader::TryGetLocalAsync(std::string url, Folders folders) {
    if (url.empty()) co_return {};
    const std::string localFileName = _localFileNameProvider.GetFileName(url);
    T file = Processor<T>().TryGetCache(localFileName);
    if (!file) {
        const auto begin = [&] { return TryGetLocalAsyncPrivate<T>(url, folders); };
        // A search in one folder says nothing about another.
        const std::string search = FileHelper::FilePathLocale(localFileName, folders);
        file = co_await Join<T>(std::get<Kind<T>>(_kinds).localFileLoadResultWaiters, search, begin).Wait();
    }
    co_return CreateRequestResultWithToken(localFileName, file);
}

template <class T>
Task<T> WebFileLoader::TryGetLocalAsyncPrivate(std::string url, Folders folders) {
    const std::string localFileName = _localFileNameProvider.GetFileName(url);
    for (const FilePlace place : SearchOrder) {
        if (T file = co_await Processor<T>().LoadAsync(place, localFileName, folders)) co_return file;
    }
    co_return T();
}

template <class T>
Task<WebFileRequestResult<T>> WebFileLoader::GetAsync(std::string url, SaveError onSaveError,
                                                      Folders folders) {
    WebFileRequestResult<T> local = co_await TryGetLocalAsync<T>(url, folders);
    if (local.Value) co_return local;
    const auto begin = [&] { return GetAsyncPrivate<T>(url, onSaveError, folders); };
    const T file = co_await Join<T>(std::get<Kind<T>>(_kinds).webFileLoadResultWaiters, url, begin).Wait();
    co_return CreateRequestResultWithToken(_localFileNameProvider.GetFileName(url), file);
}

template <class T>
Task<T> WebFileLoader::GetAsyncPrivate(std::string url, SaveError onSaveError, Folders folders) {
    LoadResultContainer<T> download = co_await LoadWebAsync<T>(url);
    if (!download.Error.empty()) co_return T();
    co_await TrySave(url, std::move(download.Data), onSaveError, folders);
    co_return download.Value;
}

template <class T>
Task<LoadResultContainer<T>> WebFileLoader::LoadWebAsync(std::string url) {
    if (!Address::IsWellFormed(url)) throw std::invalid_argument("not a web address: " + url);
    while (_http.IsOffline()) co_await NextFrame();
    co_return co_await Processor<T>().LoadWeb(url);
}

template <class T>
Task<bool> WebFileLoader::CacheAsync(std::string url, SaveError onSaveError, Folders folders) {
    const std::string localFileName = _localFileNameProvider.GetFileName(url);
    if (co_await Processor<T>().HasAsync(localFileName, folders)) co_return true;
    LoadResultContainer<T> download = co_await LoadWebAsync<T>(url);
    if (!download.Error.empty()) co_return false;
    // A file that cannot be saved stays in memory for this run, since its token is never returned.
    if (!co_await TrySave(url, std::move(download.Data), onSaveError, folders)) {
        CreateRequestResultWithToken(localFileName, download.Value);
    }
    co_return true;
}

Task<bool> WebFileLoader::TrySave(std::string url, std::string content, SaveError onSaveError,
                                  Folders folders) {
    try {
        co_await _files.SaveFile(_localFileNameProvider.GetFileName(url), std::move(content), folders);
        co_return true;
    } catch (const std::exception& error) {
        if (onSaveError) onSaveError(error.what());
    }
    co_return false;
}

#define FOR_KIND(T)                                                                                     \
    template Task<WebFileRequestResult<T>> WebFileLoader::GetAsync<T>(std::string, SaveError, Folders); \
    template WebFileRequestResult<T> WebFileLoader::TryGetLocal<T>(const std::string&, const Folders&); \
    template Task<WebFileRequestResult<T>> WebFileLoader::TryGetLocalAsync<T>(std::string, Folders);    \
    template Task<bool> WebFileLoader::CacheAsync<T>(std::string, SaveError, Folders);                  \
    template LoadProcessor<T>& WebFileLoader::Processor<T>();
FOR_KIND(BytesFile)
FOR_KIND(TextFile)
FOR_KIND(TextureFile)
FOR_KIND(SpriteFile)
#undef FOR_KIND

}  // namespace data
