#pragma once

#include "core/loading/Loadable.h"
#include "engine/container/Container.h"

namespace core {

// Runs all start-up work: the synchronous steps in binding order, then all others side by side. Nothing that
// fails in them ends the start.
class Loader final : public engine::Owner {
public:
    Loader(const engine::All<ILoadable>& loadable, const engine::All<IAsyncLoadable>& asyncLoadable);

    // Ends when all work has ended, whatever the results. A second call joins what runs already.
    engine::Task<> Load();

private:
    engine::All<ILoadable> _loadable;
    engine::All<IAsyncLoadable> _asyncLoadable;
};

}  // namespace core
