#include "social/friends/SocialSnapshotProvider.h"

#include "data/snapshot/Snapshot.h"
#include "social/friends/SocialIDGenerator.h"
#include "social/friends/SocialStorage.h"

namespace social {

SocialSnapshotProvider::SocialSnapshotProvider(data::IDatabase& database)
    : _storage(database.Get<SocialStorage>()) {}

void SocialSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* /*options*/) {
    if (const std::string code = _storage.ID; !code.empty()) snapshot.Write(Key, code);
}

void SocialSnapshotProvider::Read(const data::Snapshot& snapshot,
                                  const data::ISnapshotReadOptions* /*options*/) {
    PartialRead(snapshot);
}

// A snapshot without a code leaves the stored one alone. The last account's code was forgotten at the
// sign-in, so a stored one was made for this account while the snapshot was on its way.
void SocialSnapshotProvider::PartialRead(const data::Snapshot& snapshot) {
    const auto* code = snapshot.TryRead<std::string>(Key);
    if (code && SocialIDGenerator::IsCode(*code)) _storage.ID.SetValue(*code);
}

}  // namespace social
