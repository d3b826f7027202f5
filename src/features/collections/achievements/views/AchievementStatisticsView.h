#pragma once

#include "features/collections/achievements/AchievementsConfig.h"
#include "features/collections/achievements/views/AchievementView.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class Label;
}
namespace ui {
class ThemeBaseComponent;
}

namespace achievements {

// The look of the badge for one degree of rarity.
struct AchievementStatisticViewConfig {
    static void Fields(auto& f) {
        f("BackgroundColor", &AchievementStatisticViewConfig::BackgroundColor);
        f("Stroke", &AchievementStatisticViewConfig::Stroke);
        f("TextColor", &AchievementStatisticViewConfig::TextColor);
        f("TitleKey", &AchievementStatisticViewConfig::TitleKey);
        f("Value", &AchievementStatisticViewConfig::Value);
    }

    ui::ThemePlace BackgroundColor;
    ui::ThemePlace Stroke;
    ui::ThemePlace TextColor;
    ui::LocalizedString TitleKey;
    std::string Value;  // is put into the title
};

// The looks of the rarity badges: assets/settings/AchievementStatisticConfig.xml.
class AchievementStatisticConfig final : public engine::Owner {
public:
    static void Fields(auto& f) {
        f("AchievementStatisticConfigs", &AchievementStatisticConfig::AchievementStatisticConfigs);
    }

    std::map<AchievementStatisticViewType, AchievementStatisticViewConfig> AchievementStatisticConfigs;
};

// A badge that tells how few players have come this far.
class AchievementStatisticsView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_config", &AchievementStatisticsView::_config);
        f("_background", &AchievementStatisticsView::_background);
        f("_stroke", &AchievementStatisticsView::_stroke);
        f("_textColor", &AchievementStatisticsView::_textColor);
        f("_text", &AchievementStatisticsView::_text);
    }

    // `None` hides the badge. Without a format it shows the title of the type.
    void UpdateView(AchievementStatisticViewType viewType, const std::string& format);

private:
    engine::Ref<AchievementStatisticConfig> _config;
    engine::Ref<ui::ThemeBaseComponent> _background;
    engine::Ref<ui::ThemeBaseComponent> _stroke;
    engine::Ref<ui::ThemeBaseComponent> _textColor;
    engine::Ref<engine::Label> _text;
};

// Shows the badge of the last stage that the player has earned.
class AchievementStatisticsPanelView final : public AchievementViewBase {
public:
    static void Fields(auto& f) {
        AchievementViewBase::Fields(f);
        f("_statisticsView", &AchievementStatisticsPanelView::_statisticsView);
        f("_format", &AchievementStatisticsPanelView::_format);
    }
    void UpdateView(const AchievementViewModel& viewModel) override;

private:
    engine::Ref<AchievementStatisticsView> _statisticsView;
    std::string _format;
};

}  // namespace achievements
