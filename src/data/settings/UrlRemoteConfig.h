#pragma once

#include <string>

namespace data {

// Some documents are made for newer builds only: "https://a.example/sets-3.json?version=150".
class UrlRemoteConfig final {
public:
    explicit UrlRemoteConfig(int versionCode) : _versionCode(versionCode) {}

    // Throws when the text is no address.
    bool IsAvailableForDownload(const std::string& url) const;

private:
    int _versionCode;
};

}  // namespace data
