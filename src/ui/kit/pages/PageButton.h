#pragma once

#include "ui/kit/buttons/BaseButton.h"

namespace ui {

class PagesView;
class StyleSwitch;

// Leads to one page of a paged view. Its style switch is at 1 while that page is shown.
class PageButton : public BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_indexPage", &PageButton::_indexPage);
        f("_pagesView", &PageButton::_pagesView);
        f("_styleSwitch", &PageButton::_styleSwitch);
    }

    void Init(int indexPage, PagesView& pagesView);
    ui::StyleSwitch& StyleSwitch() const { return *_styleSwitch; }

    void OnClick() override;
    virtual void UpdateView();

protected:
    void WhenEnabled() override;
    void WhenDisabled() override { Unsubscribe(); }

private:
    // The button of the page that is shown takes no taps.
    void UpdateState();
    void Subscribe();
    void Unsubscribe();

    int _indexPage = 0;
    engine::Ref<PagesView> _pagesView;
    engine::Ref<ui::StyleSwitch> _styleSwitch;
};

}  // namespace ui
