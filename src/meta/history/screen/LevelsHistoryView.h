#pragma once

#include "engine/tween/Tween.h"
#include "model/ComplexityType.h"
#include "ui/kit/base/BaseUIBehaviour.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace core {
class IDateTimeLocalize;
}
namespace data {
class DifficultySettings;
template <class T>
class IConfigProvider;
}  // namespace data
namespace engine {
class CanvasGroup;
class Label;
}  // namespace engine
namespace game {
class GridView;
class IBoosterController;
}  // namespace game
namespace model {
class LevelInfo;
}
namespace ui {
class BaseButton;
class CommonGameConfig;
class LocalizedLabel;
class StyleSwitch;
class ThemeColorGraphicComponent;
}  // namespace ui

namespace meta {

// What the list asks of both kinds of its rows.
class LevelsHistoryRowView : public ui::BaseUIBehaviour {
public:
    virtual engine::Tween HideAnimated() = 0;
    // Undoes the hiding, before the view shows another row.
    virtual void Recycle() = 0;
};

// The heading of a day.
class LevelsHistoryTitleView final : public LevelsHistoryRowView {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_text", &LevelsHistoryTitleView::_text);
        f("_group", &LevelsHistoryTitleView::_group);
        f("_earlier", &LevelsHistoryTitleView::_earlier);
        f.Inject(&LevelsHistoryTitleView::_dates);
    }

    void Setup(std::int64_t date);
    engine::Tween HideAnimated() override;
    void Recycle() override;

private:
    engine::Ref<engine::Label> _text;
    engine::Ref<engine::CanvasGroup> _group;
    ui::LocalizedString _earlier;
    core::IDateTimeLocalize* _dates = nullptr;
};

// Shows what the win of a level would pay now.
class LevelsHistoryPointsView final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_text", &LevelsHistoryPointsView::_text);
        f("_theme", &LevelsHistoryPointsView::_theme);
        f("_defaultPlace", &LevelsHistoryPointsView::_defaultPlace);
        f("_boostedPlace", &LevelsHistoryPointsView::_boostedPlace);
        f.Inject(&LevelsHistoryPointsView::_boosters, &LevelsHistoryPointsView::_settings);
    }

    void Setup(model::ComplexityType difficulty);
    void Clear();

private:
    void UpdatePointsText(model::ComplexityType difficulty);

    engine::Ref<ui::LocalizedLabel> _text;
    engine::Ref<ui::ThemeColorGraphicComponent> _theme;
    ui::ThemePlace _defaultPlace;
    ui::ThemePlace _boostedPlace;
    game::IBoosterController* _boosters = nullptr;
    data::IConfigProvider<data::DifficultySettings>* _settings = nullptr;
};

// A level in the list: its board in small, its difficulty, its points and the way into it.
class LevelsHistoryView final : public LevelsHistoryRowView {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_doneMark", &LevelsHistoryView::_doneMark);
        f("_container", &LevelsHistoryView::_container);
        f("_grid", &LevelsHistoryView::_grid);
        f("_points", &LevelsHistoryView::_points);
        f("_difficulty", &LevelsHistoryView::_difficulty);
        f("_button", &LevelsHistoryView::_button);
        f("_buttonStyle", &LevelsHistoryView::_buttonStyle);
        f("_buttonText", &LevelsHistoryView::_buttonText);
        f("_start", &LevelsHistoryView::_start);
        f("_continue", &LevelsHistoryView::_continue);
        f.Inject(&LevelsHistoryView::_gameConfig);
    }

    engine::Event<std::shared_ptr<model::LevelInfo>> LevelSelected;

    // Without a level the row stays blank.
    void Setup(std::shared_ptr<model::LevelInfo> level);
    engine::Tween HideAnimated() override;
    void Recycle() override;

private:
    engine::Ref<engine::CanvasGroup> _doneMark;
    engine::Ref<engine::Node> _container;
    engine::Ref<game::GridView> _grid;
    engine::Ref<LevelsHistoryPointsView> _points;
    engine::Ref<ui::LocalizedLabel> _difficulty;
    engine::Ref<ui::BaseButton> _button;
    engine::Ref<ui::StyleSwitch> _buttonStyle;  // 1 for a solved level
    engine::Ref<ui::LocalizedLabel> _buttonText;
    ui::LocalizedString _start;
    ui::LocalizedString _continue;
    const ui::CommonGameConfig* _gameConfig = nullptr;
    // The grid points into the level, which therefore stays until the grid shows another one.
    std::shared_ptr<model::LevelInfo> _level;
};

}  // namespace meta
