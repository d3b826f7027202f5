#pragma once

#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <tuple>
#include <unordered_map>
#include <vector>

#include "engine/base/Owner.h"

namespace engine {

class Component;
class Container;

// Services with one of these three interfaces are made when their scope starts. The hooks run in binding
// order, disposal in the reverse one.
class IInitializable {
public:
    virtual ~IInitializable() = default;
    virtual void Initialize() = 0;
};
class ITickable {
public:
    virtual ~ITickable() = default;
    virtual void Tick() = 0;  // each frame
};
class IDisposable {
public:
    virtual ~IDisposable() = default;
    virtual void Dispose() = 0;  // when the scope ends, while all others still live
};

// Thrown when a needed service is not bound, or when two services need each other. The text holds the chain
// of needs.
class WiringError : public std::logic_error {
public:
    using std::logic_error::logic_error;
};

// Every service of an interface, in binding order, own scope before parents: `const All<ILoadable>&`.
template <class T>
class All : public std::vector<T*> {};

// A service that is made at its first use, which lets two services know each other: `const Lazy<IScreens>&`.
template <class T>
class Lazy {
public:
    Lazy() = default;
    explicit Lazy(Container& container) : _container(&container) {}
    T& operator*() const;
    T* operator->() const { return &**this; }

private:
    Container* _container = nullptr;
    mutable T* _service = nullptr;
};

using TypeKey = const void*;
template <class T, std::size_t Count = 0, class... Args>
T* MakeWith(Container& container, Args&&... args);

template <class T>
inline char typeTag;  // not const, so that no linker folds two of them
template <class T>
TypeKey KeyOf() {
    return &typeTag<std::remove_cv_t<T>>;
}
template <class T>
std::string_view NameOf() {
    std::string_view text = __PRETTY_FUNCTION__;
    text.remove_prefix(text.find("T = ") + 4);
    return text.substr(0, text.size() - 1);
}

// One service of a scope: how it is made and as what it can be asked for.
struct Binding {
    struct Face {
        TypeKey key;
        void* (*cast)(void* service);
    };

    std::string_view name;
    Face self;
    std::vector<Face> faces;
    std::function<void*(Container&)> make;
    void (*endLifetime)(void* service) = nullptr;
    void (*destroy)(void* service) = nullptr;  // null if the container does not own the service
    IInitializable* (*asInitializable)(void*) = nullptr;
    ITickable* (*asTickable)(void*) = nullptr;
    IDisposable* (*asDisposable)(void*) = nullptr;
    bool isEager = false;

    void* service = nullptr;
    bool isBeingMade = false;
};

// Sets the options of a binding that was just made.
template <class T>
class Binder {
public:
    Binder(Container& container, Binding& binding) : _container(container), _binding(binding) {}

    // Names the interfaces under which others can ask for the service; without them it answers to its class.
    template <class... Interfaces>
    Binder& As() {
        (_binding.faces.push_back({KeyOf<Interfaces>(), &Cast<Interfaces>}), ...);
        return *this;
    }
    Binder& AsSelf() {
        _binding.faces.push_back(_binding.self);
        return *this;
    }
    // Has the service made when the scope starts, not at its first use.
    Binder& Eager() {
        _binding.isEager = true;
        return *this;
    }
    // Gives values that the constructor takes before its injected services.
    template <class... Args>
    Binder& With(Args... args);
    Binder& From(std::function<T*(Container&)> make) {
        _binding.make = std::move(make);
        return *this;
    }

    template <class Interface>
    static void* Cast(void* service) {
        return static_cast<Interface*>(static_cast<T*>(service));
    }

private:
    Container& _container;
    Binding& _binding;
};

// Makes and keeps the services of one scope: the whole run, a scene, a screen or a level. A class lists what
// it needs as references in its constructor, and the container reads that list:
//
//     container.Bind<HintsService>().As<IHintsService>();
//
// There is one instance per scope. What a scope does not offer it asks of its parent.
class Container {
public:
    explicit Container(Container* parent = nullptr);
    ~Container();
    Container(const Container&) = delete;
    Container& operator=(const Container&) = delete;

    template <class T>
    Binder<T> Bind() {
        Binding& binding = Add<T>();
        if constexpr (std::is_base_of_v<Component, T>) {
            // A component belongs to its node, not to the container. `From` says how it is made, mostly from
            // a template.
            binding.make = [](Container&) -> void* { ThrowMissing(NameOf<T>()); };
        } else {
            binding.make = [](Container& container) -> void* { return MakeWith<T>(container); };
            binding.destroy = [](void* service) { delete static_cast<T*>(service); };
        }
        return {*this, binding};
    }
    // Binds an object that somebody else owns and that outlives this scope. A component gets its own services
    // before anyone uses it.
    template <class T>
    Binder<T> BindInstance(T& object) {
        Binding& binding = Add<T>();
        binding.make = [&object](Container& container) -> void* {
            if constexpr (std::is_base_of_v<Component, T>) object.Inject(container);
            return &object;
        };
        return {*this, binding};
    }

    // Makes the eager services and runs the initialize hooks. Bindings must be complete by then.
    void Start();
    void Tick();
    // Runs the dispose hooks and ends the lifetimes of all services; their memory stays with the container.
    void End();
    // Makes every service once, also those that others need lazily, and throws one error that lists all
    // missing and circular needs.
    void CheckWiring();

