#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace data {

// For testers: a game without Firebase. Read at the start.
class FirebaseStorage final : public ISaveSource {
public:
    explicit FirebaseStorage(IStorage& storage)
        : InitializeFirebase(storage, "firebase_cheats_initialize_firebase", true) {}

    ValueData<bool> InitializeFirebase;
};

}  // namespace data
