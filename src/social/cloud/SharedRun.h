#pragma once

#include <optional>

#include "engine/async/Combine.h"

namespace social {

// Work that several callers may ask for at once. A caller that finds it running shares its outcome:
//
//     co_return co_await _read.Join(*this, [&] { return ReadAsync(token); }).Wait({.token = token});
template <class T = void>
class SharedRun {
public:
    template <class Begin>
    engine::Completion<T> Join(engine::Owner& owner, const Begin& begin) {
        if (!_run || _run->IsDone()) _run = engine::Share(owner, begin());
        return *_run;
    }
    // The next caller starts anew, even if the work is still running.
    void Forget() { _run.reset(); }

private:
    std::optional<engine::Completion<T>> _run;
};

}  // namespace social
