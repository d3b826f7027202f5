/*
 * Decides by the version in an address whether this build may download the document.
 */
#include "data/settings/UrlRemoteConfig.h"

#include <stdexcept>

#include "engine/base/Numbers.h"
#include "engine/data/http/Address.h"

namespace data {

using namespace engine;

namespace {

// A missing or unreadable number counts as 0, which means no demand.
int Version(const Address& address, std::string_view parameter) {
    const std::string* text = address.Find(parameter);
    return text ? ParseInt(*text).value_or(0) : 0;
}

}  // namespace

bool UrlRemoteConfig::IsAvailableForDownload(const std::string& url) const {
    const auto address = Address::Parse(url);
    if (!address) throw std::invalid_argument("Invalid url " + url);
    const int version = Version(*address, "version");
    // With "version=150" build 149 is refused and 150 accepted.
    return _versionCode >= (version != 0 ? version : Version(*address, "version_android"));
}

}  // namespace data
