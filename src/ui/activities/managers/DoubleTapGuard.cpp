/*
 * Remembers where and when a touch was last lifted, and lays a cover on that place if a dialog
 * begins to close shortly afterwards. `NoteTaps` runs at the input step and also takes the cover
 * away when its time is over. The tap must be noted before `Closing` is raised, for the handler
 * only reads what was stored.
 */
#include "ui/activities/managers/DoubleTapGuard.h"

#include "engine/app/Input.h"
#include "engine/async/FrameLoop.h"
#include "engine/render/Screen.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "engine/ui/Ui.h"
#include "ui/activities/UILayer.h"
#include "ui/activities/managers/DialogsManager.h"

namespace ui {

using namespace engine;

void DoubleTapGuard::Construct(DialogsManager& dialogs, const Input& input, IUIRootProvider& roots) {
    roots.PutOverAll(GetNode());
    FrameLoop::Current().At(FrameStep::Input).Subscribe(this, [this, &input] { NoteTaps(input); });
    dialogs.Closing.Subscribe(this, [this] {
        // A dialog closed without a recent tap needs no cover.
        if (!IsTapRecent()) return;
        _cover->SetPosition(Ui::Current().GetScreen().ToWorld(_tapPixel));
        _cover->SetActive(true);
    });
}

void DoubleTapGuard::NoteTaps(const Input& input) {
    if (_cover->IsActiveInItself()) {
        // Taps on the cover do not prolong it.
        if (IsTapRecent()) return;
        _cover->SetActive(false);
    }
    for (const TouchEvent& touch : input.Touches()) {
        if (touch.kind != TouchEvent::Kind::Up) continue;
        _tapPixel = touch.position;
        // With a duration of 0.3, a touch lifted at 10.0 counts as recent until 10.3. If several
        // are lifted in one step, the last one wins.
        _endTime = FrameLoop::Current().Now(Clock::Real) + _duration;
    }
}

bool DoubleTapGuard::IsTapRecent() const {
    return FrameLoop::Current().Now(Clock::Real) < _endTime;
}

void DoubleTapGuardInstaller::InstallBindings(Container& container) {
    EnterClass<DoubleTapGuard>();
    // Eager because the guard works through its subscriptions and has to exist before any dialog
    // closes.
    container.Bind<DoubleTapGuard>().Eager().From([](Container& scope) {
        const TemplateOf<DoubleTapGuard> view{
            scope.Resolve<Library>().GetTemplate("activities/DoubleTapGuard")};
        return &view.Create(scope);
    });
}

}  // namespace ui
