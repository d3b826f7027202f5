#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace analytics {
class AnalyticEvents;
}

namespace ui {

// Reports that the activity on its node begins to show and to hide.
class ActivityAnalytics : public engine::Component {
public:
    virtual void Open() = 0;
    virtual void Close() = 0;
};

// These report nothing unless they are given a name. Features derive their own classes to report more.
class ScreenAnalytics : public ActivityAnalytics {
public:
    static void Fields(auto& f) {
        ActivityAnalytics::Fields(f);
        f("_name", &ScreenAnalytics::_name);
        f.Inject(&ScreenAnalytics::Analytics);
    }

    const std::string& Name() const { return _name; }
    void Open() override;
    void Close() override;

protected:
    analytics::AnalyticEvents* Analytics = nullptr;

private:
    std::string _name;
};

class DialogAnalytics : public ActivityAnalytics {
public:
    static void Fields(auto& f) {
        ActivityAnalytics::Fields(f);
        f("_name", &DialogAnalytics::_name);
        f("_sendTotalLevelsCompleted", &DialogAnalytics::_sendTotalLevelsCompleted);
        f.Inject(&DialogAnalytics::Analytics);
    }

    const std::string& Name() const { return _name; }
    void Open() override;
    void Close() override;

protected:
    analytics::AnalyticEvents* Analytics = nullptr;

private:
    std::string _name;
    bool _sendTotalLevelsCompleted = false;
};

}  // namespace ui
