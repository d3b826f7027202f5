#pragma once

#include "core/loading/Loadable.h"

namespace data {

// Starts Firebase once per run, after consent. Code that uses Firebase awaits `Load`, which succeeds only
// when it is usable.
class IFirebaseManager : public core::IAsyncLoadable {
public:
    virtual bool IsActive() const = 0;
};

}  // namespace data
