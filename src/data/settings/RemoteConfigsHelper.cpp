/*
 * Holds a document for each setting in memory, with a copy in storage under two keys, one for the
 * name and one for the text. A download changes only the memory; UpdateState then writes it to
 * storage, or ResetState goes back to what is stored. Names alone are compared, so a changed
 * document needs a new file name to be noticed.
 */
#include "data/settings/RemoteConfigsHelper.h"

#include "data/storage/IStorage.h"
#include "engine/base/Log.h"
#include "engine/data/http/Address.h"
#include "engine/data/http/HttpClient.h"

namespace data {

using namespace engine;

namespace {

std::string GetKeyNameConfig(const std::string& key) {
    return "rc_helper_key_name_config_" + key;
}
std::string GetKeyValue(const std::string& key) {
    return "rc_helper_key_value_" + key;
}

std::string NameOf(const std::string& url) {
    const auto address = Address::Parse(url);
    return address ? address->FileNameWithoutExtension() : "";
}

}  // namespace

void RemoteConfigsHelper::LoadFromStorage(const std::string& key) {
    if (_storage.HasKey(GetKeyNameConfig(key))) {
        _documents[key] = {_storage.GetData<std::string>(GetKeyNameConfig(key)),
                           _storage.GetData<std::string>(GetKeyValue(key))};
    } else {
        _documents.erase(key);
    }
}

Task<> RemoteConfigsHelper::LoadJsonIfNeed(std::string key, std::string url) {
    const std::string name = NameOf(url);
    // With "lives_3" in memory, an address that ends in "lives_3.json" causes no request.
    if (const auto known = _documents.find(key); known != _documents.end() && known->second.name == name) {
        co_return;
    }
    const HttpResponse response = co_await _http.Request({.address = url}).Wait();
    if (response.result == HttpResult::Success) {
        _documents[key] = {name, response.body};
    } else {
        LogInfo("[Internet] " + url + " was not downloaded: " + response.error);
    }
}

void RemoteConfigsHelper::Forget(const std::string& key) {
    // Both places are cleared, or LoadFromStorage would bring the damaged document back.
    _documents.erase(key);
    _storage.DeleteKey(GetKeyNameConfig(key));
    _storage.DeleteKey(GetKeyValue(key));
}

void RemoteConfigsHelper::UpdateState(const std::string& key) {
    const auto document = _documents.find(key);
    if (document == _documents.end()) return;
    _storage.SetData<std::string>(GetKeyNameConfig(key), document->second.name);
    _storage.SetData<std::string>(GetKeyValue(key), document->second.json);
}

void RemoteConfigsHelper::ResetState(const std::string& key) {
    // If nothing was stored before, the reload erases the refused download, and the next load
    // requests it again.
    if (_documents.contains(key)) LoadFromStorage(key);
}

const std::string* RemoteConfigsHelper::GetJson(std::string_view key) const {
    const auto document = _documents.find(key);
    // The pointer leads into _documents, so it must not be kept beyond a change to this entry.
    return document == _documents.end() ? nullptr : &document->second.json;
}

}  // namespace data
