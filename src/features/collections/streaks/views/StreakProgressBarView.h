#pragma once

#include <memory>
#include <vector>

#include "engine/render/Sprite.h"
#include "engine/scene/Component.h"
#include "features/collections/streaks/views/StreakWeek.h"
#include "ui/themes/ThemePlace.h"

namespace core {
class TimeConfig;
}
namespace engine {
class Image;
class Label;
}  // namespace engine
namespace ui {
class ThemeColorGraphicComponent;
}

namespace streaks {

// The look of a day of the week in one status. The picture is an icon in the colour `Ink`.
struct StreakDayViewConfig {
    static void Fields(auto& f) {
        f("Status", &StreakDayViewConfig::Status);
        f("Picture", &StreakDayViewConfig::Picture);
        f("Ink", &StreakDayViewConfig::Ink);
        f("Ground", &StreakDayViewConfig::Ground);
        f("Ring", &StreakDayViewConfig::Ring);
        f("NameColor", &StreakDayViewConfig::NameColor);
    }

    StreakDayStatus Status = StreakDayStatus::None;
    std::shared_ptr<const engine::Sprite> Picture;
    ui::ThemePlace Ink{"none"};
    ui::ThemePlace Ground;
    ui::ThemePlace Ring{"none"};
    ui::ThemePlace NameColor;
};

// The looks of the week's days: assets/settings/StreakDayViewConfigs.xml.
class StreakDayViewConfigs final : public engine::Owner {
public:
    static void Fields(auto& f) { f("_configs", &StreakDayViewConfigs::_configs); }

    // Throws for a status without an entry.
    const StreakDayViewConfig& Of(StreakDayStatus status) const;

private:
    std::vector<StreakDayViewConfig> _configs;
};

// One day of the strip: a disc above the day's name.
class StreakDayView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_picture", &StreakDayView::_picture);
        f("_ink", &StreakDayView::_ink);
        f("_ground", &StreakDayView::_ground);
        f("_ring", &StreakDayView::_ring);
        f("_nameText", &StreakDayView::_nameText);
        f("_nameColor", &StreakDayView::_nameColor);
    }

    void UpdateView(const StreakDayViewConfig& look, std::string_view name);

private:
    engine::Ref<engine::Image> _picture;
    engine::Ref<ui::ThemeColorGraphicComponent> _ink;
    engine::Ref<ui::ThemeColorGraphicComponent> _ground;
    engine::Ref<ui::ThemeColorGraphicComponent> _ring;
    engine::Ref<engine::Label> _nameText;
    engine::Ref<ui::ThemeColorGraphicComponent> _nameColor;
};

// The strip of a week. The line has the anchors of the days and its pivot at its left end.
class StreakProgressBarView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_dayList", &StreakProgressBarView::_dayList);
        f("_streakLine", &StreakProgressBarView::_streakLine);
        f.Inject(&StreakProgressBarView::_timeConfig, &StreakProgressBarView::_configs);
    }

    void UpdateView(const StreakWeek& week);

    engine::Node& StreakLine() const;
    StreakDayView& DayView(engine::DayOfWeek day) const;
    // Returns the size with which the line would reach this day.
    engine::Vector2 LineSizeUpTo(engine::DayOfWeek day) const;

private:
    float XOf(engine::DayOfWeek day) const;

    std::vector<engine::Ref<StreakDayView>> _dayList;  // from the left
    engine::Ref<engine::Node> _streakLine;
    const core::TimeConfig* _timeConfig = nullptr;
    const StreakDayViewConfigs* _configs = nullptr;
    StreakWeek _week;
};

}  // namespace streaks
