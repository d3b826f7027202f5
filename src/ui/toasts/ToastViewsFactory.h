#pragma once

#include <vector>

#include "engine/base/StringMap.h"
#include "engine/scene/Template.h"
#include "ui/toasts/ToastView.h"

namespace ui {

class IUIRootProvider;

// The view of each kind of toast: `assets/settings/ToastTemplates.xml`.
class ToastTemplatesConfig final : public engine::Owner {
public:
    static void Fields(auto& f) { f("_templates", &ToastTemplatesConfig::_templates); }

    // Finds a view by the class of its root; of several the last one counts. The template is empty if there
    // is no such view.
    engine::TemplateOf<ToastView> GetToast(std::string_view viewType) const;

private:
    std::vector<engine::TemplateOf<ToastView>> _templates;
};

class ToastViewsFactory final {
public:
    ToastViewsFactory(engine::Container& container, IUIRootProvider& roots,
                      const ToastTemplatesConfig& config)
        : _container(container), _roots(roots), _templatesConfig(config) {}

    // Returns null if there is no view of this type.
    ToastView* Create(std::string_view viewType);

private:
    engine::Container& _container;
    IUIRootProvider& _roots;
    const ToastTemplatesConfig& _templatesConfig;
};

}  // namespace ui
