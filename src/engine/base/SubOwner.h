#pragma once

#include "engine/base/Owner.h"

namespace engine {

// An owner for a part of another owner's life. It ends with that one at the latest.
class SubOwner final : public Owner, private Belonging {
public:
    explicit SubOwner(Owner& parent) { BelongTo(parent); }

private:
    void OnOwnerEnded() override { EndLifetime(); }
};

}  // namespace engine
