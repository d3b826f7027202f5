#pragma once

#include <string>

#include "ui/tutorial/HandTutorialDialog.h"

namespace events {

// Points at the button of something new on the main screen.
class UnlockEventsDialog;

class UnlockEventsDialogSettings final : public ui::InitHandTutorialSettings {
public:
    std::string EventName;
    std::string TutorialName;  // if it has another one in the analytics
    std::string Message;
};

}  // namespace events
