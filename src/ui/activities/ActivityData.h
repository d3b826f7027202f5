#pragma once

#include <memory>
#include <typeinfo>

namespace ui {

// What a screen or dialog is opened with. Each screen or dialog derives its own class.
class ActivityData {
public:
    virtual ~ActivityData() = default;
};

class ScreenData : public ActivityData {
public:
    // This is true when the player comes back to a screen that was open before.
    bool IsReturning = false;
};

class DialogData : public ActivityData {};

// The pointer is null for an activity that is opened without data.
using ActivityDataPtr = std::shared_ptr<ActivityData>;

// Returns true for null, and for the bare data with which a screen is returned to.
bool IsBlank(const ActivityData* data);
void LogWrongData(const std::type_info& expected, const ActivityData* given);

// Returns null for blank data, and logs data of another class. Most activities leave this to `WithData`.
template <class T>
std::shared_ptr<T> DataAs(const ActivityDataPtr& data) {
    std::shared_ptr<T> typed = std::dynamic_pointer_cast<T>(data);
    if (!typed && !IsBlank(data.get())) LogWrongData(typeid(T), data.get());
    return typed;
}

}  // namespace ui
