#pragma once

namespace meta {

// Something that a feature wants to tell the player on the main screen.
class IMessage {
public:
    virtual ~IMessage() = default;
    // The lowest is tried first.
    virtual int Priority() const = 0;
    // False when there is nothing to tell any more.
    virtual bool Show() = 0;
};

}  // namespace meta
