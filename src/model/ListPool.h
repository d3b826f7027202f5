#pragma once

#include <mutex>
#include <utility>
#include <vector>

namespace model {

// Lends lists, so that walking over constraints allocates nothing. It is the only thing that grids of
// different threads share, hence the lock.
template <class T>
class ListPool {
public:
    static std::vector<T> Get() {
        ListPool& pool = Instance();
        const std::lock_guard lock(pool._lock);
        if (pool._list.empty()) {
            ++pool._countAll;
            return {};
        }
        std::vector<T> list = std::move(pool._list.back());
        pool._list.pop_back();
        return list;
    }

    static void Release(std::vector<T> list) {
        ListPool& pool = Instance();
        const std::lock_guard lock(pool._lock);
        list.clear();
        if (pool._list.size() < pool._maxSize) {
            pool._list.push_back(std::move(list));
        } else {
            --pool._countAll;
        }
    }

    static void Clear() {
        ListPool& pool = Instance();
        const std::lock_guard lock(pool._lock);
        pool._list.clear();
        pool._countAll = 0;
    }

    // Counts the lists that exist, lent ones included.
    static int CountAll() {
        ListPool& pool = Instance();
        const std::lock_guard lock(pool._lock);
        return pool._countAll;
    }

private:
    ListPool() { _list.reserve(10); }
    static ListPool& Instance() {
        static ListPool instance;
        return instance;
    }

    std::mutex _lock;
    std::vector<std::vector<T>> _list;
    std::size_t _maxSize = 100;
    int _countAll = 0;
};

}  // namespace model
