/*
 * Shows each question in a new panel from the template "services/Panel" and passes on the panel's
 * completion.
 */
#include "sdk/panels/DrawnPanels.h"

#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "sdk/panels/ServicePanel.h"

namespace sdk {

using namespace engine;

void EnterPanelClasses() {
    EnterClass<ServicePanel>();
    EnterClass<ServicePanelButton>();
}

Completion<int> DrawnPanels::Choose(std::string title, std::vector<std::string> buttons) {
    const TemplateOf<ServicePanel> view = {_library.GetTemplate("services/Panel")};
    ServicePanel& panel = view.Create(_container);
    // Destroying the panel cancels its answer, so it must not go away with a scene.
    panel.GetNode().SurviveScenes();
    return panel.Ask(title, buttons);
}

}  // namespace sdk
