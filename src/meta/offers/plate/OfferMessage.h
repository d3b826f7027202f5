#pragma once

#include <functional>

#include "engine/base/Owner.h"
#include "ui/messages/IMessage.h"

namespace meta {

class IOfferViewController;
class OfferView;

// Begins a new offer, unless one is running.
class OfferMessage final : public ui::IMessage {
public:
    // `onShown` may be empty.
    OfferMessage(IOfferViewController& controller, OfferView* plate, std::function<void()> onShown,
                 int priority);

    int Priority() const override { return _priority; }
    bool Show() override;

private:
    IOfferViewController& _controller;
    engine::Ref<OfferView> _plate;
    std::function<void()> _onShown;
    int _priority;
};

}  // namespace meta
