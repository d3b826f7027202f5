#pragma once

#include <stdexcept>

#include "engine/scene/Node.h"
#include "ui/toasts/ToastPlayer.h"

namespace ui {

// The root of a toast's view. To add a kind of toast: a class on `ToastWith`, its view, and a line with that
// view in assets/settings/ToastTemplates.xml.
class ToastView : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_toastPlayer", &ToastView::_toastPlayer);
    }

    ToastPlayer& Player() const { return *_toastPlayer; }
    // Shows the data and hands it to the `ToastPlayer`.
    virtual void Init(const std::shared_ptr<IToastData>& data) { _toastPlayer->Init(data); }
    virtual engine::Task<> Play() { return Player().Play(3); }
    // Destroys the view's node with everything below it.
    virtual void DestroyView() { GetNode().Destroy(); }

private:
    engine::Ref<ToastPlayer> _toastPlayer;
};

// The base of a toast that shows data of one class. With data of another class it is not shown.
template <class T>
class ToastWith : public ToastView {
public:
    void Init(const std::shared_ptr<IToastData>& data) final {
        ToastView::Init(data);
        _data = std::dynamic_pointer_cast<T>(data);
        if (!_data) throw std::invalid_argument("Invalid toast data");
        OnData();
    }

protected:
    virtual void OnData() = 0;
    const T& Data() const { return *_data; }

private:
    std::shared_ptr<T> _data;
};

}  // namespace ui
