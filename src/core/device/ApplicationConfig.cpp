/*
 * Passes the configured values on to the application.
 */
#include "core/device/ApplicationConfig.h"

#include "engine/app/Application.h"

namespace core {

void ApplicationConfig::Apply(engine::Application& application, RuntimePlatform platform) const {
    application.SetScreenSleep(false);
    application.GetInput().SetMultiTouch(_multiTouchEnabled);
    // The capacity must not be negative, since the cast would make it a huge number.
    application.GetTweens().Reserve(static_cast<std::size_t>(_tweensCapacity));
    // A platform without an entry keeps the frame rate that the application already has.
    const auto frameRate = _targetFrameRateMap.find(platform);
    if (frameRate != _targetFrameRateMap.end()) application.SetFrameRate(frameRate->second);
}

}  // namespace core
