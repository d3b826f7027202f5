#pragma once

#include "core/features/IMainScreenPart.h"
#include "ui/kit/widgets/BaseScreenWidget.h"

namespace ui {
class IScreensManager;
}

namespace recap {

class IYearRecapController;
class YearRecapWidget;

// Shows the widget while there is a recap, and opens the recap when it is tapped.
class YearRecapWidgetController final : public engine::Owner {
public:
    YearRecapWidgetController(ui::IScreensManager& screens, IYearRecapController& recap)
        : _screens(screens), _recap(recap) {}

    void Enable(YearRecapWidget& widget);
    void Disable();

private:
    void OnClicked();

    ui::IScreensManager& _screens;
    IYearRecapController& _recap;
    engine::Ref<YearRecapWidget> _widget;
};

// The tile on the main screen that leads to the recap.
class YearRecapWidget final : public ui::BaseScreenWidget, public core::IMainScreenPart {
public:
    static void Fields(auto& f) {
        BaseScreenWidget::Fields(f);
        f.Inject(&YearRecapWidget::_controller);
    }

    void OnWillShow() override { _controller->Enable(*this); }
    void OnWillHide() override { _controller->Disable(); }

private:
    YearRecapWidgetController* _controller = nullptr;
};

}  // namespace recap
