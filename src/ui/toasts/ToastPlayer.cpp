#include "ui/toasts/ToastPlayer.h"

#include "engine/base/Log.h"

namespace ui {
namespace {

using namespace engine;

// Calls the hide hook however the toast ends, even if its view is destroyed suddenly.
class HideHook {
public:
    explicit HideHook(std::shared_ptr<IToastData> data) : _data(std::move(data)) {}
    ~HideHook() {
        try {
            if (_data && _data->OnHide) _data->OnHide();
        } catch (...) {
            LogException(std::current_exception(), "somebody was not told that a toast has gone");
        }
    }
    HideHook(const HideHook&) = delete;
    HideHook& operator=(const HideHook&) = delete;

private:
    std::shared_ptr<IToastData> _data;
};

}  // namespace

Task<> ToastPlayer::Play(float duration) {
    _end = {};
    const HideHook hook(Data);
    if (Data && Data->OnShow) Data->OnShow();
    Begin(duration);
    co_await _end.Wait();
}

}  // namespace ui
