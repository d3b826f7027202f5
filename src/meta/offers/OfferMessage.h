/*
 * Wraps the start of a new offer as a message with a priority.
 */
#pragma once

#include <functional>

#include "meta/messages/IMessage.h"
#include "meta/offers/IOfferViewController.h"

namespace meta {

// Begins a new offer, unless one is running.
class OfferMessage final : public IMessage {
public:
    OfferMessage(IOfferViewController& controller, OfferView* plate, std::function<void()> onShown,
                 int priority)
        : _controller(controller), _plate(plate), _onShown(std::move(onShown)), _priority(priority) {}

    int Priority() const override { return _priority; }
    // A running offer is put on the plate but gives false, since it is not news. Otherwise the
    // result is true if a new offer came. The callback must not be empty, as calling an empty
    // std::function throws.
    bool Show() override {
        if (_controller.EnableWithCurrentOffer(_plate.Get())) return false;
        const IOffer* offer = _controller.EnableWithNewOffer(_plate.Get());
        _onShown();
        return offer;
    }

private:
    IOfferViewController& _controller;
    engine::Ref<OfferView> _plate;
    std::function<void()> _onShown;
    int _priority;
};

}  // namespace meta
