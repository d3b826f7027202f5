/*
 * Keeps the caption in step with the pages view, and turns a click into the next page or, when
 * there is none, into closing the current dialog.
 */
#include "ui/kit/pages/NextPageButton.h"

#include "ui/activities/IDialogsManager.h"
#include "ui/kit/pages/PagesView.h"
#include "ui/localization/LocalizedLabel.h"

namespace ui {

void NextPageButton::WhenCreated() {
    _pagesView->PageChanged.Subscribe(this, &NextPageButton::UpdateState);
}

void NextPageButton::WhenEnabled() {
    BaseButton::WhenEnabled();
    UpdateState();
}

void NextPageButton::UpdateState() {
    // Checked first, so a single page, both first and last, shows the start text if there is one.
    if (_pagesView->IsFirstPage() && !_startText.empty()) {
        _bodyText->SetKey(_startText);
    } else {
        _bodyText->SetKey(_pagesView->IsLastPage() ? _completeText : _nextPageText);
    }
}

void NextPageButton::OnClick() {
    if (!_pagesView->NextPage() && _dialogsManager->IsAnyOpened()) _dialogsManager->CloseCurrent();
}

}  // namespace ui
