/*
 * Keeps key-value settings in memory and brings changes to a file in batches. Setters change
 * `_entries` and queue the entry in `_changed`; `EndFrame` commits the queue in one transaction
 * once `_dueTime` has come, and starts a background copy when the existing one is behind. A stamp
 * with a revision and a sum of fingerprints goes with the values, so that loading can tell whether
 * the file holds what was written and whether the copy is newer. `Stamp` has to run before changed
 * values go into the file or a copy.
 */
#include "engine/data/preferences/Preferences.h"

#include <limits>
#include <utility>

#include "engine/async/FrameLoop.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"

namespace engine {

namespace {

constexpr double LongestRide = 1;        // seconds until a value that waits for others is stored alone
constexpr double PauseAfterFailure = 1;  // a full disk is not asked in every frame
constexpr double PauseBetweenCopies = 5;
constexpr double Never = std::numeric_limits<double>::infinity();

}  // namespace

Preferences::Preferences(const std::string& path) : _file(path), _copy(path + ".copy"), _dueTime(Never) {
    Read(path);
    FrameLoop::Current().At(FrameStep::Commit).Subscribe(this, &Preferences::EndFrame);
}

Preferences::~Preferences() {
    SaveToDisk();
}

void Preferences::Read(const std::string& path) {
    PreferenceValues values = _file.ReadAll();
    const bool isEmpty = values.empty();
    std::optional<std::uint64_t> revision = PreferencesStamp::Verify(values);
    std::optional<PreferencesCopy::Content> copy = _copy.Read();
    // An empty `revision` is less than any number, so a file that fails the check gives way to a
    // readable copy. With revision 5 in the file and 4 in the copy, the file stays.
    const bool isRestored = copy && copy->revision > revision;
    if (isRestored) {
        if (!isEmpty) _file.BeginAnew();
        LogError(path + " lacks what was stored last: the game goes on with its copy");
        values = std::move(copy->values);
        revision = copy->revision;
    } else if (!isEmpty && !revision) {
        LogError(path + " is not what was written, and there is no copy: the game goes on with it");
    }
    for (auto& [key, value] : values) {
        const std::uint64_t fingerprint = PreferencesStamp::Fingerprint(key, value);
        _stamp.sum += fingerprint;
        auto& entry = *_entries.emplace(key, Entry{std::move(value), fingerprint}).first;
        // The file lacks these values or a valid stamp for them, so the next commit has to write
        // them all.
        if (isRestored || !revision) MarkChanged(entry);
    }
    _revisionToCopy = _stamp.revision = revision.value_or(0);
    _stamp.WriteTo(_stampValue);
}

// A deleted key stays in `_entries` with an empty value, so that the deletion itself can be
// written.
bool Preferences::Has(std::string_view key) const {
    const auto found = _entries.find(key);
    return found != _entries.end() && !std::holds_alternative<std::monostate>(found->second.value);
}

template <class Kind>
const Kind* Preferences::Find(std::string_view key) const {
    const auto found = _entries.find(key);
    if (found == _entries.end()) return nullptr;
    const auto* value = std::get_if<Kind>(&found->second.value);
    if (!value && Has(key)) LogError("the stored \"" + found->first + "\" is of another kind");
    return value;
}

std::string Preferences::GetString(std::string_view key, std::string_view fallback) const {
    const auto* value = Find<std::string>(key);
    return value ? *value : std::string(fallback);
}

std::int32_t Preferences::GetInt(std::string_view key, std::int32_t fallback) const {
    const auto* value = Find<std::int32_t>(key);
    return value ? *value : fallback;
}

float Preferences::GetFloat(std::string_view key, float fallback) const {
    const auto* value = Find<float>(key);
    return value ? *value : fallback;
}

// An equal value returns early and causes no write. A value of another kind, or a deleted one, is
// replaced with the new kind.
template <class Kind, class Value>
void Preferences::Set(std::string_view key, const Value& value) {
    if (_isSealed) return;
    auto found = _entries.find(key);
    if (found == _entries.end()) found = _entries.emplace(key, Entry{}).first;
    auto* old = std::get_if<Kind>(&found->second.value);
    if (old && *old == value) return;
    if (old) {
        *old = value;
    } else {
        found->second.value = Kind(value);
    }
    MarkChanged(*found);
}

void Preferences::SetString(std::string_view key, std::string_view value) {
    Set<std::string>(key, value);
}
void Preferences::SetInt(std::string_view key, std::int32_t value) {
    Set<std::int32_t>(key, value);
}
void Preferences::SetFloat(std::string_view key, float value) {
    Set<float>(key, value);
}

void Preferences::Delete(std::string_view key) {
    const auto found = _entries.find(key);
    if (found == _entries.end() || std::holds_alternative<std::monostate>(found->second.value)) return;
    found->second.value = {};
    MarkChanged(*found);
}

void Preferences::DeleteAll() {
    for (auto& entry : _entries) {
        if (std::holds_alternative<std::monostate>(entry.second.value)) continue;
        entry.second.value = {};
        MarkChanged(entry);
    }
}

// Creates an empty entry for a new key, which `Has` still denies. Later changes to it ride along
// with others or wait a second, and do not by themselves call for a new copy.
void Preferences::StoreWithOthers(std::string_view key) {
    _entries[std::string(key)].isStoredWithOthers = true;
}

// A key stored with others that changes at 10.0 is due at 11.0; another key changing at 10.2 pulls
// the due time to 10.2, and both are stored together. After a failure the time stays where
// `Commit` put it.
void Preferences::MarkChanged(Entries::value_type& entry) {
    const double now = RealTime();
    if (!_hasFailed) _dueTime = std::min(_dueTime, entry.second.isStoredWithOthers ? now + LongestRide : now);
    if (entry.second.isChanged) return;
    entry.second.isChanged = true;
    // The pointers are kept until a commit succeeds, so entries must stay at their address and
    // must not be erased meanwhile.
    _changed.push_back(&entry);
}

void Preferences::EndFrame() {
    WillStore.RaiseAll();
    const double now = RealTime();
    if (now >= _dueTime) Commit();
    if (_copy.Revision() >= _revisionToCopy || now < _nextCopyTime) return;
    _nextCopyTime = now + PauseBetweenCopies;
    // Stamps the pending changes first: `CopyAll` takes the current values, and the stamp beside
    // them has to match.
    Commit();
    _copy.WriteInBackground(CopyAll(), _stamp.revision);
}

void Preferences::Stamp() {
    ++_stamp.revision;
    for (auto* changed : _changed) {
        auto& [key, entry] = *changed;
        // Replaces the old fingerprint in the sum: with 7 and 9 the sum is 16, and when 9 becomes
        // 4 it is 11. A repeat after a failed commit takes off and adds the same number.
        _stamp.sum -= std::exchange(entry.fingerprint, PreferencesStamp::Fingerprint(key, entry.value));
        _stamp.sum += entry.fingerprint;
        if (!entry.isStoredWithOthers) _revisionToCopy = _stamp.revision;
    }
    _stamp.WriteTo(_stampValue);
}

std::string Preferences::CopyAll() const {
    // The copy of a long history has half a megabyte, which should not be moved while it grows.
    constexpr std::size_t MostBytesAround = 12;  // a key and a value have their kind and lengths with them
    std::size_t size = 256;                      // for the stamp
    for (const auto& [key, entry] : _entries) {
        const auto* text = std::get_if<std::string>(&entry.value);
        size += MostBytesAround + key.size() + (text ? text->size() : 0);
    }
    std::string bytes;
    bytes.reserve(size);
    for (const auto& [key, entry] : _entries) PreferencesCopy::Append(bytes, key, entry.value);
    PreferencesCopy::Append(bytes, PreferencesStamp::Key, _stampValue);
    return bytes;
}

// The values stay marked as changed until they are stored, so nothing is lost while the disk is full.
void Preferences::Commit() {
    if (_changed.empty()) return;
    Stamp();
    // The stamp goes into the same transaction as the values, so that the two stay in step. After
    // the first failure the remaining steps are skipped.
    bool isStored = _file.Begin() && _file.Write(PreferencesStamp::Key, _stampValue);
    for (const auto* entry : _changed) isStored = isStored && _file.Write(entry->first, entry->second.value);
    isStored = isStored && _file.Commit();
    if (!isStored) {
        if (!_hasFailed) LogError("preferences cannot be stored, will try again: " + _file.LastError());
        _file.RollBack();
        _hasFailed = true;
        _dueTime = RealTime() + PauseAfterFailure;
        return;
    }
    if (_hasFailed) LogInfo("preferences are stored again");
    _hasFailed = false;
    _dueTime = Never;
    for (auto* entry : _changed) entry->second.isChanged = false;
    _changed.clear();
}

void Preferences::Save() {
    WillStore.RaiseAll();
    Commit();
}

void Preferences::SaveToDisk() {
    Save();
    _file.Flush();
    // Compares with the latest revision, not with `_revisionToCopy`, so changes that called for no
    // copy get into this one.
    if (_copy.Revision() < _stamp.revision) _copy.Write(CopyAll(), _stamp.revision);
}

void Preferences::Seal() {
    DeleteAll();
    // Set before storing, because `SaveToDisk` raises `WillStore`, and what its handlers set would
    // otherwise be stored again.
    _isSealed = true;
    SaveToDisk();
}

}  // namespace engine
