#pragma once

#include <string>

#include "engine/async/Task.h"
#include "engine/base/StringMap.h"

namespace engine {
class HttpClient;
}

namespace data {

class IStorage;

// Keeps the documents of settings whose text is an address. The file name in the address is the version of a
// document, so each one is downloaded once.
class RemoteConfigsHelper final {
public:
    RemoteConfigsHelper(IStorage& storage, engine::HttpClient& http) : _storage(storage), _http(http) {}

    // Takes the stored document of a setting, if there is one.
    void LoadFromStorage(const std::string& key);
    // Downloads the document unless it is there. A failed download changes nothing.
    engine::Task<> LoadJsonIfNeed(std::string key, std::string url);

    // Drops a stored document that is damaged, so that it is downloaded again.
    void Forget(const std::string& key);

    // `UpdateState` stores the last download, once the setting has accepted it. `ResetState` restores the
    // stored document instead.
    void UpdateState(const std::string& key);
    void ResetState(const std::string& key);

    // Returns null if there is no document for the setting.
    const std::string* GetJson(std::string_view key) const;

private:
    struct Document {
        std::string name;
        std::string json;
    };

    IStorage& _storage;
    engine::HttpClient& _http;
    engine::StringMap<Document> _documents;  // by the key of the setting
};

}  // namespace data
