#pragma once

#include "engine/scene/Component.h"

namespace core {
class IDateTimeLocalize;
}
namespace engine {
class Label;
}
namespace levelsets {
class LevelSetsConfig;
}
namespace model {
class LevelInfo;
}
namespace ui {
class CommonGameConfig;
class ILocalization;
}  // namespace ui

namespace meta {

// Shows one fact about a level in a dialog. It does not follow later changes.
class LevelDataView : public engine::Component {
public:
    virtual void UpdateView(const model::LevelInfo& level) = 0;
};

// Shows the kind of level: its difficulty, the day whose puzzle it is, or the set from which it comes.
class ComplexityTextView final : public LevelDataView {
public:
    static void Fields(auto& f) {
        LevelDataView::Fields(f);
        f("title", &ComplexityTextView::_title);
        f("text", &ComplexityTextView::_text);
        f.Inject(&ComplexityTextView::_localization, &ComplexityTextView::_gameConfig,
                 &ComplexityTextView::_levelSetsConfig, &ComplexityTextView::_dates);
    }

    void UpdateView(const model::LevelInfo& level) override;

private:
    void Show(std::string_view titleKey, const std::string& text) const;

    engine::Ref<engine::Label> _title;
    engine::Ref<engine::Label> _text;
    ui::ILocalization* _localization = nullptr;
    const ui::CommonGameConfig* _gameConfig = nullptr;
    const levelsets::LevelSetsConfig* _levelSetsConfig = nullptr;
    core::IDateTimeLocalize* _dates = nullptr;
};

// Shows how many of the level's lives are left. It is hidden for a level without lives.
class LivesTextView final : public LevelDataView {
public:
    static void Fields(auto& f) {
        LevelDataView::Fields(f);
        f("text", &LivesTextView::_text);
    }

    void UpdateView(const model::LevelInfo& level) override;

private:
    engine::Ref<engine::Label> _text;
};

class TimeTextView final : public LevelDataView {
public:
    static void Fields(auto& f) {
        LevelDataView::Fields(f);
        f("text", &TimeTextView::_text);
    }

    void UpdateView(const model::LevelInfo& level) override;

private:
    engine::Ref<engine::Label> _text;
};

}  // namespace meta
