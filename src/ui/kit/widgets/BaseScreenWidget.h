#pragma once

#include "ui/kit/buttons/BaseButton.h"
#include "ui/kit/widgets/WidgetAnimator.h"

namespace ui {

// Base of the small panels that slide in from the side of a screen to offer something.
class BaseScreenWidget : public BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_animator", &BaseScreenWidget::_animator);
        f("_button", &BaseScreenWidget::_button);
    }

    engine::Event<>& Clicked() { return _button->OnClickEvent; }

    // This is called when the widget's screen goes, so that a derived widget can release what it holds.
    virtual void Disable() {}

    virtual void Show() { Start(ShowAsync()); }
    virtual engine::Task<> ShowAsync() { return _animator->ShowAsync(); }
    virtual void ShowWithoutAnimation() { _animator->ShowWithoutAnimation(); }
    virtual void Hide() { Start(HideAsync()); }
    virtual engine::Task<> HideAsync() { return _animator->HideAsync(); }
    virtual void HideWithoutAnimation() { _animator->HideWithoutAnimation(); }

private:
    engine::Ref<WidgetAnimator> _animator;
    engine::Ref<BaseButton> _button;
};

}  // namespace ui
