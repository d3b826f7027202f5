#pragma once

#include "features/collections/achievements/views/AchievementView.h"
#include "ui/kit/buttons/BaseButton.h"

namespace achievements {

// Tells that the view of an achievement was tapped.
class AchievementButtonComponent final : public AchievementViewComponent {
public:
    static void Fields(auto& f) {
        AchievementViewComponent::Fields(f);
        f("AchievementButton", &AchievementButtonComponent::AchievementButton);
        f("View", &AchievementButtonComponent::View);
    }

    engine::Ref<ui::BaseButton> AchievementButton;  // its `IsActive` says whether the view can be tapped
    engine::Ref<AchievementView> View;
    engine::Event<AchievementButtonComponent&> AchievementSelected;

private:
    void WhenEnabled() override {
        if (!AchievementButton) return;
        AchievementButton->OnClickEvent.Subscribe(this, [this] { AchievementSelected.Raise(*this); });
    }
    void WhenDisabled() override {
        if (AchievementButton) AchievementButton->OnClickEvent.Unsubscribe(this);
    }
};

}  // namespace achievements
