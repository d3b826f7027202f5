/*
 * Takes an address apart once, in the constructor, so that later queries only search the stored
 * parts.
 */
#include "core/links/DeepLink.h"

#include "engine/base/Text.h"
#include "engine/data/http/Address.h"

namespace core {

using namespace engine;

DeepLink::DeepLink(std::string_view link) {
    const auto address = Address::Parse(link);
    // Every field stays empty here, the URL too.
    if (!address) return;
    _url = link;
    _host = address->host;
    _scheme = address->scheme;
    _parameters = address->query;
}

DeepLink::DeepLink(std::string_view link, Parameters parameters) : DeepLink(link) {
    // The given list replaces the query of the link, even when the link did not parse.
    _parameters = std::move(parameters);
}

std::vector<std::string> DeepLink::Get(std::string_view name) const {
    std::vector<std::string> values;
    for (const auto& [key, value] : _parameters) {
        if (ToLower(key) == ToLower(name)) values.push_back(value);
    }
    return values;
}

}  // namespace core
