#pragma once

#include <optional>

#include "data/internet/IInternetManager.h"
#include "engine/async/Completion.h"

namespace engine {
class HttpClient;
}
namespace sdk {
class IDevice;
}

namespace data {

class GenericStorage;
class IDatabase;

// Asks one of five well-known pages all the time, and the next one when that fails: about every five seconds,
// less often after more failures, never without a network.
class InternetManager final : public engine::Owner, public IInternetManager {
public:
    InternetManager(IDatabase& database, const sdk::IDevice& device, engine::HttpClient& http);

    bool IsActive() const override { return _isActive; }
    engine::Task<bool> Refresh() override;

private:
    bool IsInternetReachable() const;
    void SetIsActive(bool isActive);
    engine::Task<> RefreshLoop();
    engine::Task<> Wait(double seconds);
    engine::Task<bool> Poll();

    GenericStorage& _storage;
    const sdk::IDevice& _device;
    engine::HttpClient& _http;
    bool _isActive = false;
    std::optional<engine::Completion<bool>> _poll;  // the last one, for all who ask meanwhile
};

}  // namespace data
