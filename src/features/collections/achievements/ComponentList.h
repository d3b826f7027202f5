#pragma once

#include <algorithm>
#include <concepts>
#include <memory>
#include <utility>
#include <vector>

namespace achievements {

// Optional parts that keep the order in which they were added and are found by their class.
template <class Base>
class ComponentList {
public:
    const std::vector<std::shared_ptr<Base>>& Components() const { return _components; }

    // A null pointer is ignored.
    void AddComponent(std::shared_ptr<Base> component) {
        if (component) _components.push_back(std::move(component));
    }
    template <std::derived_from<Base> T>
    T& GetOrAddComponent() {
        if (!HasComponent<T>()) AddComponent(std::make_shared<T>());
        return *GetComponent<T>();
    }

    // Returns the first component of this class, or null.
    template <class T>
    const T* GetComponent() const {
        for (const auto& component : _components) {
            if (const auto* found = dynamic_cast<const T*>(component.get())) return found;
        }
        return nullptr;
    }
    template <class T>
    T* GetComponent() {
        return const_cast<T*>(std::as_const(*this).template GetComponent<T>());
    }
    template <class T>
    bool HasComponent() const {
        return GetComponent<T>() != nullptr;
    }

    // Removes all components of this class. Returns false if there was none.
    template <class T>
    bool RemoveComponent() {
        return std::erase_if(_components, [](const auto& one) { return dynamic_cast<T*>(one.get()); }) > 0;
    }

private:
    std::vector<std::shared_ptr<Base>> _components;
};

}  // namespace achievements
