#pragma once

#include "engine/base/Owner.h"
#include "engine/container/Container.h"
#include "engine/scene/Library.h"

namespace engine {
class Application;
class Node;
}  // namespace engine

namespace ui {

// The parts of which all screens are made, in every state and theme, to look at while one works on them:
// `./play --gallery`.
class GalleryScene final : public engine::Owner {
public:
    explicit GalleryScene(engine::Application& application);
    ~GalleryScene() override;

private:
    engine::Library _library;
    engine::Container _services;
    engine::Ref<engine::Node> _root;
};

// Lets templates name the classes of the gallery.
void EnterGalleryClasses();

}  // namespace ui
