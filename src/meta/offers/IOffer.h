#pragma once

#include <memory>
#include <string>

#include "engine/base/Event.h"

namespace meta {

class OfferDialogSettings;
class OfferViewConfig;

// Something that the player can have for a video, now and then and not for long.
class IOffer {
public:
    virtual ~IOffer() = default;

    engine::Event<> Accepted;

    // Under which it is stored and reported, and with which the keys of its texts begin.
    virtual std::string Name() const = 0;
    // Whether there is such an offer at all.
    virtual bool Enabled() const = 0;
    // Whether it suits the player now.
    virtual bool IsAvailable() const = 0;
    virtual int ResourceAmount() const = 0;
    virtual const OfferViewConfig& ViewConfig() const = 0;

    // It begins and ends.
    virtual void Enable() = 0;
    virtual void Disable() = 0;
    // Gives the player what was offered.
    virtual void Accept(bool isRewarded) = 0;
    virtual std::shared_ptr<OfferDialogSettings> GetOfferDialogSettings() = 0;
};

}  // namespace meta
