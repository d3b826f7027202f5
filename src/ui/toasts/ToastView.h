#pragma once

#include "engine/scene/Node.h"
#include "ui/toasts/ToastPlayer.h"

namespace ui {

// The root of a toast's view. To add a kind of toast: a class like this, its view, and a line with that view
// in assets/settings/ToastTemplates.xml.
class ToastView : public engine::Component {
public:
    virtual ToastPlayer& Player() const = 0;
    // Shows the data and hands it to the player.
    virtual void Init(const std::shared_ptr<IToastData>& data) = 0;
    virtual engine::Task<> Play() { return Player().Play(3); }
    // With all that belongs to it.
    virtual void DestroyView() { GetNode().Destroy(); }
};

}  // namespace ui
