/*
 * Handles failure in two ways: synchronous steps are caught and logged here, while asynchronous
 * ones report a LoadingResult.
 */
#include "core/loading/Loader.h"

#include "engine/async/Combine.h"
#include "engine/base/Log.h"

namespace core {

using namespace engine;

Loader::Loader(const engine::All<ILoadable>& loadable, const engine::All<IAsyncLoadable>& asyncLoadable)
    : _loadable(loadable), _asyncLoadable(asyncLoadable) {}

Task<> Loader::Load() {
    for (ILoadable* loader : _loadable) {
        // The try is inside the loop, so a step that throws does not stop those after it.
        try {
            loader->Load();
        } catch (...) {
            LogException(std::current_exception(), "a start-up step failed; the start goes on");
        }
    }
    std::vector<Task<LoadingResult>> running;
    for (IAsyncLoadable* loader : _asyncLoadable) running.push_back(loader->Load());
    co_await WhenAll(std::move(running));
}

}  // namespace core
