#pragma once

#include "ui/toasts/Toast.h"

namespace social {

// Tells how a sign-in went.
struct SignInToastData final : ui::ITextToastData {
    static ui::ToastPtr CreateToast(std::string text, std::function<void()> onShow = {},
                                    std::function<void()> onHide = {});
};

}  // namespace social
