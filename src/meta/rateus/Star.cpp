/*
 * Shows a star as lit or unlit by swapping two nodes, and turns touches into events that carry the
 * index given to Init. Until Init makes the star interactive, it raises nothing.
 */
#include "meta/rateus/Star.h"

#include "engine/scene/Node.h"

namespace meta {

void Star::Init(bool isInteractive, int index) {
    _isInteractive = isInteractive;
    _index = index;
}

void Star::SetActive(bool isLit) {
    _activeView->SetActive(isLit);
    _inactiveView->SetActive(!isLit);
}

// The star does not light itself here; that is left to whoever listens.
void Star::OnPointerDown(const engine::PointerData&) {
    if (_isInteractive) Selected.Raise(_index);
}

void Star::OnPointerEnter(const engine::PointerData&) {
    if (_isInteractive) Selected.Raise(_index);
}

void Star::OnPointerUp(const engine::PointerData&) {
    if (_isInteractive) Clicked.Raise(_index);
}

}  // namespace meta
