#pragma once

namespace core {

enum class RuntimePlatform { Android };

class IRuntimePlatformInfo {
public:
    virtual ~IRuntimePlatformInfo() = default;
    virtual core::RuntimePlatform RuntimePlatform() const = 0;
};

// Reports a phone, also in a desktop window, so that settings and texts are those of the phone.
class RuntimePlatformInfo final : public IRuntimePlatformInfo {
public:
    core::RuntimePlatform RuntimePlatform() const override { return core::RuntimePlatform::Android; }
};

}  // namespace core
