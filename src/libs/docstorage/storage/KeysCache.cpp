/*
 * Builds the keys for wrapped storages and remembers them by the requested key. `RequireKey` asks
 * `GetKey`, which calls the `BuildKey` of the derived class only on the first request.
 */
#include "libs/docstorage/storage/KeysCache.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Format.h"

namespace docstorage {

const std::string& IKeysCache::RequireKey(const std::string& key) {
    const Text& built = GetKey(key);
    if (!built) throw std::invalid_argument("no key was built for " + key);
    return *built;
}

const Text& KeysCacheBase::GetKey(const std::string& key) {
    if (const auto found = _keys.find(key); found != _keys.end()) return found->second;
    // A missing key is remembered too, so a builder that gave none is not asked again.
    return _keys.emplace(key, BuildKey(key)).first->second;
}

Text KeysCacheBuilder::BuildKey(const std::string& keyRequest) const {
    return _buildKey ? _buildKey(keyRequest, _keyStorage) : std::nullopt;
}

Text KeysCacheSymbolReplaced::BuildKey(const std::string& keyRequest) const {
    std::string key = keyRequest;
    // Different requests can meet in one key: replacing '.' by '_' turns both "a.b" and "a_b" into
    // "a_b".
    std::ranges::replace(key, _oldChar, _newChar);
    return key;
}

Text KeysCacheTemplate::BuildKey(const std::string& keyRequest) const {
    return _keyStorage.empty() ? keyRequest : engine::FormatText(_keyStorage, {keyRequest});
}

}  // namespace docstorage
