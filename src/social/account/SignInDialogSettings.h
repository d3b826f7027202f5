#pragma once

#include "ui/activities/ActivityData.h"

namespace social {

class SignInDialog;
// Opened without data.
class SignOutDialog;

struct SignInDialogSettings final : ui::DialogData {
    enum class OpenedFrom { Auto, Appbar, Settings, Profile };

    explicit SignInDialogSettings(OpenedFrom source) : Source(source) {}
    OpenedFrom Source;
};

}  // namespace social
