#pragma once

#include <concepts>
#include <cstddef>
#include <memory>
#include <stdexcept>
#include <utility>

namespace engine {

class Owner;
template <class T>
class Task;

// What must not outlive its owner: a subscription, a running task, a tween. It ends with the owner at the
// latest, and there is no way to make one without.
class Belonging {
public:
    Belonging(const Belonging&) = delete;
    Belonging& operator=(const Belonging&) = delete;

protected:
    Belonging() = default;
    virtual ~Belonging() { Leave(); }

    void BelongTo(Owner& owner);
    void Leave();
    Owner* GetOwner() const { return _owner; }

    // This is called once, after the link to the owner is cut. It may delete this object.
    virtual void OnOwnerEnded() = 0;

private:
    friend class Owner;
    Owner* _owner = nullptr;
    Belonging* _older = nullptr;
    Belonging* _newer = nullptr;
};

// Tells references whether their target still lives.
struct Life {
    int references = 1;
    bool ended = false;

    static void Release(Life* life) {
        if (life && --life->references == 0) delete life;
    }
};

// An object to which subscriptions, tasks and tweens belong and to which others may hold a `Ref`.
//
// Its lifetime ends before its destructor runs, so that nothing of it is called while its members die. The
// container and the scene see to that for all they own; for others there is `MakeOwned`.
class Owner {
public:
    Owner() = default;
    Owner(const Owner&) = delete;
    Owner& operator=(const Owner&) = delete;
    virtual ~Owner();

    // Ends all that belongs to this object, youngest first, and makes every `Ref` to it read as gone.
    void EndLifetime();
    bool HasEnded() const { return _ended; }

    // Lets a task run on by itself until it or this object ends. An error in it is logged.
    void Start(Task<void> task);

private:
    friend class Belonging;
    template <class T>
    friend class Ref;
    Life* ShareLife() const;

    Belonging* _youngest = nullptr;
    mutable Life* _life = nullptr;
    bool _ended = false;
};

class GoneError : public std::logic_error {
public:
    GoneError() : std::logic_error("the object is gone") {}
};

// A checked reference to somebody else's object: empty from the moment that object's lifetime ends.
// Everything that is kept across a frame or a wait is kept this way.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) : _target(target) {
        if (target) _life = OwnerOf(target).ShareLife();
    }
    Ref(const Ref& other) : _target(other._target), _life(other._life) { Hold(); }
    Ref(Ref&& other) noexcept
        : _target(std::exchange(other._target, nullptr)), _life(std::exchange(other._life, nullptr)) {}
    template <class U>
        requires std::convertible_to<U*, T*>
    Ref(const Ref<U>& other) : _target(other.Get()), _life(other._life) {
        Hold();
    }
    ~Ref() { Life::Release(_life); }

    Ref& operator=(Ref other) noexcept {
        std::swap(_target, other._target);
        std::swap(_life, other._life);
        return *this;
    }

    T* Get() const { return _life && !_life->ended ? _target : nullptr; }
    explicit operator bool() const { return Get() != nullptr; }
    T& operator*() const {
        if (!Get()) throw GoneError();
        return *_target;
    }
    T* operator->() const { return &**this; }
    friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }

private:
    template <class U>
    friend class Ref;

    static const Owner& OwnerOf(const T* target) {
        if constexpr (std::derived_from<T, Owner>) {
            return *target;
        } else {
            // T is an interface here, so the class behind it must be an Owner.
            return dynamic_cast<const Owner&>(*target);
        }
    }
    void Hold() {
        if (_life) ++_life->references;
    }

    T* _target = nullptr;
    Life* _life = nullptr;
};

struct EndThenDelete {
    template <class T>
    void operator()(T* object) const {
        object->EndLifetime();
        delete object;
    }
};

// A unique pointer that ends the lifetime of its object before the members die.
template <class T>
using Owned = std::unique_ptr<T, EndThenDelete>;

template <class T, class... Args>
Owned<T> MakeOwned(Args&&... args) {
    return Owned<T>(new T(std::forward<Args>(args)...));
}

}  // namespace engine
