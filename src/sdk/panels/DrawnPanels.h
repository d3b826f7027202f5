#pragma once

#include "sdk/panels/ServicePanels.h"

namespace engine {
class Container;
class Library;
}  // namespace engine

namespace sdk {

// Lets templates name the components of the panels.
void EnterPanelClasses();

class DrawnPanels final : public IServicePanels {
public:
    DrawnPanels(engine::Library& library, engine::Container& container)
        : _library(library), _container(container) {}
    engine::Completion<int> Choose(std::string title, std::vector<std::string> buttons) override;

private:
    engine::Library& _library;
    engine::Container& _container;
};

}  // namespace sdk
