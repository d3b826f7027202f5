#pragma once

#include <optional>

#include "engine/async/Task.h"
#include "engine/base/SubOwner.h"
#include "ui/activities/ActivityData.h"

namespace ui {

class IActivityView;

// A screen or a dialog. To add one:
//
//  1. its class, which overrides the hooks it needs: a `ScreenWith<Data>` or `DialogWith<Data>` (WithData.h),
//     or without data a `SelfControlledScreen` or `SelfControlledDialog`;
//  2. its view, for example assets/views/meta/statistics/StatisticsScreen.xml:
//         <template>
//           <use id="statistics_screen" template="activities/Screen">
//             <StatisticsScreenView/> …
//  3. in the installer of its feature: ui::EnterActivity<StatisticsScreenView>();
//  4. in assets/settings/Activities.xml:
//         <entry _key="StatisticsScreenView" _view="meta/statistics/StatisticsScreen"/>
//
// Then anybody can say `_screens.Open<StatisticsScreenView>()`; a forward declaration of the class is enough.
//
// Hooks: `CanOpen` when it is made, `Init`, `OnCreated`. Each time it is shown `OnWillShow`, its view
// appears, `OnShown`; each time it is hidden `OnWillHide`, its view goes, `OnHidden`. An activity that leaves
// while it still appears gets no `OnShown`. `Dispose` when it leaves for good.
class IActivity {
public:
    virtual ~IActivity() = default;
    virtual bool CanOpen(const ActivityDataPtr&) { return true; }
    virtual void Init(IActivityView* view, const ActivityDataPtr& data) = 0;
    // This is called when a screen is used again or returned to.
    virtual void OnNewData(const ActivityDataPtr& data) = 0;
    virtual void OnCreated() {}
    virtual void OnWillShow() {}
    virtual void OnShown() {}
    virtual void OnWillHide() {}
    virtual void OnHidden() {}
    virtual void Dispose() {}
    // Handles the back key or a back button. Returns false if the activity does not handle it and may be
    // closed.
    virtual bool Back() { return false; }

    // Returns the owner of all that lasts for one showing. It ends right before `OnWillHide`, and a screen
    // that comes back has a new one. What is given to it while the activity is hidden ends at once.
    //
    //     _close->OnClickEvent.Subscribe(Showing(), [this] { OnCloseClicked(); });
    //     Showing()->Start(PlayIntro());  // an `InputBlockScope` in the task is released with it
    //     engine::Sequence(Showing()).Append(FadeTo(*_title, 1, 0.3));
    engine::Owner* Showing();

protected:
    // Returns true from `Dispose` until a view from the pool is used again.
    bool IsDisposed() const { return _isDisposed; }

private:
    friend struct ActivityInstance;
    void BeginShowing();
    void EndShowing();

    std::optional<engine::SubOwner> _showing;
    bool _isDisposed = false;
};

class IScreen : public virtual IActivity {};
class IDialog : public virtual IActivity {};

// An activity that is told when it begins to show and to hide, so that it can report that.
class IAnalyticActivity : public virtual IActivity {
public:
    virtual void Open() = 0;
    virtual void Close() = 0;
};

class IActivityView {
public:
    virtual ~IActivityView() = default;
    // Activities with a higher order are drawn over others of the same layer.
    virtual int GetSortingOrder() const = 0;
    virtual void SetActive(bool isActive) = 0;
    virtual void SetSortingOrder(int sortingOrder) = 0;
};

// How a view comes and goes.
class IActivityAnimator {
public:
    virtual ~IActivityAnimator() = default;
    // Shows or hides the view at once, without an animation.
    virtual void SetState(bool isVisible) = 0;
    virtual engine::Task<> AnimateIn() = 0;
    virtual engine::Task<> AnimateOut() = 0;
};

class IAnimatedActivityView : public virtual IActivityView {
public:
    // Returns null for a view without an animator.
    virtual IActivityAnimator* Animator() const = 0;
};

}  // namespace ui
