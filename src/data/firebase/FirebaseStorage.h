#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace data {

// Stores the testers' switch that runs the game without Firebase. It is read at the start.
class FirebaseStorage final : public ISaveSource {
public:
    explicit FirebaseStorage(IStorage& storage)
        : InitializeFirebase(storage, "firebase_cheats_initialize_firebase", true) {}

    ValueData<bool> InitializeFirebase;
};

}  // namespace data
