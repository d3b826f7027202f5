#pragma once

#include <functional>
#include <string>

#include "engine/base/StringMap.h"
#include "libs/docstorage/Text.h"

namespace docstorage {

// Gives the key under which a wrapped storage keeps a value.
class IKeysCache {
public:
    virtual ~IKeysCache() = default;
    virtual const Text& GetKey(const std::string& key) = 0;

    // Throws `std::invalid_argument` if there is no key, since no storage can work without one.
    const std::string& RequireKey(const std::string& key);
};

// Builds each key once and remembers it.
class KeysCacheBase : public IKeysCache {
public:
    const Text& GetKey(const std::string& key) override;

protected:
    virtual Text BuildKey(const std::string& keyRequest) const { return keyRequest; }

private:
    engine::StringMap<Text> _keys;
};

// Lets a function build the keys. Without a function there are none.
class KeysCacheBuilder final : public KeysCacheBase {
public:
    using Build = std::function<Text(const std::string& keyRequest, const std::string& keyStorage)>;
    KeysCacheBuilder(std::string keyStorage, Build buildKey)
        : _keyStorage(std::move(keyStorage)), _buildKey(std::move(buildKey)) {}

private:
    Text BuildKey(const std::string& keyRequest) const override;

    std::string _keyStorage;
    Build _buildKey;
};

// Puts a prefix before each key.
class KeysCacheConcatenated final : public KeysCacheBase {
public:
    explicit KeysCacheConcatenated(std::string keyStorage) : _keyStorage(std::move(keyStorage)) {}

private:
    Text BuildKey(const std::string& keyRequest) const override { return _keyStorage + keyRequest; }

    std::string _keyStorage;
};

// Replaces a character that the wrapped storage does not allow in its keys.
class KeysCacheSymbolReplaced final : public KeysCacheBase {
public:
    KeysCacheSymbolReplaced(char oldChar, char newChar) : _oldChar(oldChar), _newChar(newChar) {}

private:
    Text BuildKey(const std::string& keyRequest) const override;

    char _oldChar;
    char _newChar;
};

// Puts each key into a template such as "user_{0}". An empty template leaves the keys as they are.
class KeysCacheTemplate final : public KeysCacheBase {
public:
    explicit KeysCacheTemplate(std::string keyStorage) : _keyStorage(std::move(keyStorage)) {}

private:
    Text BuildKey(const std::string& keyRequest) const override;

    std::string _keyStorage;
};

}  // namespace docstorage
