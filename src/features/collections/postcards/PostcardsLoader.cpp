/*
 * Numbers the postcards and brings their pictures from the server or the device. A number is
 * turned into an address by PictureUrl, and that address is the key for caching, loading and local
 * lookup alike. LoadNext hands out numbers and starts downloads without waiting for them, while
 * Load and TryGetLocal serve a picture that is to be shown.
 */
#include "features/collections/postcards/PostcardsLoader.h"

#include <fmt/format.h>

#include "data/files/WebFileLoader.h"
#include "data/storage/CountUp.h"
#include "engine/data/http/Address.h"
#include "features/collections/postcards/PostcardsStorage.h"

namespace postcards {

using data::SpriteFile;

namespace {

const data::Folders FoldersPath{"Postcards"};

}  // namespace

// With 2 themes of 3 pictures, postcard 5 belongs to theme 5 % 2 = 1 and has the number (5 / 2 +
// 1) % 3 = 0. Postcard 6 starts over with theme 0 and number 1.
std::string PictureUrl(const PostcardsSettings& settings, std::int64_t postcard) {
    const auto themes = std::ssize(settings.Themes);
    // Default settings have no themes and a picture count of 0, so this check also stops them
    // before the divisions below.
    if (postcard < 0 || themes == 0)
        throw std::out_of_range(fmt::format("there is no postcard {}", postcard));
    const std::string theme = engine::UrlEncode(settings.Themes[static_cast<std::size_t>(postcard % themes)]);
    const std::int64_t number = (postcard / themes + 1) % settings.PostcardsInTheme;
    const char* slash = settings.DownloadURL.ends_with('/') ? "" : "/";
    return fmt::format("{0}{1}{2}/{2}_{3}.jpg", settings.DownloadURL, slash, theme, number);
}

PostcardsLoader::PostcardsLoader(data::WebFileLoader& files,
                                 data::IConfigProvider<PostcardsSettings>& settings,
                                 data::IDatabase& database)
    : _files(files), _settings(settings), _storage(database.Get<PostcardsStorage>()) {}

int PostcardsLoader::LoadNext() {
    // The counter moves on before the download starts, so a failed download does not give the
    // number back.
    const int index = CountUp(_storage.PostcardIndex) - 1;
    const int extra = index >= LoadMoreAfter ? ExtraLoaded : 0;
    // Postcards 0 and 1 fetch only themselves; postcard 2 fetches 2 and 3. The sum is made in 64
    // bits so that it cannot overflow an int.
    for (int ahead = 0; ahead <= extra; ++ahead) Start(Cache(std::int64_t{index} + ahead));
    return index;
}

// A picture that does not come now is asked for again when it is shown.
engine::Task<> PostcardsLoader::Cache(std::int64_t index) {
    co_await _files.CacheAsync<SpriteFile>(GetUrl(index), {}, FoldersPath);
}

engine::Task<HeldPicture> PostcardsLoader::Load(int postcard) {
    // The address is taken once, so settings that change during the wait cannot make the two
    // lookups differ.
    const std::string url = GetUrl(postcard);
    HeldPicture local(co_await _files.TryGetLocalAsync<SpriteFile>(url, FoldersPath));
    if (local) co_return local;
    co_return HeldPicture(co_await _files.GetAsync<SpriteFile>(url));
}

// GetUrl throws for a negative number or for settings without themes. Here that ends as an empty
// picture, just like a file that is not on the device.
HeldPicture PostcardsLoader::TryGetLocal(int postcard) {
    try {
        return HeldPicture(_files.TryGetLocal<SpriteFile>(GetUrl(postcard), FoldersPath));
    } catch (const std::exception&) {
        return {};
    }
}

}  // namespace postcards
