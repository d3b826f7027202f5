#pragma once

namespace ui {

class ActivityData;
class IActivityView;

// A screen or a dialog, as those who open and close it see it.
class IActivity {
public:
    virtual ~IActivity() = default;
    // Data may be missing everywhere here.
    virtual bool CanOpen(ActivityData*) { return true; }
    virtual void Init(IActivityView* view, ActivityData* data) = 0;
    virtual void OnNewData(ActivityData* data) = 0;

    virtual void OnCreated() {}
    virtual void OnWillShow() {}
    virtual void OnShown() {}
    virtual void OnWillHide() {}
    virtual void OnHidden() {}
    virtual void Dispose() {}
    // True when the activity has dealt with the request itself.
    virtual bool Back() { return false; }
};

class IScreen : public virtual IActivity {};
class IDialog : public virtual IActivity {};

}  // namespace ui
