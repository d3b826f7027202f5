/*
 * Shows the current page of a scroll by a row of dots, each in one of two theme colours. Init
 * creates the dots from a template and marks the first; SetActivePage then moves the mark.
 */
#pragma once

#include <vector>

#include "engine/scene/Template.h"
#include "ui/themes/ThemeComponents.h"

namespace streaks {

class StreakPageDot final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_image", &StreakPageDot::_image);
        f("_activeColor", &StreakPageDot::_activeColor);
        f("_inactiveColor", &StreakPageDot::_inactiveColor);
    }

    // Sets a place in the theme instead of a fixed colour, so the theme decides how the dot looks.
    void SetActive(bool isActive) { _image->UpdatePlace(isActive ? _activeColor : _inactiveColor); }

private:
    engine::Ref<ui::ThemeColorGraphicComponent> _image;
    ui::ThemePlace _activeColor;
    ui::ThemePlace _inactiveColor;
};

// A row of dots, one for each page. They are the children of its node.
class StreakScrollPageIndicator final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_dotTemplate", &StreakScrollPageIndicator::_dotTemplate);
        f.Inject(&StreakScrollPageIndicator::_container);
    }

    void Init(int pageCount);
    void Clear();
    void SetActivePage(int index);

private:
    engine::TemplateOf<StreakPageDot> _dotTemplate;
    // Null until injected; Init needs it to create the dots.
    engine::Container* _container = nullptr;
    std::vector<engine::Ref<StreakPageDot>> _dots;
};

}  // namespace streaks
