#pragma once

#include "libs/docstorage/storage/IStorage.h"

namespace engine {
class Preferences;
}

namespace docstorage {

// Keeps the values in the preferences: a bool as 1 or 0, a long and a date as decimal text. Reading a long or
// a date from a key that holds anything else throws.
class StoragePreferences final : public IStorage {
public:
    explicit StoragePreferences(engine::Preferences& preferences) : _preferences(preferences) {}

    void Write(Key key, const StoredValue& value) override;
    StoredValue Read(Key key, const StoredValue& defaultValue) override;
    bool Has(Key key) override;

private:
    engine::Preferences& _preferences;
};

}  // namespace docstorage
