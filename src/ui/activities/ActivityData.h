#pragma once

#include <memory>

#include "engine/container/Container.h"

namespace ui {

// What a screen or dialog is opened with.
class ActivityData {
public:
    virtual ~ActivityData() = default;
};
class ScreenData : public ActivityData {
public:
    bool isReturning = false;  // the screen was open before and is shown again
};
class DialogData : public ActivityData {};

// A class of screens or dialogs. Who opens one needs no more than its name: `class PauseDialog;`
struct ActivityClass {
    engine::TypeKey key = nullptr;  // none when there is no class
    std::string_view name = {};

    template <class T>
    static ActivityClass Of() {
        return {engine::KeyOf<T>(), engine::NameOf<T>()};
    }
    friend bool operator==(const ActivityClass& a, const ActivityClass& b) { return a.key == b.key; }
};

enum class UILayer { Screen, Dialog, Overlay };

}  // namespace ui
