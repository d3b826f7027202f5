#pragma once

#include "engine/base/Event.h"

namespace engine {
class HttpClient;
class RunFolder;
}  // namespace engine
namespace sdk {
struct DeviceFacts;
class IDevice;
}  // namespace sdk

namespace bi {

struct BiConfig;
struct BiSettings;
class IDataContainer;
class IInternalLogger;

// What the parts of the pipeline share. All of it outlives them.
struct Surroundings {
    engine::Owner& owner;  // owns the parts' tasks and subscriptions
    const BiSettings& settings;
    const BiConfig& config;  // follows the remote settings
    IDataContainer& data;
    IInternalLogger& logger;
    engine::Event<bool>& focusChanged;  // quitting counts as a loss
    const engine::RunFolder& folder;
    engine::HttpClient& http;
    const sdk::IDevice& device;
    const sdk::DeviceFacts& deviceFacts;
};

}  // namespace bi
