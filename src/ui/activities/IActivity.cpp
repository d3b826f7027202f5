/*
 * Makes the owner of one showing on demand and replaces it once it has ended.
 */
#include "ui/activities/IActivity.h"

namespace ui {

engine::Owner* IActivity::Showing() {
    if (!_showing) BeginShowing();
    return &*_showing;
}

void IActivity::BeginShowing() {
    if (!_showing || _showing->HasEnded()) _showing.emplace(dynamic_cast<engine::Owner&>(*this));
}

void IActivity::EndShowing() {
    // An owner is made if there is none, so that an ended one remains.
    Showing()->EndLifetime();
}

}  // namespace ui
