/*
 * Passes a tap on a tab to the strip as the number that Init stored, so Init must run before the
 * first tap.
 */
#include "meta/statistics/screen/StatisticsItemHeaderView.h"

#include "meta/statistics/screen/StatisticsHeaderView.h"
#include "ui/themes/StyleSwitch.h"

namespace statistics {

void StatisticsItemHeaderView::Init(StatisticsHeaderView& header, int index) {
    _header = &header;
    _index = index;
}

void StatisticsItemHeaderView::SetSelected(bool isSelected) {
    IsActive = !isSelected;
    _style->SetStyle(isSelected ? 1 : 0);
}

void StatisticsItemHeaderView::OnClick() {
    _header->Choose(_index);
}

}  // namespace statistics
