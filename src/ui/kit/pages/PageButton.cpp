/*
 * Ties a button to one page of a view: each page change recomputes whether it is active, which
 * then decides its style. It listens only while enabled.
 */
#include "ui/kit/pages/PageButton.h"

#include "ui/kit/pages/PagesView.h"
#include "ui/themes/StyleSwitch.h"

namespace ui {

void PageButton::Init(int indexPage, PagesView& pagesView) {
    // Has to come before `_pagesView` changes, or the old view would keep its subscription.
    Unsubscribe();
    _indexPage = indexPage;
    _pagesView = &pagesView;
    // The qualified name asks the component, as the button's own `IsActive` hides it. An inactive
    // button subscribes later, in WhenEnabled.
    if (!Component::IsActive()) return;
    UpdateState();
    Subscribe();
}

void PageButton::WhenEnabled() {
    BaseButton::WhenEnabled();
    UpdateState();
    Subscribe();
}

void PageButton::Subscribe() {
    if (_pagesView) _pagesView->PageChanged.Subscribe(this, &PageButton::UpdateState);
}
void PageButton::Unsubscribe() {
    if (_pagesView) _pagesView->PageChanged.Unsubscribe(this);
}

void PageButton::UpdateState() {
    // Without a view the button is inactive as well.
    IsActive = _pagesView && _pagesView->PageIndex() != _indexPage;
    UpdateView();
}

void PageButton::UpdateView() {
    _styleSwitch->SetStyle(IsActive ? 0 : 1);
}

void PageButton::OnClick() {
    _pagesView->ChangePage(_indexPage);
}

}  // namespace ui
