#pragma once

#include <functional>
#include <string>

namespace game {

// Shows a message beside the hint button that says what hints are good for.
class IHintReminderView {
public:
    virtual ~IHintReminderView() = default;
    // Returns false if the message cannot be shown now. `completed` is never called then.
    virtual bool TryShowMessage(const std::string& reason, std::function<void()> completed = {}) = 0;
};

}  // namespace game
