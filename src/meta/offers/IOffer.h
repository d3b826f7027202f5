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

    // Returns the name under which the offer is stored and reported, and with which its text keys begin.
    virtual std::string Name() const = 0;
    // Returns whether the settings switch this offer on.
    virtual bool Enabled() const = 0;
    // Returns whether the offer suits the player now.
    virtual bool IsAvailable() const = 0;
    virtual int ResourceAmount() const = 0;
    virtual const OfferViewConfig& ViewConfig() const = 0;

    // These are called when the offer begins and when it ends.
    virtual void Enable() = 0;
    virtual void Disable() = 0;
    // Gives the player what was offered.
    virtual void Accept(bool isRewarded) = 0;
    virtual std::shared_ptr<OfferDialogSettings> GetOfferDialogSettings() = 0;
};

}  // namespace meta
