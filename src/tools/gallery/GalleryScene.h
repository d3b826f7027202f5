#pragma once

#include "engine/base/Owner.h"

namespace engine {
class Container;
class Node;
}  // namespace engine

namespace ui {

// The parts of which all screens are made, in every state and theme, to look at while one works on them:
// `./play --gallery`.
class GalleryScene final : public engine::Owner {
public:
    explicit GalleryScene(engine::Container& game);
    ~GalleryScene() override;

private:
    engine::Ref<engine::Node> _root;
};

// Lets templates name the classes of the gallery.
void EnterGalleryClasses();

}  // namespace ui
