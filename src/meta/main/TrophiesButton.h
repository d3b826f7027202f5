#pragma once

#include "ui/activities/ActivityButtons.h"

namespace data {
class IDatabase;
}

namespace meta {

// Leads to the trophies. The first ones are won in daily puzzles, so it comes with them.
class TrophiesButton final : public ui::ChangeScreenButton {
public:
    static void Fields(auto& f) {
        ChangeScreenButton::Fields(f);
        f.Inject(&TrophiesButton::ConstructUnlock);
    }
    void ConstructUnlock(data::IDatabase& database);
};

}  // namespace meta
