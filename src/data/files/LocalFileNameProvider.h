#pragma once

#include <string>
#include <string_view>

namespace data {

// Names the local copy of a file.
class ILocalFileNameProvider {
public:
    virtual ~ILocalFileNameProvider() = default;
    virtual std::string GetFileName(const std::string& source) const = 0;
};

// A web address becomes 32 hexadecimal digits; "$name" and any other text name a local copy directly.
class LocalFileNameProvider final : public ILocalFileNameProvider {
public:
    static constexpr char StreamingAssetsPrefix = '$';

    std::string GetFileName(const std::string& source) const override;
    static bool IsStreamingAsset(std::string_view source) {
        return source.starts_with(StreamingAssetsPrefix);
    }
};

}  // namespace data
