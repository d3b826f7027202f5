#pragma once

#include <functional>
#include <string>
#include <tuple>

#include "data/files/LoadProcessor.h"
#include "data/files/LocalFileNameProvider.h"
#include "engine/async/Completion.h"

namespace data {

// The one way to a file that is named by a web address: from memory, from a local copy or, failing those,
// from the web, after which it is saved for the next time. T is one of the four kinds:
//
//     const auto picture = co_await loader.GetAsync<SpriteFile>(address);
//     if (picture.NotEmpty()) …                          later: picture.UsageToken->Return()
//
// However many ask at once, a file is loaded once.
class WebFileLoader final : public engine::Owner {
public:
    using SaveError = std::function<void(const std::string& message)>;

    WebFileLoader(const engine::RunFolder& folder, const engine::Resources& resources,
                  engine::HttpClient& http);

    // Downloads what has no local copy and waits for a network if there is none. The result is empty if the
    // download fails. Throws for an invalid address.
    template <class T>
    engine::Task<WebFileRequestResult<T>> GetAsync(std::string url, SaveError onSaveError = {},
                                                   Folders folders = {});

    // Never downloads. Empty when there is no local copy.
    template <class T>
    WebFileRequestResult<T> TryGetLocal(const std::string& url, const Folders& folders = {});
    template <class T>
    engine::Task<WebFileRequestResult<T>> TryGetLocalAsync(std::string url, Folders folders = {});

    // Makes sure that there is a local copy for later, and returns whether there is.
    template <class T>
    engine::Task<bool> CacheAsync(std::string url, SaveError onSaveError = {}, Folders folders = {});

    template <class T>
    bool Has(const std::string& url, const Folders& folders = {}) {
        return Processor<T>().Has(_localFileNameProvider.GetFileName(url), folders);
    }
    template <class T>
    engine::Task<bool> HasAsync(std::string url, Folders folders = {}) {
        co_return co_await Processor<T>().HasAsync(_localFileNameProvider.GetFileName(url), folders);
    }

private:
    // Work that is going on, by address.
    template <class T>
    using Waiters = engine::StringMap<engine::Completion<T>>;
    template <class T>
    struct Kind {
        Waiters<T> webFileLoadResultWaiters;
        Waiters<T> localFileLoadResultWaiters;
    };

    template <class T>
    LoadProcessor<T>& Processor();
    template <class T>
    WebFileRequestResult<T> CreateRequestResultWithToken(const std::string& localFileName, const T& file);

    template <class T>
    engine::Completion<T> Join(Waiters<T>& waiters, const std::string& url,
                               const std::function<engine::Task<T>()>& begin);
    template <class T>
    static engine::Task<> Forget(Waiters<T>& waiters, std::string url);

    template <class T>
    engine::Task<T> TryGetLocalAsyncPrivate(std::string url, Folders folders);
    template <class T>
    engine::Task<T> GetAsyncPrivate(std::string url, SaveError onSaveError, Folders folders);
    template <class T>
    engine::Task<LoadResultContainer<T>> LoadWebAsync(std::string url);
    engine::Task<bool> TrySave(std::string url, std::string content, SaveError onSaveError, Folders folders);

    FileHelper _files;
    engine::HttpClient& _http;
    LocalFileNameProvider _localFileNameProvider;
    ByteProcessor _byteProcessor;
    TextProcessor _textProcessor;
    TextureProcessor _textureProcessor;
    SpriteProcessor _spriteProcessor;
    std::tuple<Kind<BytesFile>, Kind<TextFile>, Kind<TextureFile>, Kind<SpriteFile>> _kinds;
};

}  // namespace data
