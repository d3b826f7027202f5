#pragma once

#include <cstdint>
#include <exception>
#include <optional>
#include <string>

#include "data/snapshot/Snapshot.h"
#include "data/snapshot/SnapshotConverter.h"
#include "sdk/cloud/Firestore.h"
#include "social/profile/IProfile.h"

namespace social {

// Another player, as the cloud knows them. That player wrote the document, so it may hold anything.
class RemoteUser {
public:
    RemoteUser() = default;
    explicit RemoteUser(sdk::CloudDocument document);

    std::string ID;
    std::string SocialID;  // the code that players give to their friends
    std::optional<sdk::CloudDocument> Document;
    data::Snapshot Snapshot{std::nullopt};

    bool IsValid() const { return Document && Snapshot.IsValid(); }

    // Returns a section of the snapshot. One that cannot be read is logged and counts as missing.
    template <class T>
    T Read(const data::SnapshotConverter& converter) const {
        try {
            return converter.Convert<T>(Snapshot);
        } catch (const std::exception& error) {
            LogUnreadable(error);
            return T{};
        }
    }

    // These three stay within what a player of this game can have, so that views need no checks.
    ProfileData Profile(const data::SnapshotConverter& converter) const;
    std::int64_t Points(const data::SnapshotConverter& converter) const;
    engine::DateTime InstallDate(const data::SnapshotConverter& converter) const;

private:
    void LogUnreadable(const std::exception& error) const;
};

}  // namespace social
