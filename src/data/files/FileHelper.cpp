#include "data/files/FileHelper.h"

#include "engine/async/Background.h"
#include "engine/data/Files.h"
#include "engine/data/Resources.h"
#include "engine/data/RunFolder.h"
#include "engine/render/Texture.h"

namespace data {

using namespace engine;

namespace {

std::string Below(std::string place, const Folders& folders) {
    for (const std::string& folder : folders) place = JoinName(place, folder);
    return place;
}

}  // namespace

FileHelper::FileHelper(const RunFolder& folder, const Resources& resources, const std::string& shippedFolder)
    : _cacheFolder(JoinPath({folder.Data(), RootFolder})),
      _resources(resources),
      _shippedFolder(JoinPath({shippedFolder, RootFolder})) {}

std::string FileHelper::FilePath(const std::string& name, const Folders& folders) const {
    return JoinInside(Below(_cacheFolder, folders), name);
}

std::string FileHelper::StreamingAssetFilePath(const std::string& name, const Folders& folders) const {
    return JoinInside(Below(_shippedFolder, folders), name);
}

std::string FileHelper::FilePathLocale(const std::string& name, const Folders& folders) {
    return JoinInside(Below(RootFolder, folders), name);
}

Task<> FileHelper::SaveFile(const std::string& name, std::string content, const Folders& folders) const {
    const std::string path = FilePath(name, folders);
    CreateFolder(path.substr(0, path.rfind('/')));
    return WriteFileAsync(path, std::move(content));
}

Task<> FileHelper::SaveFile(const std::string& name, const Texture& texture, const Folders& folders) const {
    // A texture keeps its pixels only in the graphics memory.
    const std::optional<Picture> picture = DecodePicture(texture.Encoded());
    if (!picture) throw std::invalid_argument("the pixels of " + texture.name + " cannot be read");
    return SaveFile(name, std::string(picture->pixels.begin(), picture->pixels.end()), folders);
}

std::optional<std::string> FileHelper::GetBytes(const std::string& name, const Folders& folders) const {
    return ReadFile(FilePath(name, folders));
}

std::optional<std::string> FileHelper::GetText(const std::string& name, const Folders& folders) const {
    return ReadText(FilePath(name, folders));
}

void FileHelper::DeleteFile(const std::string& name, const Folders& folders) const {
    engine::DeleteFile(FilePath(name, folders));
}

std::string FileHelper::Find(FilePlace place, const std::string& name, const Folders& folders,
                             bool isPicture) const try {
    if (place == FilePlace::Resource) {
        return _resources.FileOf(FilePathLocale(name, folders),
                                 isPicture ? Resources::Kind::Picture : Resources::Kind::Text);
    }
    const bool isShipped = place == FilePlace::Shipped;
    const std::string path = isShipped ? StreamingAssetFilePath(name, folders) : FilePath(name, folders);
    return FileExists(path) ? path : "";
} catch (const UnsafeNameError&) {
    return {};
}

bool FileHelper::Has(const std::string& name, const Folders& folders) const try {
    return _resources.Has(FilePathLocale(name, folders)) ||
           FileExists(StreamingAssetFilePath(name, folders)) || FileExists(FilePath(name, folders));
} catch (const UnsafeNameError&) {
    return false;
}

Task<bool> FileHelper::HasAsync(std::string name, Folders folders) const {
    try {
        if (_resources.Has(FilePathLocale(name, folders))) co_return true;
        const auto exists = [shipped = StreamingAssetFilePath(name, folders),
                             cached = FilePath(name, folders)] {
            return FileExists(shipped) || FileExists(cached);
        };
        co_return co_await InBackground(exists);
    } catch (const UnsafeNameError&) {
        co_return false;
    }
}

}  // namespace data
