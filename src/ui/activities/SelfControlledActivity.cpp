/*
 * Sends the open and close reports to an analytics component looked up on the activity's own node
 * at each call; without one, nothing happens.
 */
#include "ui/activities/SelfControlledActivity.h"

#include "engine/scene/Node.h"
#include "ui/activities/ActivityAnalytics.h"

namespace ui {

void SelfControlledActivity::SendOpenAnalytics() {
    if (auto* analytics = GetNode().Find<ActivityAnalytics>()) analytics->Open();
}

void SelfControlledActivity::SendCloseAnalytics() {
    if (auto* analytics = GetNode().Find<ActivityAnalytics>()) analytics->Close();
}

}  // namespace ui
