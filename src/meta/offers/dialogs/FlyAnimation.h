#pragma once

#include "engine/async/Task.h"
#include "engine/scene/Component.h"

namespace core {
class IAudioManager;
}

namespace meta {

// Lets something fly into a place and vanish there.
class FlyAnimation final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_endPoint", &FlyAnimation::_endPoint);
        f.Inject(&FlyAnimation::_audioManager);
    }

    engine::Task<> Play(engine::Node& what);

private:
    engine::Ref<engine::Node> _endPoint;
    core::IAudioManager* _audioManager = nullptr;
};

}  // namespace meta
