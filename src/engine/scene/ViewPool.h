#pragma once

#include <limits>
#include <vector>

#include "engine/scene/Template.h"

namespace engine {

// Keeps views that are not needed for their next use. A view may have `OnSpawned(pool)` and `OnDespawned()`,
// for example to give itself back later.
//
//     container.Bind<ViewPool<CellView>>().With(_cellTemplate, Ref<Node>(_cellsParent));
template <class T>
class ViewPool final : public Owner {
public:
    ViewPool(TemplateOf<T> view, Ref<Node> parent, int mostIdle, Container& container)
        : _template(std::move(view)),
          _parent(std::move(parent)),
          _mostIdle(mostIdle),
          _container(container) {}
    ViewPool(TemplateOf<T> view, Ref<Node> parent, Container& container)
        : ViewPool(std::move(view), std::move(parent), std::numeric_limits<int>::max(), container) {}

    // Returns the view that came back last, or a new one. The view is inactive.
    T& Spawn() {
        T& view = Take();
        if constexpr (requires { view.OnSpawned(*this); }) view.OnSpawned(*this);
        return view;
    }

    // The view waits under the pool's parent, so it does not end with its last user. Those beyond the number
    // that is kept are destroyed.
    void Despawn(T& view) {
        if constexpr (requires { view.OnDespawned(); }) view.OnDespawned();
        view.GetNode().SetActive(false);
        if (static_cast<int>(_idle.size()) < _mostIdle) {
            if (Node* parent = _parent.Get()) view.GetNode().SetParent(parent);
            _idle.push_back(&view);
        } else {
            view.GetNode().Destroy();
        }
    }

private:
    T& Take() {
        while (!_idle.empty()) {
            const Ref<T> view = std::move(_idle.back());
            _idle.pop_back();
            if (view) return *view;
        }
        T& view = _template.Create(_container, _parent.Get());
        view.GetNode().SetActive(false);
        return view;
    }

    TemplateOf<T> _template;
    Ref<Node> _parent;
    int _mostIdle;
    Container& _container;
    std::vector<Ref<T>> _idle;
};

}  // namespace engine
