#include "services/consent/terms/TermsOfUseDialog.h"

#include "services/consent/terms/TermsOfUseDialogDescription.h"
#include "ui/kit/buttons/BaseButton.h"

namespace consent {

void TermsOfUseDialog::OnNewData(const ui::ActivityDataPtr& data) {
    _settings = std::dynamic_pointer_cast<Settings>(data);
}

void TermsOfUseDialog::OnWillShow() {
    _description->UpdateView();
    _agree->OnClickEvent.Subscribe(this, &TermsOfUseDialog::OnAgreeClicked);
}

void TermsOfUseDialog::OnAgreeClicked() {
    if (_settings && _settings->Agreed) _settings->Agreed();
    _dialogs->Close<TermsOfUseDialog>();
}

}  // namespace consent
