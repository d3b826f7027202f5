#pragma once

namespace analytics {

// Takes part in the start of the attribution service.
class IAppsflyerComponent {
public:
    virtual ~IAppsflyerComponent() = default;
    // This is called after consent, right before the service starts.
    virtual void Init() = 0;
};

}  // namespace analytics
