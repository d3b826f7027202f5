/*
 * Shows the terms with a button to agree; a click reports the agreement and then closes the
 * dialog.
 */
#include "services/consent/terms/TermsOfUseDialog.h"

#include "services/consent/terms/TermsOfUseDialogDescription.h"
#include "ui/kit/buttons/BaseButton.h"

namespace consent {

void TermsOfUseDialog::OnWillShow() {
    _description->UpdateView();
    _agree->OnClickEvent.Subscribe(Showing(), [this] { OnAgreeClicked(); });
}

void TermsOfUseDialog::OnAgreeClicked() {
    // Calling an empty std::function would throw.
    if (Data().Agreed) Data().Agreed();
    _dialogs->Close<TermsOfUseDialog>();
}

}  // namespace consent
