/*
 * Finds the template whose root has the wanted class and creates the view from it under the toast
 * root. An unknown type gives an empty template, and so null.
 */
#include "ui/toasts/ToastViewsFactory.h"

#include <ranges>

#include "engine/scene/Classes.h"
#include "engine/scene/Node.h"
#include "ui/activities/UILayer.h"

namespace ui {

using namespace engine;

TemplateOf<ToastView> ToastTemplatesConfig::GetToast(std::string_view viewType) const {
    // In "ui::TextToastView" the last colon is at 3, so the name starts at 4. Without a colon
    // `rfind` gives npos, and npos + 1 wraps to 0, which keeps the whole name.
    const std::string_view plainName = viewType.substr(viewType.rfind(':') + 1);
    for (const TemplateOf<ToastView>& view : _templates | std::views::reverse) {
        const auto* root = view.Model().Find<ToastView>();
        if (root && ClassOf(*root).name == plainName) return view;
    }
    return {};
}

ToastView* ToastViewsFactory::Create(std::string_view viewType) {
    const TemplateOf<ToastView> view = _templatesConfig.GetToast(viewType);
    return view ? &view.Create(_container, &_roots.ToastRoot()) : nullptr;
}

}  // namespace ui
