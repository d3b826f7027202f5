#pragma once

#include "features/collections/IYearRecapController.h"

namespace provisional {

// Nobody looks back on the year yet.
class NoYearRecap final : public collections::IYearRecapController {
public:
    bool IsShown() const override { return false; }
    bool IsAvailable() const override { return false; }
    void Show() override {}
};

}  // namespace provisional
