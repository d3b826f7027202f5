#include "ui/tutorial/HandTutorialDialog.h"

#include "ui/kit/buttons/BaseButton.h"
#include "ui/tutorial/HandView.h"

using namespace engine;

namespace ui {

bool HandTutorialDialog::CanOpen(const ActivityDataPtr& data) {
    return dynamic_cast<const InitHandTutorialSettings*>(data.get()) != nullptr;
}

void HandTutorialDialog::OnNewData(const ActivityDataPtr& data) {
    TutorialDialog::OnNewData(data);
    _handTutorialSettings = std::dynamic_pointer_cast<InitHandTutorialSettings>(data);
}

BaseButton* HandTutorialDialog::Button() const {
    return _handTutorialSettings ? _handTutorialSettings->Button.Get() : nullptr;
}

Task<> HandTutorialDialog::Enable() {
    if (Button()) Lift(Button()->GetNode());
    co_await TutorialDialog::Enable();
    if (!Button()) co_return;
    const Node& target = Button()->GetNode();
    _handView->Enable(target.ToWorld(target.LocalRect().Center()), _handTutorialSettings->PointDown);
}

}  // namespace ui
