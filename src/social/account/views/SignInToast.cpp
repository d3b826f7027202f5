/*
 * Builds a text toast for sign-in messages, with the text in a shared data object and the
 * callbacks handed on to the toast.
 */
#include "social/account/views/SignInToast.h"

#include "ui/toasts/TextToastView.h"

namespace social {

ui::ToastPtr SignInToastData::CreateToast(std::string text, std::function<void()> onShow,
                                          std::function<void()> onHide) {
    auto data = std::make_shared<SignInToastData>();
    data->Text = std::move(text);
    return ui::Toast::Of<ui::TextToastView>(std::move(data), std::move(onShow), std::move(onHide));
}

}  // namespace social
