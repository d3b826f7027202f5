#pragma once

#include <algorithm>
#include <mutex>
#include <stdexcept>
#include <vector>

namespace core {

// A list that several threads may share. To walk over it, take a copy. A place outside of it throws
// `std::out_of_range`.
template <class T>
class SynchronizedList {
public:
    SynchronizedList() = default;
    explicit SynchronizedList(std::vector<T> elements) : _list(std::move(elements)) {}

    std::size_t Count() const {
        return Do([&] { return _list.size(); });
    }
    T Get(std::size_t index) const {
        return Do([&] { return _list.at(index); });
    }
    void Set(std::size_t index, T element) {
        Do([&] { _list.at(index) = std::move(element); });
    }
    // Returns -1 if the element is not in the list.
    std::ptrdiff_t IndexOf(const T& element) const {
        return Do([&] { return Find(element); });
    }
    bool Contains(const T& element) const { return IndexOf(element) >= 0; }
    void Add(T element) {
        Do([&] { _list.push_back(std::move(element)); });
    }
    void Insert(std::size_t index, T element) {
        Do([&] { _list.insert(_list.begin() + Checked(index, _list.size() + 1), std::move(element)); });
    }
    // Removes the first equal element.
    bool Remove(const T& element) {
        return Do([&] {
            const std::ptrdiff_t index = Find(element);
            if (index >= 0) _list.erase(_list.begin() + index);
            return index >= 0;
        });
    }
    void RemoveAt(std::size_t index) {
        Do([&] { _list.erase(_list.begin() + Checked(index, _list.size())); });
    }
    void Clear() {
        Do([&] { _list.clear(); });
    }
    std::vector<T> CopyList() const {
        return Do([&] { return _list; });
    }

private:
    template <class Action>
    auto Do(const Action& action) const {
        const std::lock_guard lock(_root);
        return action();
    }
    std::ptrdiff_t Find(const T& element) const {
        const auto found = std::ranges::find(_list, element);
        return found == _list.end() ? -1 : found - _list.begin();
    }
    static std::ptrdiff_t Checked(std::size_t index, std::size_t end) {
        if (index >= end) throw std::out_of_range("there is no such place in the list");
        return static_cast<std::ptrdiff_t>(index);
    }

    mutable std::mutex _root;
    std::vector<T> _list;
};

}  // namespace core
