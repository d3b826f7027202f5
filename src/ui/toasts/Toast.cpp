/*
 * Builds a toast around a plain sentence: the text goes into fresh data, which also carries the
 * two hooks, and `TextToastView` is named as its view.
 */
#include "ui/toasts/Toast.h"

#include "ui/toasts/TextToastView.h"

namespace ui {

ToastPtr TextToastData::CreateToast(std::string text, std::function<void()> onShow,
                                    std::function<void()> onHide) {
    auto data = std::make_shared<TextToastData>();
    data->Text = std::move(text);
    return Toast::Of<TextToastView>(std::move(data), std::move(onShow), std::move(onHide));
}

}  // namespace ui
