#include "services/consent/tracking/PreAttDialog.h"

#include "services/consent/terms/TermsOfUseDialog.h"
#include "ui/kit/buttons/BaseButton.h"

using namespace engine;

namespace consent {

void PreAttDialog::OnNewData(const ui::ActivityDataPtr& data) {
    _settings = std::dynamic_pointer_cast<PreAttDialogSettings>(data);
}

void PreAttDialog::OnWillShow() {
    _continue->OnClickEvent.Subscribe(this, &PreAttDialog::CloseDialog);
}

void PreAttDialog::CloseDialog() {
    if (_settings && _settings->ContinueClicked) _settings->ContinueClicked();
    _dialogs->Close<PreAttDialog>();
}

Task<> PreAttDialogProvider::Show() {
    const Completion<> end;
    auto settings = std::make_shared<PreAttDialog::PreAttDialogSettings>();
    settings->ContinueClicked = [end] { end.TrySet(); };
    co_await _dialogs.OpenAsync<PreAttDialog>(settings, OverLoadingScreen);
    co_await end.Wait();
    co_await _dialogs.CloseAsync<PreAttDialog>();
}

}  // namespace consent
