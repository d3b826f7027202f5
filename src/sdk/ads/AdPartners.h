#pragma once

#include <optional>
#include <string>

#include "engine/async/Completion.h"

namespace sdk {

struct AmazonAnswer {
    std::string response;  // empty with an error
    std::string error;
};

// Lets Amazon compete for the rewarded ads of MAX.
class IAmazonAds {
public:
    virtual ~IAmazonAds() = default;
    virtual void Initialize(std::string appId) = 0;
    virtual bool IsInitialized() const = 0;
    virtual void SetMediationNetwork(std::string name) = 0;
    virtual engine::Completion<AmazonAnswer> RequestVideo(int width, int height, std::string slot) = 0;
};

struct AdQualityError {
    std::string name;
    std::string message;
};

// Watches the ads for quality problems, IronSource.
class IAdQuality {
public:
    virtual ~IAdQuality() = default;
    // The result holds an error, or nothing on success.
    virtual engine::Completion<std::optional<AdQualityError>> Initialize(std::string appKey,
                                                                         std::string userId) = 0;
};

}  // namespace sdk
