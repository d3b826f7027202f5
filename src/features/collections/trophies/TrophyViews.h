#pragma once

#include "engine/base/DateTime.h"
#include "engine/scene/Component.h"

namespace core {
class IDateTimeLocalize;
}
namespace engine {
class Label;
class LayoutGroup;
}  // namespace engine

namespace trophies {

// The heading above the trophies of one year.
class YearText final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &YearText::_text);
    }
    void SetYear(int year);

private:
    engine::Ref<engine::Label> _text;
};

// Shows the day on which a trophy was won: "5 March".
class TrophyDateView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &TrophyDateView::_text);
        f.Inject(&TrophyDateView::_dates);
    }

    void SetDate(engine::DateTime date);

private:
    engine::Ref<engine::Label> _text;
    const core::IDateTimeLocalize* _dates = nullptr;
};

// Keeps the content of a row together in the middle of a wide screen.
class TrophiesRowAdapter final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_layoutGroup", &TrophiesRowAdapter::_layoutGroup);
        f("_sidePadding", &TrophiesRowAdapter::_sidePadding);
        f("_maxTrophiesWidth", &TrophiesRowAdapter::_maxTrophiesWidth);
    }

private:
    void WhenEnabled() override { UpdatePadding(); }
    void WhenResized() override { UpdatePadding(); }
    void WhenParentChanged() override { UpdatePadding(); }
    void UpdatePadding();

    engine::Ref<engine::LayoutGroup> _layoutGroup;
    int _sidePadding = 0;
    float _maxTrophiesWidth = 600;
};

}  // namespace trophies
