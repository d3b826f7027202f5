#pragma once

#include <memory>

namespace ui {

// What a screen or dialog is opened with. Each kind of them derives its own.
class ActivityData {
public:
    virtual ~ActivityData() = default;
};

class ScreenData : public ActivityData {
public:
    // The player comes back to a screen that was open before.
    bool IsReturning = false;
};

class DialogData : public ActivityData {};

// Often none. Who needs it longer than the call keeps it: `std::dynamic_pointer_cast<Settings>(data)`.
using ActivityDataPtr = std::shared_ptr<ActivityData>;

}  // namespace ui
