/*
 * Fills the heading and date labels of the trophy list, and centres its rows on wide screens.
 */
#include "features/collections/trophies/TrophyViews.h"

#include <algorithm>

#include "core/time/DateTimeLocalize.h"
#include "engine/scene/Node.h"
#include "engine/ui/Label.h"
#include "engine/ui/LayoutGroups.h"

namespace trophies {

void YearText::SetYear(int year) {
    _text->SetText(std::to_string(year));
}

void TrophyDateView::SetDate(engine::DateTime date) {
    _text->SetText(_dates->DayOfMonth(date));
}

void TrophiesRowAdapter::UpdatePadding() {
    const engine::Node* parent = GetNode().Parent();
    if (!parent) return;
    const auto side = static_cast<float>(_sidePadding);
    // Half of the width left over goes to each side. With a parent of 1000, a side padding of 20
    // and a maximum of 600, extra is 180 and each side gets 200. A parent of 500 leaves nothing
    // over, so the padding stays 20.
    const float extra = std::max(parent->Size().x - 2 * side - _maxTrophiesWidth, 0.0F) / 2;
    engine::Padding padding = _layoutGroup->GetPadding();
    padding.left = padding.right = static_cast<int>(side + extra);
    _layoutGroup->SetPadding(padding);
}

}  // namespace trophies
