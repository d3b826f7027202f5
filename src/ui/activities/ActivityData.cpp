#include "ui/activities/ActivityData.h"

#include <cstdlib>
#include <cxxabi.h>
#include <string>

#include "engine/base/Log.h"

namespace ui {
namespace {

std::string ReadableName(const std::type_info& type) {
    const std::unique_ptr<char, decltype(&std::free)> name(
        abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), &std::free);
    return name ? name.get() : type.name();
}

}  // namespace

bool IsBlank(const ActivityData* data) {
    return !data || typeid(*data) == typeid(ScreenData) || typeid(*data) == typeid(DialogData);
}

void LogWrongData(const std::type_info& expected, const ActivityData* given) {
    engine::LogError("a screen or dialog needs " + ReadableName(expected) + " but was given " +
                     (IsBlank(given) ? "no data" : ReadableName(typeid(*given))));
}

}  // namespace ui
