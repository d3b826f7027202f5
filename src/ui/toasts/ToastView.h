#pragma once

#include "engine/async/Completion.h"
#include "engine/scene/Component.h"
#include "ui/toasts/Toast.h"

namespace ui {

// Brings a toast in and takes it away again.
class ToastPlayer : public engine::Component {
public:
    virtual void Init(std::shared_ptr<IToastData> data) { Data = std::move(data); }
    // Ends when the toast has gone, so many seconds after it came or earlier.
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

// The root of a toast's view. To add a kind of toast: a class like this, its view, and a line with that view
// in assets/settings/ToastTemplates.xml.
class ToastView : public engine::Component {
public:
    virtual ToastPlayer& Player() const = 0;
    // Shows the data and hands it to the player.
    virtual void Init(const std::shared_ptr<IToastData>& data) = 0;
    virtual engine::Task<> Play() { return Player().Play(3); }
    // With all that belongs to it.
    virtual void DestroyView();
};

}  // namespace ui
