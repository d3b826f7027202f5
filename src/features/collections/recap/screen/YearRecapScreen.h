/*
 * Declares the recap screen and a component that sizes its pictures. The screen takes its data
 * from the controller, passes it to the slides and guards the way back with one flag. The
 * component works apart from it and knows only its own nodes.
 */
#pragma once

#include <vector>

#include "ui/activities/SelfControlledActivity.h"
#include "ui/kit/pages/PagesView.h"

namespace ui {
class IScreensManager;
class LocalizedLabel;
}  // namespace ui

namespace recap {

class IYearRecapController;
class YearRecapSlideView;

// Leads through the slides. The only way out lies behind the last one.
class YearRecapScreen final : public ui::SelfControlledScreen {
public:
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_pagesView", &YearRecapScreen::_pagesView);
        f("_slides", &YearRecapScreen::_slides);
        f("_yearLabels", &YearRecapScreen::_yearLabels);
        f.Inject(&YearRecapScreen::_controller, &YearRecapScreen::_screens);
    }

    void OnWillShow() override;
    // True means that the request was dealt with here and the screen stays; once the pages are
    // completed, false lets it close.
    bool Back() override { return !_allowBack; }

private:
    void OnPagesCompleted();

    engine::Ref<ui::PagesView> _pagesView;
    // All slides get the same calculator, so their numbers agree with each other.
    std::vector<engine::Ref<YearRecapSlideView>> _slides;
    std::vector<engine::Ref<ui::LocalizedLabel>> _yearLabels;
    bool _allowBack = false;
    IYearRecapController* _controller = nullptr;
    ui::IScreensManager* _screens = nullptr;
};

// Gives the pictures of the slides their share of the screen's height.
class YearRecapArtsAdapter final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_reference", &YearRecapArtsAdapter::_reference);
        f("_arts", &YearRecapArtsAdapter::_arts);
        f("_relativeSize", &YearRecapArtsAdapter::_relativeSize);
    }

private:
    void WhenEnabled() override { Adapt(); }
    // The height derives from the current size of the reference, so it has to be worked out again
    // after a resize.
    void WhenResized() override { Adapt(); }
    void Adapt();

    // It may be left unset, and the pictures then keep their size.
    engine::Ref<engine::Node> _reference;
    std::vector<engine::Ref<engine::Node>> _arts;
    // A factor on the height of the reference; at the default of 0 the pictures would have no
    // height.
    float _relativeSize = 0;
};

}  // namespace recap
