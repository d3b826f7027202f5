#pragma once

#include "ui/activities/managers/ActivityView.h"

namespace ui {

// An activity that is its own view. `OnNewData` gets the data of the first opening, too.
class SelfControlledActivity : public AnimatedActivityView, public IAnalyticActivity {
public:
    void Init(IActivityView*, const ActivityDataPtr& data) override { OnNewData(data); }
    void OnNewData(const ActivityDataPtr&) override { OnData(); }

    void Open() override { SendOpenAnalytics(); }
    void Close() override { SendCloseAnalytics(); }

protected:
    // These hooks are for classes derived from `WithData`. The first is called when `Data()` is new, the
    // second when a screen is opened again and keeps its data.
    virtual void OnData() {}
    virtual void OnReturn() {}

    // Reports through the `ActivityAnalytics` on the same node, if there is one.
    virtual void SendOpenAnalytics();
    virtual void SendCloseAnalytics();
};

class SelfControlledScreen : public SelfControlledActivity, public IScreen {};
class SelfControlledDialog : public SelfControlledActivity, public IDialog {};

}  // namespace ui
