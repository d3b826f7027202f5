#pragma once

#include <string>

namespace engine {
class Preferences;
}

namespace signin {

// The user who was last known to be signed in.
struct UserData {
    std::string FirebaseUserId;  // empty while nobody is
    std::string ProviderUserId;  // stays after a sign-out
    bool IsAnonymous = true;

    bool IsAuthenticate() const { return !FirebaseUserId.empty(); }
    std::string ToText() const;

    static void Fields(auto& f) {
        f("FirebaseUserId", &UserData::FirebaseUserId);
        f("ProviderUserId", &UserData::ProviderUserId);
        f("IsAnonymous", &UserData::IsAnonymous);
    }
};

// Keeps the `UserData` over restarts. A record that cannot be read is logged and counts as empty.
class UserDataProvider {
public:
    explicit UserDataProvider(engine::Preferences& preferences);
    void Save();

    UserData CurrentData;

private:
    engine::Preferences& _preferences;
};

}  // namespace signin
