/*
 * Wraps the startup consent flow in a load operation: Load() hands out the status of _load, which
 * runs LoadAsync to do the work.
 */
#pragma once

#include "core/loading/AsyncLoadOperation.h"
#include "services/consent/IConsentLoader.h"

namespace consent {

class ConsentFlowStartup;

class ConsentLoader final : public engine::Owner, public IConsentLoader {
public:
    explicit ConsentLoader(ConsentFlowStartup& flow) : _flow(flow) {}

    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }

private:
    engine::Task<> LoadAsync();

    ConsentFlowStartup& _flow;
    // The callback keeps the address of this loader, so the loader must not be moved while the
    // operation can run.
    core::AsyncLoadOperation _load{*this, "ConsentLoader.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace consent
