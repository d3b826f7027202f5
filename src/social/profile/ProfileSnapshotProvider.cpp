#include "social/profile/ProfileSnapshotProvider.h"

#include "data/snapshot/Snapshot.h"
#include "social/profile/ProfileStorage.h"

namespace social {

namespace {

constexpr const char* ProfileGroup = "Profile";

struct ProfileEntry {
    const char* key;
    data::ValueData<std::string> ProfileStorage::* stored;
    std::string ProfileSnapshot::* converted;
};
constexpr ProfileEntry ProfileEntries[] = {{"Name", &ProfileStorage::Name, &ProfileSnapshot::Name},
                                           {"Avatar", &ProfileStorage::AvatarID, &ProfileSnapshot::AvatarID},
                                           {"Skin", &ProfileStorage::SkinID, &ProfileSnapshot::SkinID}};

}  // namespace

void ProfileSnapshotProvider::Write(data::Snapshot& snapshot,
                                    const data::ISnapshotWriteOptions* /*options*/) {
    const auto& storage = _database.Get<ProfileStorage>();
    for (const ProfileEntry& entry : ProfileEntries) {
        snapshot.WriteNested(ProfileGroup, entry.key, (storage.*entry.stored).Value());
    }
}

void ProfileSnapshotProvider::Read(const data::Snapshot& snapshot,
                                   const data::ISnapshotReadOptions* /*options*/) {
    auto& storage = _database.Get<ProfileStorage>();
    for (const ProfileEntry& entry : ProfileEntries) {
        const auto* text = snapshot.TryReadNested<std::string>(ProfileGroup, entry.key);
        if (text) (storage.*entry.stored).SetValue(*text);
    }
}

ProfileSnapshot ProfileSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    ProfileSnapshot profile;
    for (const ProfileEntry& entry : ProfileEntries) {
        const auto* text = snapshot.TryReadNested<std::string>(ProfileGroup, entry.key);
        if (text) profile.*entry.converted = *text;
    }
    return profile;
}

}  // namespace social
