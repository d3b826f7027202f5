#pragma once

#include "features/collections/trophies/TrophiesScreenData.h"
#include "ui/activities/ActivityAnalytics.h"

namespace trophies {

// Reports the panel with which the trophies screen opens and closes, in place of the screen's own name.
class TrophiesScreenAnalytics final : public ui::ScreenAnalytics {
public:
    TrophiesPanelType Panel = TrophiesPanelType::None;

    void Open() override { Send("open"); }
    void Close() override { Send("close"); }

private:
    void Send(const char* action) const;
};

}  // namespace trophies
