/*
 * Chooses between the normal buttons and the custom one, so that one kind is active and the other
 * is not.
 */
#include "meta/result/buttons/BottomButtonsView.h"

#include "game/result/ButtonController.h"
#include "game/result/FinalScreenData.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"

namespace result {

// A continuation wins over the button controller. If both are null, the normal buttons stay.
void BottomButtonsView::Init(const game::FinalScreenData& data) {
    _continuation = data.Continuation ? data.Continuation : data.ButtonController;
}

void BottomButtonsView::OnWillShow() {
    for (const engine::Ref<engine::Node>& button : _defaultButtons) button->SetActive(!_continuation);
    _customButton->GetNode().SetActive(_continuation != nullptr);
    if (_continuation) _continuation->Init(*_customButton, *_customButtonText);
}

// The pointer is kept after Clear, since FinalScreen calls Init for new data but not on a return.
void BottomButtonsView::OnHidden() {
    if (_continuation) _continuation->Clear();
}

}  // namespace result
