#pragma once

#include <algorithm>
#include <memory>
#include <typeinfo>
#include <utility>
#include <vector>

namespace engine {

// Describes a type of part that is asked for at run time, with the cast that leads to it.
struct PartType {
    const std::type_info* type;
    void* (*cast)(void* part);  // casts from the container's own part type; returns null for another kind
};

// A bag of optional parts that are found by their class, a base class or an interface.
template <class T>
class IComponentsContainer {
public:
    virtual ~IComponentsContainer() = default;

    template <class C>
    C& AddComponent(std::shared_ptr<C> component) {
        C& added = *component;
        Add(std::move(component), TypeOf<C>(), &added);
        return added;
    }
    // Returns the part of this type, or null.
    template <class C>
    C* GetComponent() const {
        return static_cast<C*>(Find(TypeOf<C>()));
    }
    template <class C>
    bool HasComponent() const {
        return GetComponent<C>() != nullptr;
    }
    // Removes the newest part of this type.
    template <class C>
    bool RemoveComponent() {
        return Remove(TypeOf<C>());
    }
    virtual bool RemoveComponent(const T& component) = 0;

protected:
    virtual void Add(std::shared_ptr<T> component, PartType type, void* asType) = 0;
    virtual void* Find(PartType type) const = 0;
    virtual bool Remove(PartType type) = 0;

private:
    template <class C>
    static PartType TypeOf() {
        return {&typeid(C), [](void* part) -> void* { return dynamic_cast<C*>(static_cast<T*>(part)); }};
    }
};

// Keeps its parts in the order in which they were added and caches every look-up.
//
// A look-up by the class under which parts were added finds the newest of them; a look-up by any other type
// finds the oldest that fits. A miss is cached too, until a part is added under exactly the type that was
// asked for.
template <class T>
class ComponentsContainer : public IComponentsContainer<T> {
public:
    using IComponentsContainer<T>::RemoveComponent;
    bool RemoveComponent(const T& component) override {
        const auto found = std::ranges::find(_components, &component, &std::shared_ptr<T>::get);
        if (found == _components.end()) return Forget(typeid(component));
        RemoveAt(found);
        return true;
    }

protected:
    void Add(std::shared_ptr<T> component, PartType type, void* asType) override {
        _components.push_back(std::move(component));
        Remember(type, asType);
    }

    void* Find(PartType type) const override {
        for (const Answer& answer : _answers) {
            if (*answer.type.type == *type.type) return answer.part;
        }
        void* part = nullptr;
        for (auto i = _components.begin(); i != _components.end() && !part; ++i) part = type.cast(i->get());
        Remember(type, part);
        return part;
    }

    bool Remove(PartType type) override {
        const auto found = std::find_if(_components.rbegin(), _components.rend(),
                                        [&](const auto& component) { return type.cast(component.get()); });
        if (found == _components.rend()) return Forget(*type.type);
        RemoveAt(std::prev(found.base()));
        return true;
    }

private:
    struct Answer {
        PartType type;
        void* part;
    };

    void Remember(PartType type, void* part) const {
        Forget(*type.type);
        _answers.push_back({type, part});
    }
    bool Forget(const std::type_info& type) const {
        return std::erase_if(_answers, [&](const Answer& answer) { return *answer.type.type == type; }) > 0;
    }
    // Removes the part and every cached look-up that could have found it.
    void RemoveAt(std::vector<std::shared_ptr<T>>::iterator place) {
        const std::shared_ptr<T> removed = std::move(*place);
        _components.erase(place);
        std::erase_if(_answers, [&](const Answer& answer) { return answer.type.cast(removed.get()); });
    }

    std::vector<std::shared_ptr<T>> _components;
    mutable std::vector<Answer> _answers;
};

}  // namespace engine
