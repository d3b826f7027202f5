#pragma once

#include <functional>
#include <vector>

#include "engine/scene/Template.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace ui {
class CommonGameConfig;
}

namespace meta {

class ItemChoiceComplexity;

// The difficulties, the easiest first.
class PanelChoiceComplexity final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_item", &PanelChoiceComplexity::_item);
        f.Inject(&PanelChoiceComplexity::_container, &PanelChoiceComplexity::_gameConfig);
    }

    // Sets the callback that runs when the new level has been made.
    void ReInit(const std::function<void()>& levelMade);
    void SetButtonsActive(bool isActive);

private:
    void WhenCreated() override;
    void WhenEnabled() override;

    engine::TemplateOf<ItemChoiceComplexity> _item;
    engine::Container* _container = nullptr;
    const ui::CommonGameConfig* _gameConfig = nullptr;
    std::vector<engine::Ref<ItemChoiceComplexity>> _items;
};

}  // namespace meta
