#pragma once

namespace ui {

// Something that a feature wants to tell the player on the main screen.
class IMessage {
public:
    virtual ~IMessage() = default;
    // The message with the lowest priority is tried first.
    virtual int Priority() const = 0;
    // Shows the message. Returns false if there is nothing to tell any more.
    virtual bool Show() = 0;
};

}  // namespace ui
