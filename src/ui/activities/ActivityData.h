#pragma once

#include <memory>
#include <typeinfo>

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

// Often none.
using ActivityDataPtr = std::shared_ptr<ActivityData>;

// True for none, and for the bare data with which a screen is returned to.
bool IsBlank(const ActivityData* data);
void LogWrongData(const std::type_info& expected, const ActivityData* given);

// Returns none for blank data, and logs data of another class. Most activities leave this to `WithData`.
template <class T>
std::shared_ptr<T> DataAs(const ActivityDataPtr& data) {
    std::shared_ptr<T> typed = std::dynamic_pointer_cast<T>(data);
    if (!typed && !IsBlank(data.get())) LogWrongData(typeid(T), data.get());
    return typed;
}

}  // namespace ui
