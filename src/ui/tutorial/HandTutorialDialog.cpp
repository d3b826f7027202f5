/*
 * Lifts the button, opens the dialog and then sets the hand pointing at the middle of the button;
 * without a button it is a plain tutorial dialog.
 */
#include "ui/tutorial/HandTutorialDialog.h"

#include "ui/kit/buttons/BaseButton.h"
#include "ui/tutorial/HandView.h"

namespace ui {

using namespace engine;

BaseButton* HandTutorialDialog::Button() const {
    return Data().Button.Get();
}

Task<> HandTutorialDialog::Enable() {
    if (Button()) Lift(Button()->GetNode());
    co_await TutorialDialog::Enable();
    // Asked again, because the button may have gone while the dialog was opening.
    if (!Button()) co_return;
    const Node& target = Button()->GetNode();
    _handView->Enable(target.ToWorld(target.LocalRect().Center()), Data().PointDown);
}

}  // namespace ui
