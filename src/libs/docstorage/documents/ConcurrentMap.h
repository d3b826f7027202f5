/*
 * Guards a sorted map with one mutex, which each operation takes for its whole length. Readers get
 * copies of values, keys or entries, so nothing they hold points into the map after the lock is
 * gone. Two calls in a row are two separate locks: between Contains and Get another thread may
 * remove the key.
 */
#pragma once

#include <map>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

namespace docstorage {

// A map from texts that several threads may share, one operation at a time. To walk over it, take a copy.
template <class Value>
class ConcurrentMap {
public:
    using Entries = std::map<std::string, Value>;

    ConcurrentMap() = default;
    ConcurrentMap(Entries entries) : _entries(std::move(entries)) {}
    // A mutex cannot be copied, so the new map gets its own and takes the entries through Copy,
    // which locks the source meanwhile.
    ConcurrentMap(const ConcurrentMap& other) : _entries(other.Copy()) {}
    ConcurrentMap& operator=(const ConcurrentMap&) = delete;

    // A missing key gives the empty value of the type.
    Value Get(const std::string& key) const {
        const std::lock_guard lock(_guard);
        const auto found = _entries.find(key);
        // An empty value may mean a missing key or a key stored with an empty value; Contains
        // tells them apart.
        return found == _entries.end() ? Value() : found->second;
    }
    bool Contains(const std::string& key) const {
        const std::lock_guard lock(_guard);
        return _entries.contains(key);
    }
    int Count() const {
        const std::lock_guard lock(_guard);
        return static_cast<int>(_entries.size());
    }
    std::vector<std::string> Keys() const {
        const std::lock_guard lock(_guard);
        std::vector<std::string> keys;
        for (const auto& entry : _entries) keys.push_back(entry.first);
        return keys;
    }
    Entries Copy() const {
        const std::lock_guard lock(_guard);
        return _entries;
    }

    void Set(const std::string& key, Value value) {
        const std::lock_guard lock(_guard);
        _entries.insert_or_assign(key, std::move(value));
    }
    void Remove(const std::string& key) {
        const std::lock_guard lock(_guard);
        _entries.erase(key);
    }
    void Clear() {
        const std::lock_guard lock(_guard);
        _entries.clear();
    }

private:
    // Mutable because const readers lock it too. It is not recursive, so a method that holds it
    // must not call another locking method of the same map.
    mutable std::mutex _guard;
    Entries _entries;
};

}  // namespace docstorage
