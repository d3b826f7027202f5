#pragma once

#include "core/QuietAudio.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/ViewStage.h"
#include "ui/kit/KitClasses.h"
#include "ui/themes/ThemeClasses.h"

namespace ui {

// A stage on which the components of the kit get their services.
struct KitStage : engine::ViewStage {
    engine::Tweens tweens{loop};
    core::QuietAudio audio;

    KitStage() {
        EnterThemeClasses();
        EnterKitClasses();
        container.BindInstance(audio).As<core::IAudioManager>();
    }

    // The views must be destroyed while the tween system still exists, because they end their tweens.
    ~KitStage() { world.Clear(); }

    void Wait(double seconds) {
        for (double time = 0; time < seconds; time += 0.02) Frame();
    }
};

}  // namespace ui
