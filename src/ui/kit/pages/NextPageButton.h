#pragma once

#include "ui/kit/buttons/BaseButton.h"

namespace ui {

class IDialogsManager;
class LocalizedLabel;
class PagesView;

// Leads through the pages of a dialog, and out of it at their end.
class NextPageButton final : public BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_bodyText", &NextPageButton::_bodyText);
        f("_startText", &NextPageButton::_startText);
        f("_nextPageText", &NextPageButton::_nextPageText);
        f("_completeText", &NextPageButton::_completeText);
        f("_pagesView", &NextPageButton::_pagesView);
        f.Inject(&NextPageButton::_dialogsManager);
    }

    void OnClick() override;

private:
    void WhenCreated() override;
    void WhenEnabled() override;
    void UpdateState();

    engine::Ref<LocalizedLabel> _bodyText;
    // These are the text keys of the button's captions.
    std::string _startText;  // on the first page; may be missing
    std::string _nextPageText;
    std::string _completeText;
    engine::Ref<PagesView> _pagesView;
    IDialogsManager* _dialogsManager = nullptr;
};

}  // namespace ui
