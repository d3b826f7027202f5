/*
 * Runs a stack of screens of which the last is shown. A request gets its variant and options in
 * `SelectVariant`; `Run` then picks a launch mode, whose method changes the stack at once and
 * hands the visible change to `ChangeActiveScreen`. Transitions can overlap: each has a number,
 * stamped on the two screens it concerns, and a screen obeys only the latest. One context can
 * stand in the stack several times, so `Dispose` acts only when no place is left.
 */
#include "ui/activities/managers/ScreensManager.h"

#include <algorithm>

#include "engine/async/Combine.h"
#include "engine/base/Log.h"
#include "ui/activities/IInputBlock.h"

namespace ui {

using namespace engine;

// A place in the stack.
struct ScreensManager::ScreenContext {
    // Emptied by `Dispose`, while coroutines may still hold the context.
    ActivityInstance Instance;
    // Compared with a request to find a screen that can be used again.
    ActivityVariant Variant;
    int transition = 0;     // the last one that shows or hides it; the others leave it alone
    bool isHiding = false;  // the screen was told that it will hide, but not yet that it is hidden
};

namespace {

// `PushNew`, `PushReference` and `PopTo` are plain functions that return a task, so they need a
// finished one when there is nothing to animate.
Task<> Nothing() {
    co_return;
}

}  // namespace

ScreensManager::ScreensManager(IActivityFactory& activityFactory, IActivityVariantSelector& variantSelector,
                               IUIRootProvider& uiRootProvider, IInputBlock& inputBlock)
    : _activityFactory(activityFactory),
      _variantSelector(variantSelector),
      _uiRootProvider(uiRootProvider),
      _inputBlock(inputBlock) {}

IScreen* ScreensManager::CurrentScreen() const {
    return _screens.empty() ? nullptr : dynamic_cast<IScreen*>(_screens.back()->Instance.Activity.Get());
}

bool ScreensManager::IsInStack(ActivityType type) const {
    return std::ranges::any_of(_screens, [&](const Context& context) {
        const IActivity* activity = context->Instance.Activity.Get();
        return activity && type.IsInstance(*activity);
    });
}

void ScreensManager::Open(ActivityType type, std::shared_ptr<ScreenData> data,
                          const ScreenOpenOptions& options) {
    Start(Run(type, std::move(data), options));
}

Task<> ScreensManager::OpenAsync(ActivityType type, std::shared_ptr<ScreenData> data,
                                 ScreenOpenOptions options) {
    co_await Share(*this, Run(type, std::move(data), options)).Wait();
}

// Options set by the caller win over the metadata, which belongs to the class of the selected
// variant and not to the requested type.
ScreensManager::Request ScreensManager::SelectVariant(ActivityType type, std::shared_ptr<ScreenData> data,
                                                      ScreenOpenOptions options) const {
    ActivityVariant variant = _variantSelector.SelectVariant(type, data);
    if (const std::optional<ScreenMetaData>& metaData = variant.ActivityType.Class().screen) {
        if (!options.LaunchMode) options.LaunchMode = metaData->LaunchMode;
        if (!options.Layer) options.Layer = metaData->Layer;
    }
    return {std::move(variant), std::move(data), options};
}

Task<> ScreensManager::Run(ActivityType type, std::shared_ptr<ScreenData> data, ScreenOpenOptions options) {
    Request request = SelectVariant(type, std::move(data), options);
    const ScreenLaunchMode mode = request.options.LaunchMode.value_or(ScreenLaunchMode::PushReference);
    const Context top = Top();
    // The wanted screen is already on top: it only gets the data, without a transition. `PushNew`
    // alone always makes another instance.
    if (mode != ScreenLaunchMode::PushNew && top && top->Variant == request.variant) {
        Renew(*top, request.data);
    } else if (mode == ScreenLaunchMode::PopTo && top) {
        co_await PopTo(std::move(request));
    } else if (mode == ScreenLaunchMode::PushNew || mode == ScreenLaunchMode::SingleTop || !top) {
        co_await PushNew(std::move(request));
    } else {
        co_await PushReference(std::move(request));
    }
}

Task<> ScreensManager::PushNew(Request request) {
    const Context top = Top();
    // Created before the stack is touched, so a failure leaves the stack as it was.
    const Context screen = CreateScreen(request);
    if (!screen) return Nothing();
    _screens.push_back(screen);
    return ChangeActiveScreen(top, screen,
                              request.options.Immediate ? AnimatedScreen::None : AnimatedScreen::To, false);
}

Task<> ScreensManager::PushReference(Request request) {
    // Searches from the top down, so the place nearest to the top is found.
    const auto found = std::find_if(_screens.rbegin(), _screens.rend(), [&](const Context& context) {
        return context->Variant == request.variant;
    });
    if (found == _screens.rend()) return PushNew(std::move(request));
    // NOLINTNEXTLINE(performance-unnecessary-copy-initialization): the stack grows below
    const Context screen = *found;
    // Asked before the push: a refusal leaves the stack unchanged.
    if (!Renew(*screen, request.data)) return Nothing();
    const Context top = Top();
    // The same context now has two places. From A B, a request for A gives A B A with one instance
    // of A.
    _screens.push_back(screen);
    return ChangeActiveScreen(top, screen, AnimatedScreen::To, false);
}

// Pops down to the nearest place of the variant. With A B C D and a request for B, C is disposed
// of at once and D only after its transition to B. If the variant is not found, the whole stack
// goes and a new screen is created in its place.
Task<> ScreensManager::PopTo(Request request) {
    const Context top = Top();
    _screens.pop_back();
    while (!_screens.empty() && _screens.back()->Variant != request.variant) {
        const Context between = Top();
        _screens.pop_back();
        // `top` is still shown and may have had a lower place too, so it is left to the
        // transition.
        if (between != top) Dispose(between);
    }

    Context target = Top();
    if (!target) {
        target = CreateInPlaceOf(top, request);
        if (!target) {
            _screens.push_back(top);
            return Nothing();
        }
    } else if (!target->Instance.CanOpen(request.data)) {
        // The screens in between are gone by now. If B refuses in the example above, A B D
        // remains.
        _screens.push_back(top);
        return Nothing();
    } else {
        // The flag has to reach the screen even when the caller gave no data.
        if (!request.data) request.data = std::make_shared<ScreenData>();
        request.data->IsReturning = true;
        target->Instance.GiveData(request.data);
    }
    return ChangeActiveScreen(top, target,
                              request.options.Immediate ? AnimatedScreen::None : AnimatedScreen::From, true);
}

ScreensManager::Context ScreensManager::CreateScreen(const Request& request) {
    Node& root = _uiRootProvider.RootOf(request.options.Layer.value_or(UILayer::Screen));
    const std::optional<ActivityInstance> instance =
        _activityFactory.Create(request.variant, request.data, root);
    if (!instance) return nullptr;
    try {
        instance->Init();
    } catch (...) {
        // No context owns the instance yet, so nobody else would release it.
        _activityFactory.Release(*instance);
        throw;
    }
    return std::make_shared<ScreenContext>(*instance, request.variant);
}

// The stack is empty by now. The screen that is still shown returns to it when the new one fails.
ScreensManager::Context ScreensManager::CreateInPlaceOf(const Context& top, const Request& request) {
    // Only an exception puts `top` back here. On null the caller decides: `PopTo` puts it back,
    // `OpenDefault` hides it all the same.
    try {
        const Context screen = CreateScreen(request);
        if (screen) _screens.push_back(screen);
        return screen;
    } catch (...) {
        _screens.push_back(top);
        throw;
    }
}

bool ScreensManager::Renew(const ScreenContext& context, const ActivityDataPtr& data) {
    const bool canOpen = context.Instance.CanOpen(data);
    if (canOpen) context.Instance.GiveData(data);
    return canOpen;
}

// Another transition may begin in any wait or hook. From then on this one leaves those screens alone that the
// other shows or hides.
Task<> ScreensManager::ChangeActiveScreen(Context from, Context to, AnimatedScreen animatedScreen,
                                          bool disposeFrom) {
    const InputBlockScope blocked(_inputBlock);
    // Say 4 goes from A to B, and 5 from B to C begins during its wait. B now carries 5, so when 4
    // resumes it finishes hiding A but leaves B alone.
    const int number = ++_transitions;
    const auto isMine = [number](const Context& context) { return context->transition == number; };
    // Set before the hooks, so that they can already ask for the previous screen.
    _previousScreenType = from ? from->Variant.ActivityType : ActivityType();
    // Empty contexts fill a missing side, so the steps below need no null checks.
    if (!from) from = std::make_shared<ScreenContext>();
    if (!to) to = std::make_shared<ScreenContext>();
    from->transition = to->transition = number;
    const ActivityInstance& toHide = from->Instance;
    const ActivityInstance& toOpen = to->Instance;

    toHide.ReportClose();
    toOpen.ReportOpen();
    toHide.SetViewActive(true);
    toOpen.SetViewActive(true);
    // Set before the hook, so that `Dispose` can send the missing `OnHidden` if this transition is
    // overtaken.
    from->isHiding = true;
    toHide.WillHide();
    to->isHiding = false;
    toOpen.WillShow();

    if (animatedScreen != AnimatedScreen::None) {
        const bool isFrom = animatedScreen == AnimatedScreen::From;
        // The screen that moves is drawn on top: the old one slides away over the new one, or the
        // new one comes in over the old one.
        toHide.SetSortingOrder(isFrom ? 1 : 0);
        toOpen.SetSortingOrder(isFrom ? 0 : 1);
        co_await (isFrom ? toHide.AnimateOut() : toOpen.AnimateIn());
    }

    // Ownership is checked again before each group of steps, because `OnHidden` and `OnShown` may
    // themselves begin a transition.
    if (isMine(from)) {
        from->isHiding = false;
        toHide.Call(&IActivity::OnHidden);
    }
    if (isMine(to)) toOpen.Call(&IActivity::OnShown);
    if (isMine(from)) {
        toHide.SetViewActive(false);
        toHide.SetSortingOrder(0);
    }
    if (isMine(to)) toOpen.SetSortingOrder(0);
    // Done even if another transition took the screen over. `Dispose` leaves it alone if it has a
    // place in the stack again.
    if (disposeFrom) Dispose(from);
}

void ScreensManager::Dispose(const Context& context) {
    if (std::ranges::find(_screens, context) != _screens.end()) return;
    // A second call finds no `Root` and returns.
    const ActivityInstance instance = std::exchange(context->Instance, {});
    if (!instance.Root) return;
    // Completes the pair for a screen whose `WillHide` was called but whose transition did not get
    // to `OnHidden`.
    if (context->isHiding) instance.Call(&IActivity::OnHidden);
    instance.Dispose();
    _activityFactory.Release(instance);
}

// The activity may handle the request itself. Otherwise the stack is popped until a screen accepts
// the return: with A B C where B refuses, B is disposed of and A is shown. Returns false only for
// an empty stack.
bool ScreensManager::Back() {
    const Context top = Top();
    if (!top) return false;
    if (top->Instance.Activity && top->Instance.Activity->Back()) return true;

    const auto data = std::make_shared<ScreenData>();
    data->IsReturning = true;
    while (!_screens.empty()) {
        const Context previous = Top();
        _screens.pop_back();
        // Further places of the shown screen directly below are dropped too, since going back to
        // itself would change nothing.
        if (previous == top) continue;
        if (Renew(*previous, data)) {
            // It was popped only to be asked, and goes back to its place.
            _screens.push_back(previous);
            Start(ChangeActiveScreen(top, previous, AnimatedScreen::From, true));
            return true;
        }
        Dispose(previous);
    }
    Start(OpenDefault(top));
    return true;
}

Task<> ScreensManager::OpenDefault(Context top) {
    Context screen;
    // Without a default type, or if its screen cannot be made, `screen` stays null and the
    // transition just hides `top`.
    if (_defaultScreenType) {
        screen = CreateInPlaceOf(top, SelectVariant(_defaultScreenType, std::make_shared<ScreenData>(), {}));
    }
    co_await ChangeActiveScreen(top, screen, AnimatedScreen::From, true);
}

}  // namespace ui
