#pragma once

namespace engine {

// What the phone does under the finger. A desktop cannot, so each effect is a line in the log.
class Taptic {
public:
    static void Light();
    static void Medium();
    static void Success();
    static void Failure();
};

}  // namespace engine
