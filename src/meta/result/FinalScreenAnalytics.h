#pragma once

#include <memory>

#include "ui/activities/ActivityAnalytics.h"

namespace model {
class LevelInfo;
}

namespace result {

// Reports the result screen, that of a daily puzzle under a name of its own.
class FinalScreenAnalytics final : public ui::ActivityAnalytics {
public:
    static void Fields(auto& f) {
        ActivityAnalytics::Fields(f);
        f.Inject(&FinalScreenAnalytics::_events);
    }

    bool AfterExit = false;
    std::shared_ptr<model::LevelInfo> Level;

    void Open() override;
    void Close() override;

private:
    const char* ScreenName() const;

    analytics::AnalyticEvents* _events = nullptr;
};

}  // namespace result
