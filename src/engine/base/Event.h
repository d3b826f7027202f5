#pragma once

#include <array>
#include <cstring>
#include <functional>
#include <memory>
#include <vector>

#include "engine/base/Owner.h"

namespace engine {

// Tells one handler of a subscriber from its others: the bytes of a pointer to member function.
using HandlerId = std::array<std::byte, 2 * sizeof(void*)>;

// The part of an event that does not depend on its arguments.
class EventBase {
public:
    EventBase(const EventBase&) = delete;
    EventBase& operator=(const EventBase&) = delete;

    // Removes all handlers of this subscriber.
    void Unsubscribe(const Owner* subscriber);
    void Clear();
    bool HasSubscribers() const;

protected:
    struct Entry : Belonging {
        ~Entry() override = default;
        void Add(Owner& subscriber) { BelongTo(subscriber); }
        void Remove();
        void OnOwnerEnded() override { removed = true; }

        const Owner* subscriber = nullptr;
        HandlerId id{};
        bool removed = false;
    };

    // The list of handlers. It outlives the event during a raise, since a handler may destroy the event's
    // owner.
    struct Entries {
        std::vector<std::unique_ptr<Entry>> list;
        int raising = 0;
        void Sweep();
    };

    // Marks a raise in progress. Removed entries stay in place until the last raise is over.
    class Raising {
    public:
        explicit Raising(const std::shared_ptr<Entries>& entries) : _entries(entries) { ++_entries->raising; }
        ~Raising() {
            if (--_entries->raising == 0) _entries->Sweep();
        }
        Raising(const Raising&) = delete;
        Raising& operator=(const Raising&) = delete;

    private:
        std::shared_ptr<Entries> _entries;
    };

    EventBase() = default;
    ~EventBase();
    void Insert(Owner* subscriber, HandlerId id, std::unique_ptr<Entry> entry);
    void Remove(const Owner* subscriber, const HandlerId& id);
    static void LogFailure();

    std::shared_ptr<Entries> _entries;
};

// Handlers run in the order of subscription, inside the call that raises. A handler that is removed meanwhile
// is not called any more; one that is added meanwhile waits for the next raise.
template <class... Args>
class Event : public EventBase {
public:
    using Handler = std::function<void(Args...)>;

    void Subscribe(Owner* subscriber, Handler handler) { Add(subscriber, HandlerId{}, std::move(handler)); }

    template <class T, class Base>
    void Subscribe(T* subscriber, void (Base::*method)(Args...)) {
        Add(subscriber, IdOf(method), [subscriber, method](Args... args) { (subscriber->*method)(args...); });
    }

    using EventBase::Unsubscribe;
    template <class T, class Base>
    void Unsubscribe(T* subscriber, void (Base::*method)(Args...)) {
        Remove(subscriber, IdOf(method));
    }

    // The first error ends the call and reaches the caller.
    void Raise(Args... args) const {
        Call([&](const Handler& handler) { handler(args...); });
    }

    // Each error is logged and the next handler runs.
    void RaiseAll(Args... args) const {
        Call([&](const Handler& handler) {
            try {
                handler(args...);
            } catch (...) {
                LogFailure();
            }
        });
    }

private:
    struct Call1 : Entry {
        explicit Call1(Handler function) : handler(std::move(function)) {}
        Handler handler;
    };

    template <class Method>
    static HandlerId IdOf(Method method) {
        static_assert(sizeof(method) == sizeof(HandlerId));
        HandlerId id;
        std::memcpy(id.data(), &method, sizeof(method));
        return id;
    }

    void Add(Owner* subscriber, HandlerId id, Handler handler) {
        Insert(subscriber, id, std::make_unique<Call1>(std::move(handler)));
    }

    template <class Function>
    void Call(const Function& call) const {
        if (!_entries) return;
        const auto entries = _entries;
        const Raising raising(entries);
        const std::size_t count = entries->list.size();
        for (std::size_t i = 0; i < count; ++i) {
            // The entry is looked up anew each time, since a handler may add others, which moves the list.
            const auto& entry = static_cast<const Call1&>(*entries->list[i]);
            if (!entry.removed) call(entry.handler);
        }
    }
};

}  // namespace engine
