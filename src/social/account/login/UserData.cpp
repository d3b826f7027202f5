/*
 * Loads the record of the last user when constructed and writes it back as JSON on Save. Changes
 * to CurrentData stay in memory until then.
 */
#include "social/account/login/UserData.h"

#include <fmt/format.h>

#include "engine/base/Log.h"
#include "engine/data/json/JsonSerializer.h"
#include "engine/data/preferences/Preferences.h"

namespace signin {

namespace {

constexpr const char* RecordKey = "singIn_data";  // players' devices hold it in this spelling

}  // namespace

std::string UserData::ToText() const {
    return fmt::format("FirebaseUserid = {0}\nProviderUserId = {1}\nIsAnonymous = {2}\nIsAuthenticate = {3}",
                       FirebaseUserId, ProviderUserId, IsAnonymous, IsAuthenticate());
}

UserDataProvider::UserDataProvider(engine::Preferences& preferences) : _preferences(preferences) {
    if (!preferences.Has(RecordKey)) return;
    try {
        // The assignment happens only once Deserialize has returned, so if it throws, CurrentData
        // keeps its defaults: no user, and anonymous.
        CurrentData = engine::JsonSerializer().Deserialize<UserData>(preferences.GetString(RecordKey));
    } catch (const std::exception& error) {
        engine::LogException(error, "the stored sign-in");
    }
}

void UserDataProvider::Save() {
    _preferences.SetString(RecordKey, engine::JsonSerializer().Serialize(CurrentData));
}

}  // namespace signin
