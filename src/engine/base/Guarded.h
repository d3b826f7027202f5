#pragma once

#include <type_traits>

#include "engine/base/Owner.h"

namespace engine {

// Wraps a callback for somebody who may keep it for longer than its owner lives:
//
//     _adWatcher->Show(Guarded(this, [this](bool isRewarded) { OnAdShown(isRewarded); }));
//
// After the owner's end a call does nothing and returns the empty value of its type, such as false.
template <class Callback>
auto Guarded(const Owner* owner, Callback callback) {
    return [owner = Ref(owner), callback = std::move(callback)]<class... Args>(
               Args&&... args) -> std::invoke_result_t<const Callback&, Args...> {
        if (!owner) return std::invoke_result_t<const Callback&, Args...>();
        return callback(std::forward<Args>(args)...);
    };
}

}  // namespace engine
