#pragma once

#include <functional>
#include <string>

namespace game {

// Says beside the hint button what it is good for.
class IHintReminderView {
public:
    virtual ~IHintReminderView() = default;
    // False when this is no moment for it; then `completed` is never called.
    virtual bool TryShowMessage(const std::string& reason, std::function<void()> completed = {}) = 0;
};

}  // namespace game
