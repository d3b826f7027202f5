#pragma once

#include <optional>
#include <vector>

#include "engine/container/ComponentsContainer.h"

namespace game {

// A view that the level's code looks up by its class.
class IGameScreenElement {
public:
    virtual ~IGameScreenElement() = default;
};

// An element that contains further elements.
class ISubElementsContainer : public virtual IGameScreenElement {
public:
    virtual std::vector<IGameScreenElement*> SubElements() const = 0;
};

// The views of the game screen by class or interface. Some belong to the screen itself, others come with a
// level and go with it.
class ElementsContainer {
public:
    // Sets the elements that are always there, and forgets all others.
    void SetElements(std::vector<IGameScreenElement*> elements) {
        _elements = std::move(elements);
        Reset();
    }
    void Reset() { _container.reset(); }

    template <class T>
    void AddElement(T& element) {
        Add<T>(element);
        for (IGameScreenElement* inner : InnerOf(element)) Add<IGameScreenElement>(*inner);
    }
    template <class T>
    void RemoveElement(T& element) {
        Container().RemoveComponent(element);
        for (IGameScreenElement* inner : InnerOf(element)) Container().RemoveComponent(*inner);
    }
    // Returns the element of this type, or null.
    template <class T>
    T* GetElement() {
        return Container().template GetComponent<T>();
    }

private:
    using Elements = engine::ComponentsContainer<IGameScreenElement>;

    Elements& Container() {
        if (_container) return *_container;
        _container.emplace();
        for (IGameScreenElement* element : _elements) Add<IGameScreenElement>(*element);
        return *_container;
    }
    // The container does not own the elements; their nodes do.
    template <class T>
    void Add(T& element) {
        Container().AddComponent(std::shared_ptr<T>(std::shared_ptr<void>(), &element));
    }
    static std::vector<IGameScreenElement*> InnerOf(IGameScreenElement& element) {
        const auto* outer = dynamic_cast<ISubElementsContainer*>(&element);
        return outer ? outer->SubElements() : std::vector<IGameScreenElement*>();
    }

    std::vector<IGameScreenElement*> _elements;
    std::optional<Elements> _container;
};

}  // namespace game
