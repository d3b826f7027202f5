#pragma once

#include "data/files/WebFileRequestResult.h"
#include "engine/async/Task.h"
#include "engine/base/Owner.h"
#include "features/collections/postcards/PostcardsSettings.h"

namespace data {
class IDatabase;
class WebFileLoader;
}  // namespace data

namespace postcards {

class PostcardsStorage;

// A loaded picture, or none. It stays in the loader's memory until the last `HeldPicture` of it is gone.
class HeldPicture {
public:
    HeldPicture() = default;
    explicit HeldPicture(data::WebFileRequestResult<data::SpriteFile> file) : _file(std::move(file)) {}
    HeldPicture(HeldPicture&&) = default;
    HeldPicture& operator=(HeldPicture other) noexcept {
        std::swap(_file, other._file);
        return *this;
    }
    ~HeldPicture() {
        if (_file.UsageToken) _file.UsageToken->Return();
    }

    explicit operator bool() const { return _file.NotEmpty(); }
    const data::SpriteFile& Sprite() const { return _file.Value; }

private:
    data::WebFileRequestResult<data::SpriteFile> _file;
};

// The themes take turns. Within a theme the pictures go 1, 2, … and end with 0; then all come again.
std::string PictureUrl(const PostcardsSettings& settings, std::int64_t postcard);

// Numbers the postcards and fetches their pictures from the server.
class PostcardsLoader final : public engine::Owner {
public:
    // From this postcard on, the player is likely to stay, and so many more pictures are fetched ahead.
    static constexpr int LoadMoreAfter = 2;
    static constexpr int ExtraLoaded = 1;

    PostcardsLoader(data::WebFileLoader& files, data::IConfigProvider<PostcardsSettings>& settings,
                    data::IDatabase& database);

    // Returns the number of the postcard for a new event, and begins to download it.
    int LoadNext();
    std::string GetUrl(std::int64_t index) const { return PictureUrl(_settings.Get(), index); }
    // The result is empty if the download fails. Offline it waits for a network.
    engine::Task<HeldPicture> Load(int postcard);
    // Returns the picture if it is on the device. This never downloads and never throws.
    HeldPicture TryGetLocal(int postcard);

private:
    engine::Task<> Cache(std::int64_t index);

    data::WebFileLoader& _files;
    data::IConfigProvider<PostcardsSettings>& _settings;
    PostcardsStorage& _storage;
};

}  // namespace postcards
