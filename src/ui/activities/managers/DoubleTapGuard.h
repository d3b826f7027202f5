#pragma once

#include "engine/container/Installer.h"
#include "engine/scene/Node.h"

namespace engine {
class Input;
}

namespace ui {

class DialogsManager;
class IUIRootProvider;

// Covers the place of a tap that closed a dialog for a moment, so that the second half of a double tap does
// not reach what lies beneath, such as a digit key.
class DoubleTapGuard final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_cover", &DoubleTapGuard::_cover);
        f("_duration", &DoubleTapGuard::_duration);
        f.Inject(&DoubleTapGuard::Construct);
    }
    void Construct(DialogsManager& dialogs, const engine::Input& input, IUIRootProvider& roots);

private:
    void NoteTaps(const engine::Input& input);
    bool IsTapRecent() const;

    engine::Ref<engine::Node> _cover;
    double _duration = 0;  // from the tap on

    engine::Vector2 _tapPixel;
    double _endTime = 0;
};

// Needs the `Input` and what the `ActivitiesInstaller` binds.
class DoubleTapGuardInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace ui
