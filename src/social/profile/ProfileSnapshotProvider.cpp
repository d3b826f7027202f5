/*
 * Carries the player's name, avatar and skin between the storage and a snapshot, along with the
 * time of the player's last choice, which settles conflicts. A full read writes straight to the
 * storage, unless the same player has chosen later on this device. A partial read takes over only
 * a newer choice and goes through the profile, which skips blank texts and raises its change
 * event.
 */
#include "social/profile/ProfileSnapshotProvider.h"

#include "data/snapshot/Snapshot.h"
#include "social/profile/IProfile.h"
#include "social/profile/ProfileStorage.h"

namespace social {

namespace {

constexpr const char* ProfileGroup = "Profile";
constexpr const char* ChosenAt = "ChosenAt";

// Ties a snapshot key to its two members, so that writing, reading and converting share one table.
// A further value also needs a place in `PartialRead`, which names the three itself.
struct ProfileEntry {
    const char* key;
    data::ValueData<std::string> ProfileStorage::* stored;
    std::string ProfileSnapshot::* converted;
};
constexpr ProfileEntry ProfileEntries[] = {{"Name", &ProfileStorage::Name, &ProfileSnapshot::Name},
                                           {"Avatar", &ProfileStorage::AvatarID, &ProfileSnapshot::AvatarID},
                                           {"Skin", &ProfileStorage::SkinID, &ProfileSnapshot::SkinID}};

// Returns 0 if the snapshot tells no time, or one that is still to come.
std::int64_t ReadChosenAt(const data::Snapshot& snapshot) {
    const auto* time = snapshot.TryReadNested<std::int64_t>(ProfileGroup, ChosenAt);
    // A time ahead of this device's clock would outrank the choices made here until the clock
    // caught up. At 5000, a time of 4000 is kept and 6000 becomes 0.
    return time && *time <= engine::DateTime::UtcNow().ToUnixMilliseconds() ? *time : 0;
}

}  // namespace

void ProfileSnapshotProvider::Write(data::Snapshot& snapshot,
                                    const data::ISnapshotWriteOptions* /*options*/) {
    const auto& storage = _database.Get<ProfileStorage>();
    for (const ProfileEntry& entry : ProfileEntries) {
        snapshot.WriteNested(ProfileGroup, entry.key, (storage.*entry.stored).Value());
    }
    snapshot.WriteNested(ProfileGroup, ChosenAt, storage.ChosenAt.Value());
}

void ProfileSnapshotProvider::Read(const data::Snapshot& snapshot,
                                   const data::ISnapshotReadOptions* /*options*/) {
    auto& storage = _database.Get<ProfileStorage>();
    // The player may have chosen the own one since, without a network.
    if (snapshot.IsOfSamePlayer() && storage.ChosenAt > ReadChosenAt(snapshot)) return;
    // A value the snapshot lacks keeps what is stored.
    for (const ProfileEntry& entry : ProfileEntries) {
        const auto* text = snapshot.TryReadNested<std::string>(ProfileGroup, entry.key);
        if (text) (storage.*entry.stored).SetValue(*text);
    }
    storage.ChosenAt.SetValue(ReadChosenAt(snapshot));
}

void ProfileSnapshotProvider::PartialRead(const data::Snapshot& snapshot) {
    const std::int64_t chosenAt = ReadChosenAt(snapshot);
    auto& own = _database.Get<ProfileStorage>().ChosenAt;
    // An equal time is no news: with 500 stored, 500 and 0 stop here and 501 goes on.
    if (chosenAt <= own) return;
    own.SetValue(chosenAt);
    const ProfileSnapshot profile = Convert(snapshot);
    // `Choose` would stamp the present time over the one just stored and make the other device's
    // choice look like a new one.
    _profile.Update(profile.Name, profile.AvatarID, profile.SkinID);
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
