#pragma once

namespace engine {

// The phone's haptic feedback. A desktop has none, so each effect is a line in the log.
class Taptic {
public:
    static void Light();
    static void Medium();
    static void Success();
    static void Failure();
};

}  // namespace engine
