/*
 * Ties the button's visibility to the unlocking of daily puzzles: a locked state hides it at once,
 * later changes arrive through the subscription.
 */
#include "meta/main/TrophiesButton.h"

#include "meta/daily/DailyStorage.h"

namespace meta {

void TrophiesButton::ConstructUnlock(data::IDatabase& database) {
    data::ValueData<bool>& isUnlocked = database.Get<daily::DailyStorage>().IsUnlocked;
    isUnlocked.Changed.Subscribe(this, [this](bool, bool now) { GetNode().SetActive(now); });
    if (!isUnlocked) GetNode().SetActive(false);
}

}  // namespace meta
