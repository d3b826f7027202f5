#pragma once

#include <optional>

#include "core/features/IMainScreenPart.h"
#include "engine/base/SubOwner.h"
#include "ui/kit/widgets/BaseScreenWidget.h"

namespace ui {
class IScreensManager;
}

namespace streaks {

class IStreakService;
class StreakCounterView;
class StreaksWidgetController;

// The tile of the main screen that shows the streak and leads to its screen.
class StreaksWidget final : public ui::BaseScreenWidget, public core::IMainScreenPart {
public:
    static void Fields(auto& f) {
        BaseScreenWidget::Fields(f);
        f("_counter", &StreaksWidget::_counter);
        f.Inject(&StreaksWidget::_controller);
    }

    StreakCounterView& Counter() const;
    void OnWillShow() override;
    void OnWillHide() override;

private:
    engine::Ref<StreakCounterView> _counter;
    StreaksWidgetController* _controller = nullptr;
};

// Shows the widget while streaks are available, and keeps its number true, also over midnight.
class StreaksWidgetController final : public engine::Owner {
public:
    StreaksWidgetController(IStreakService& service, ui::IScreensManager& screens);

    void Enable(StreaksWidget& widget);
    void Disable() { _clicks.reset(); }

private:
    void UpdateWidget();

    IStreakService& _service;
    ui::IScreensManager& _screens;
    engine::Ref<StreaksWidget> _widget;
    std::optional<engine::SubOwner> _clicks;
};

}  // namespace streaks
