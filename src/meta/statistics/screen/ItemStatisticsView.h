#pragma once

#include "ui/kit/scrolls/ScreensHorizontalScrollView.h"

namespace statistics {

// A page of the statistics screen.
class ItemStatisticsView : public ui::ScrollItemView {
public:
    // Shows the numbers as they are now.
    virtual void UpdateState() = 0;
};

}  // namespace statistics
