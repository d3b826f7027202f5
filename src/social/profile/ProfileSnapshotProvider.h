#pragma once

#include <string>

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/SnapshotConverter.h"

namespace data {
class IDatabase;
}

namespace social {

class IProfile;

// The profile of another player, out of his snapshot. What is missing there is empty.
struct ProfileSnapshot {
    std::string Name;
    std::string AvatarID;
    std::string SkinID;
};

// Takes the profile to the cloud and back. Other players' games query these keys, so they must stay.
class ProfileSnapshotProvider final : public data::IFirestoreSnapshotProvider,
                                      public data::ISnapshotConverterT<ProfileSnapshot> {
public:
    ProfileSnapshotProvider(data::IDatabase& database, IProfile& profile)
        : _database(database), _profile(profile) {}

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    // A value that the snapshot lacks stays as it is, and so does all that the same player has chosen later.
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    // Takes the profile if the player has chosen it later than the one on the device.
    void PartialRead(const data::Snapshot& snapshot) override;
    ProfileSnapshot Convert(const data::Snapshot& snapshot) const override;

private:
    data::IDatabase& _database;
    IProfile& _profile;
};

}  // namespace social
