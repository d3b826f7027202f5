#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/container/Container.h"

namespace ui {

// What a toast shows, and what is called when it comes and when it has gone.
struct IToastData {
    virtual ~IToastData() = default;
    std::function<void()> OnShow;
    std::function<void()> OnHide;
};

struct ITextToastData : virtual IToastData {
    std::string Text;
};

// A short piece of news for the player. One and the same toast can be taken back later.
struct Toast {
    std::string_view ViewType;  // the class of the view that shows it
    std::shared_ptr<IToastData> Data;

    template <class View>
    static std::shared_ptr<Toast> Of(std::shared_ptr<IToastData> data) {
        return std::make_shared<Toast>(engine::NameOf<View>(), std::move(data));
    }
    template <class View>
    static std::shared_ptr<Toast> Of(std::shared_ptr<IToastData> data, std::function<void()> onShow,
                                     std::function<void()> onHide) {
        data->OnShow = std::move(onShow);
        data->OnHide = std::move(onHide);
        return Of<View>(std::move(data));
    }
};
using ToastPtr = std::shared_ptr<Toast>;

// A plain sentence, which stays as long as it takes to read it:
//
//     _toasts.Enqueue(TextToastData::CreateToast(_localization.Get("friends.code_copied")));
struct TextToastData final : ITextToastData {
    static ToastPtr CreateToast(std::string text, std::function<void()> onShow = {},
                                std::function<void()> onHide = {});
};

}  // namespace ui
