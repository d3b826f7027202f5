/*
 * Tells data that says something from data that does not, and words the error for a wrong class.
 */
#include "ui/activities/ActivityData.h"

#include <string>

#include "engine/base/ErrorText.h"
#include "engine/base/Log.h"

namespace ui {

using engine::ReadableName;

bool IsBlank(const ActivityData* data) {
    // Compares exact classes, so a class derived from either is not blank.
    return !data || typeid(*data) == typeid(ScreenData) || typeid(*data) == typeid(DialogData);
}

void LogWrongData(const std::type_info& expected, const ActivityData* given) {
    engine::LogError("a screen or dialog needs " + ReadableName(expected) + " but was given " +
                     (IsBlank(given) ? "no data" : ReadableName(typeid(*given))));
}

}  // namespace ui
