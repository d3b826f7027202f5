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
    // Hooks for those that stand on `WithData`: `Data()` is new; a screen is opened again and keeps its data.
    virtual void OnData() {}
    virtual void OnReturn() {}

    // By the `ActivityAnalytics` on the same node, if there is any.
    virtual void SendOpenAnalytics();
    virtual void SendCloseAnalytics();
};

class SelfControlledScreen : public SelfControlledActivity, public IScreen {};
class SelfControlledDialog : public SelfControlledActivity, public IDialog {};

}  // namespace ui
