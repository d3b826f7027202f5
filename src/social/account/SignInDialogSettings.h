/*
 * Carries the data with which the sign-in dialog opens: the place it was opened from, which stays
 * empty when the default constructor is used.
 */
#pragma once

#include <optional>

#include "ui/activities/ActivityData.h"

namespace social {

class SignInDialog;
// This dialog is opened without data.
class SignOutDialog;

struct SignInDialogSettings final : ui::DialogData {
    static constexpr bool IsOptional = true;
    enum class OpenedFrom { Auto, Appbar, Settings, Profile };

    SignInDialogSettings() = default;
    explicit SignInDialogSettings(OpenedFrom source) : Source(source) {}
    std::optional<OpenedFrom> Source;
};

}  // namespace social
