/*
 * Fills the slides from a single calculator whenever the screen is about to show, and holds the
 * player there until the pages are completed.
 */
#include "features/collections/recap/screen/YearRecapScreen.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "features/collections/recap/IYearRecapController.h"
#include "features/collections/recap/screen/YearRecapSlideViews.h"
#include "features/collections/recap/years/YearRecapDataCalculator.h"
#include "ui/activities/IScreensManager.h"
#include "ui/localization/LocalizedLabel.h"

namespace recap {

void YearRecapScreen::OnWillShow() {
    // An earlier showing may have left this true.
    _allowBack = false;
    _pagesView->Completed.Subscribe(Showing(), [this] { OnPagesCompleted(); });
    const auto calculator = _controller->GetCalculator();
    for (const auto& label : _yearLabels) label->SetFormat({std::to_string(calculator->RecapYear())});
    for (const auto& slide : _slides) slide->Init(*calculator);
}

void YearRecapScreen::OnPagesCompleted() {
    // The flag must change first, or `Back` would still hold the screen open.
    _allowBack = true;
    _screens->Back();
}

void YearRecapArtsAdapter::Adapt() {
    if (!_reference) return;
    // The floor keeps the height above zero while the reference has no size yet. A reference 2000
    // high and a share of 0.4 give 800; the width stays as it is.
    const float height = std::max(_reference->Size().y, 0.01F) * _relativeSize;
    for (const auto& art : _arts) art->SetSize({art->Size().x, height});
}

}  // namespace recap
