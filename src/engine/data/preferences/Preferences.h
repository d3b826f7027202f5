#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Event.h"
#include "engine/base/Owner.h"
#include "engine/base/StringMap.h"
#include "engine/data/preferences/PreferencesCopy.h"
#include "engine/data/preferences/PreferencesFile.h"

namespace engine {

// The game's small persistent values: texts, 32-bit integers and floats by key.
//
// All are in memory. What changes in a frame is stored together at the end of that frame, so a game that is
// killed at any moment loses at most the frame it was in, and never half of one.
//
// A copy follows within seconds. At the start the newer of the two counts, if it is whole; so if you delete
// or edit the file by hand, delete the copy, too.
class Preferences final : public Owner {
public:
    explicit Preferences(const std::string& path);
    ~Preferences() override;

    // This is the last moment to set values that must reach the disk together with those of this frame.
    Event<> WillStore;

    bool Has(std::string_view key) const;  // whatever kind the value has
    // The fallback is also returned for a value of another type, which is logged.
    std::string GetString(std::string_view key, std::string_view fallback = {}) const;
    std::int32_t GetInt(std::string_view key, std::int32_t fallback = 0) const;
    float GetFloat(std::string_view key, float fallback = 0) const;

    void SetString(std::string_view key, std::string_view value);
    void SetInt(std::string_view key, std::int32_t value);
    void SetFloat(std::string_view key, float value);
    void Delete(std::string_view key);
    void DeleteAll();

    // Marks a value that changes in every frame. It is stored with the next other change, or after a second.
    void StoreWithOthers(std::string_view key);

    // Stores now instead of at the end of the frame.
    void Save();
    // Stores so that the values also survive a power cut. It is meant for pause and quit and may take a few
    // frames' time.
    void SaveToDisk();
    // Empties the store for good: it takes nothing more in this run. Without this, services that save at quit
    // would write a deleted account's progress back.
    void Seal();

private:
    struct Entry {
        PreferenceValue value;
        std::uint64_t fingerprint = 0;  // as it counts in the stamp
        bool isChanged = false;
        bool isStoredWithOthers = false;
    };
    using Entries = StringMap<Entry>;

    void Read(const std::string& path);
    template <class Kind>
    const Kind* Find(std::string_view key) const;
    template <class Kind, class Value>
    void Set(std::string_view key, const Value& value);
    void MarkChanged(Entries::value_type& entry);
    void EndFrame();
    void Commit();
    void Stamp();
    std::string CopyAll() const;

    PreferencesFile _file;
    PreferencesCopy _copy;
    PreferencesStamp _stamp;
    PreferenceValue _stampValue;
    Entries _entries;
    std::vector<Entries::value_type*> _changed;
    bool _isSealed = false;
    bool _hasFailed = false;
    double _dueTime;  // when the changes must be stored, by the real clock
    std::uint64_t _revisionToCopy = 0;
    double _nextCopyTime = 0;
};

}  // namespace engine
