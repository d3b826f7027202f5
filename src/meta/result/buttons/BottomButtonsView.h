/*
 * Offers the player either the normal ways on or a single one. FinalScreen calls Init with the
 * result first, then OnWillShow before the screen appears and OnHidden once it is gone. The
 * controller chosen in Init drives the custom button in the other two.
 */
#pragma once

#include <memory>
#include <vector>

#include "game/result/IFinalScreenElement.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace game {
class ButtonController;
}
namespace ui {
class BaseButton;
class LocalizedLabel;
}  // namespace ui

namespace result {

// The normal buttons of the result screen, or the single button that replaces them.
class BottomButtonsView final : public ui::BaseUIBehaviour, public game::IFinalScreenElement {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_defaultButtons", &BottomButtonsView::_defaultButtons);
        f("_customButton", &BottomButtonsView::_customButton);
        f("_customButtonText", &BottomButtonsView::_customButtonText);
    }

    void Init(const game::FinalScreenData& data) override;
    void OnWillShow() override;
    void OnHidden() override;

private:
    std::vector<engine::Ref<engine::Node>> _defaultButtons;
    engine::Ref<ui::BaseButton> _customButton;
    engine::Ref<ui::LocalizedLabel> _customButtonText;
    // Shared with the result data that it came from; null means that the normal buttons are shown.
    std::shared_ptr<game::ButtonController> _continuation;
};

}  // namespace result
