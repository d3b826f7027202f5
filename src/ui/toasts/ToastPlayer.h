#pragma once

#include "engine/async/Completion.h"
#include "engine/scene/Component.h"
#include "ui/toasts/Toast.h"

namespace ui {

// Brings a toast in and takes it away again.
class ToastPlayer : public engine::Component {
public:
    virtual void Init(std::shared_ptr<IToastData> data) { Data = std::move(data); }
    // The task ends when the toast has gone, which is after `duration` seconds or earlier.
    engine::Task<> Play(float duration);
    // Ends the toast early.
    virtual void Hide() = 0;

protected:
    virtual void Begin(float duration) = 0;
    // Says that nothing of the toast is seen any more.
    void Finish() { _end.TrySet(); }

    std::shared_ptr<IToastData> Data;

private:
    engine::Completion<> _end;
};

}  // namespace ui
