#pragma once

#include <mutex>
#include <unordered_set>
#include <vector>

namespace core {

// A set that several threads may share. To walk over it, take a copy.
template <class T>
class SynchronizedHashSet {
public:
    SynchronizedHashSet() = default;
    explicit SynchronizedHashSet(std::unordered_set<T> elements) : _set(std::move(elements)) {}

    std::size_t Count() const {
        return Do([&] { return _set.size(); });
    }
    bool Contains(const T& element) const {
        return Do([&] { return _set.contains(element); });
    }
    void Add(T element) {
        Do([&] { _set.insert(std::move(element)); });
    }
    // Adds all elements atomically. Another shared collection is copied first, so two may be added to each
    // other.
    void AddRange(const std::vector<T>& elements) {
        Do([&] { _set.insert(elements.begin(), elements.end()); });
    }
    void AddRange(const SynchronizedHashSet& other) { AddRange(other.Copy()); }
    bool Remove(const T& element) {
        return Do([&] { return _set.erase(element) > 0; });
    }
    void Clear() {
        Do([&] { _set.clear(); });
    }
    std::vector<T> Copy() const {
        return Do([&] { return std::vector<T>(_set.begin(), _set.end()); });
    }

private:
    template <class Action>
    auto Do(const Action& action) const {
        const std::lock_guard lock(_root);
        return action();
    }

    mutable std::mutex _root;
    std::unordered_set<T> _set;
};

}  // namespace core
