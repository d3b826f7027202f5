/*
 * Stands for having no competition: the current one is null, which callers must expect.
 */
#pragma once

#include "features/events/ICompetitive.h"

namespace provisional {

class NoCompetition final : public events::ICompetitive {
public:
    events::ICompetition* CurrentCompetition() const override { return nullptr; }
};

}  // namespace provisional
