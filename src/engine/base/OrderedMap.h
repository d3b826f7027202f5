#pragma once

#include <algorithm>
#include <stdexcept>
#include <utility>
#include <vector>

namespace engine {

// A small map that keeps its entries in the order in which they were added. Look-ups go through the list, so
// it is meant for dozens of entries, not for thousands.
template <class Key, class Value>
class OrderedMap {
public:
    using key_type = Key;
    using mapped_type = Value;
    using value_type = std::pair<Key, Value>;

    OrderedMap() = default;
    OrderedMap(std::initializer_list<value_type> entries) : _entries(entries) {}

    auto begin() { return _entries.begin(); }
    auto end() { return _entries.end(); }
    auto begin() const { return _entries.begin(); }
    auto end() const { return _entries.end(); }
    std::size_t size() const { return _entries.size(); }
    bool empty() const { return _entries.empty(); }

    template <class K>
    Value* Find(const K& key) {
        const auto found =
            std::ranges::find_if(_entries, [&](const value_type& e) { return e.first == key; });
        return found == _entries.end() ? nullptr : &found->second;
    }
    template <class K>
    const Value* Find(const K& key) const {
        return const_cast<OrderedMap*>(this)->Find(key);
    }
    template <class K>
    bool contains(const K& key) const {
        return Find(key) != nullptr;
    }
    template <class K>
    const Value& at(const K& key) const {
        if (const Value* value = Find(key)) return *value;
        throw std::out_of_range("the map has no such key");
    }

    // An existing entry keeps its place.
    template <class K>
    Value& operator[](const K& key) {
        if (Value* value = Find(key)) return *value;
        return _entries.emplace_back(Key(key), Value()).second;
    }
    // Adds an entry without a look-up. The key must be new.
    Value& Append(Key key, Value value) {
        return _entries.emplace_back(std::move(key), std::move(value)).second;
    }
    template <class K>
    bool erase(const K& key) {
        return std::erase_if(_entries, [&](const value_type& entry) { return entry.first == key; }) > 0;
    }
    void clear() { _entries.clear(); }

    friend bool operator==(const OrderedMap& a, const OrderedMap& b) { return a._entries == b._entries; }

private:
    std::vector<value_type> _entries;
};

}  // namespace engine
