/*
 * Serves two kinds of profile with one screen by choosing a controller from _user and bracketing
 * its work into visits. BeginVisit creates the owner for a visit's subscriptions, and EndVisit
 * destroys it and tells the controller.
 */
#include "meta/profile/ProfileScreenView.h"

#include "data/storage/GenericStorage.h"
#include "engine/scene/Node.h"
#include "engine/ui/Layout.h"
#include "engine/ui/controls/ScrollView.h"
#include "meta/profile/ProfileScreenController.h"
#include "meta/profile/VisitingProfileScreenController.h"

namespace meta {

void ProfileScreenView::Construct(ProfileScreenController& defaultController,
                                  VisitingProfileScreenController& visitingController,
                                  data::IDatabase& database) {
    _defaultController = &defaultController;
    _visitingController = &visitingController;
    _storage = &database.Get<data::GenericStorage>();
}

void ProfileScreenView::OnNewData(const ui::ActivityDataPtr& data) {
    const auto* screenData = dynamic_cast<const ui::ScreenData*>(data.get());
    const auto settings = ui::DataAs<social::ProfileScreenData>(data);
    const std::shared_ptr<social::RemoteUser> user = settings ? settings->RemoteUser : nullptr;
    // The scroll position survives only a return to the same user; anything else starts at the
    // top.
    if (!screenData || !screenData->IsReturning || user != _user) ResetScroll();
    if (user == _user) return;

    // An invitation may be opened while another profile is shown.
    const bool isShown = _visit.has_value();
    // Must run before _user changes, since EndVisit picks its controller from it and would
    // otherwise tell the wrong one.
    EndVisit();
    _user = user;
    if (!isShown) return;
    BeginVisit();
    // Called by hand, as the screen is already shown.
    Controller().OnShown();
}

void ProfileScreenView::OnWillShow() {
    _storage->ProfileVisited.SetValue(true);
    BeginVisit();
}

void ProfileScreenView::OnWillHide() {
    EndVisit();
}

IScreenController& ProfileScreenView::Controller() const {
    return _user ? *_visitingController : *_defaultController;
}

void ProfileScreenView::BeginVisit() {
    Controller().OnWillShow(*this, _user, &_visit.emplace(*Showing()));
}

void ProfileScreenView::EndVisit() {
    if (!_visit) return;
    // Ends the subscriptions before the controller lets go of the screen, and lets a repeated
    // EndVisit return at once.
    _visit.reset();
    Controller().OnWillHide();
}

void ProfileScreenView::ResetScroll() {
    ScrollTo(1);
}

void ProfileScreenView::ScrollToEnd() {
    // New data may have changed the content's height, so the layout is rebuilt before the
    // comparison. Content that fits the viewport needs no scrolling.
    engine::Layout::Rebuild(*_scroll->Content());
    if (_scroll->Content()->Size().y > _scroll->Viewport().Size().y) ScrollTo(0);
}

void ProfileScreenView::ScrollTo(float position) {
    _scroll->StopMovement();
    _scroll->SetNormalizedPosition(engine::Axis::Vertical, position);
}

}  // namespace meta