    template <class T>
    T& Resolve() {
        if (void* service = Find(KeyOf<T>())) return *static_cast<T*>(service);
        ThrowMissing(NameOf<T>());
    }
    template <class T>
    T* TryResolve() {
        return static_cast<T*>(Find(KeyOf<T>()));
    }
    template <class T>
    All<T> ResolveAll() {
        All<T> services;
        CollectAll(KeyOf<T>(), [&](void* service) { services.push_back(static_cast<T*>(service)); });
        return services;
    }

    // Makes a new object that belongs to the caller. Extra arguments come before the needs.
    template <class T, class... Args>
    auto Create(Args&&... args) {
        T* object = MakeWith<T>(*this, std::forward<Args>(args)...);
        if constexpr (std::derived_from<T, Owner>) {
            return Owned<T>(object);
        } else {
            return std::unique_ptr<T>(object);
        }
    }

    // Calls a method with the services that its parameters name.
    template <class T, class... Needs>
    void Inject(T& object, void (T::*method)(Needs...)) {
        (object.*method)(Provide<std::remove_cvref_t<Needs>>()...);
    }

    // Returns the service, list or lazy reference behind a parameter of this type.
    template <class T>
    T& Provide();

    // Returns a value that lives as long as this scope and is made once.
    template <class T, class Make>
    T& HandOut(const Make& make) {
        const TypeKey key = KeyOf<T>();
        if (!_handedOut.contains(key)) {
            auto value = std::make_shared<T>(make());
            _handedOut.emplace(key, std::move(value));
        }
        return *static_cast<T*>(_handedOut.at(key).get());
    }

private:
    template <class T>
    friend struct Provider;
    template <class T>
    Binding& Add();
    void* Find(TypeKey key);
    void* ServiceOf(Binding& binding);
    void CollectAll(TypeKey key, const std::function<void(void*)>& add);
    void Index();
    [[noreturn]] static void ThrowMissing(std::string_view name);

    struct Answer {
        Binding* binding;
        void* (*cast)(void*);
    };

    Container* _parent;
    bool _hasEnded = false;
    std::vector<std::unique_ptr<Binding>> _bindings;
    std::size_t _indexed = 0;
    std::unordered_map<TypeKey, std::vector<Answer>> _answers;
    std::vector<Binding*> _made;  // in the order in which they were finished, so dependencies come first
    std::vector<ITickable*> _tickables;
    std::unordered_map<TypeKey, std::shared_ptr<void>> _handedOut;  // lists and lazy references
    std::vector<void (*)(Container&)> _lazyNeeds;                   // each asks for its service
};

template <class T>
T& Lazy<T>::operator*() const {
    if (!_service) _service = &_container->Resolve<T>();
    return *_service;
}

// Turns into whatever reference a constructor asks for. `Made` itself is left out, or its copy constructor
// would match.
template <class Made>
struct Need {
    Container& container;
    template <class T>
        requires(!std::same_as<std::remove_cv_t<T>, Made>)
    operator T&() const {
        return container.Provide<std::remove_cv_t<T>>();
    }
};

template <class T, std::size_t>
using NeedAt = Need<T>;

template <class T, std::size_t Count, class... Args>
T* MakeWith(Container& container, Args&&... args) {
    static_assert(Count < 32, "no constructor takes these arguments and then only references to services");
    return [&]<std::size_t... I>(std::index_sequence<I...>) -> T* {
        if constexpr (std::is_constructible_v<T, Args..., NeedAt<T, I>...>) {
            return new T(std::forward<Args>(args)..., (static_cast<void>(I), Need<T>{container})...);
        } else {
            return MakeWith<T, Count + 1>(container, std::forward<Args>(args)...);
        }
    }(std::make_index_sequence<Count>());
}

template <class T>
template <class... Args>
Binder<T>& Binder<T>::With(Args... args) {
    _binding.make = [values = std::make_tuple(std::move(args)...)](Container& container) -> void* {
        return std::apply([&](const Args&... value) { return MakeWith<T>(container, value...); }, values);
    };
    return *this;
}

template <class T>
Binding& Container::Add() {
    Binding& binding = *_bindings.emplace_back(std::make_unique<Binding>());
    binding.name = NameOf<T>();
    binding.self = {KeyOf<T>(), &Binder<T>::template Cast<T>};
    if constexpr (std::derived_from<T, Owner>) {
        binding.endLifetime = [](void* service) { static_cast<T*>(service)->EndLifetime(); };
    }
    if constexpr (std::derived_from<T, IInitializable>) {
        binding.asInitializable = [](void* service) -> IInitializable* { return static_cast<T*>(service); };
    }
    if constexpr (std::derived_from<T, ITickable>) {
        binding.asTickable = [](void* service) -> ITickable* { return static_cast<T*>(service); };
    }
    if constexpr (std::derived_from<T, IDisposable>) {
        binding.asDisposable = [](void* service) -> IDisposable* { return static_cast<T*>(service); };
    }
    return binding;
}

template <class T>
struct Provider {
    static T& Get(Container& container) { return container.Resolve<T>(); }
};
template <>
struct Provider<Container> {
    static Container& Get(Container& container) { return container; }
};
template <class T>
struct Provider<All<T>> {
    static All<T>& Get(Container& container) {
        return container.HandOut<All<T>>([&] { return container.ResolveAll<T>(); });
    }
};
template <class T>
struct Provider<Lazy<T>> {
    static Lazy<T>& Get(Container& container) {
        return container.HandOut<Lazy<T>>([&] {
            container._lazyNeeds.push_back([](Container& scope) { scope.Resolve<T>(); });
            return Lazy<T>(container);
        });
    }
};

template <class T>
T& Container::Provide() {
    return Provider<T>::Get(*this);
}

}  // namespace engine
