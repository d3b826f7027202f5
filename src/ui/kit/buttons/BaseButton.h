#pragma once

#include <vector>

#include "core/audio/SoundType.h"
#include "engine/base/Event.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/PointerHandlers.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace core {
class IAudioManager;
}

namespace ui {

// Everything that a player can tap. The common templates have one already:
//
//     <use id="agree" template="common/Button"/>            _agree->OnClickEvent.Subscribe(this, …)
//     <use id="agree" template="common/Button"> <AgreeButton/> </use>
//
// A class derived from it takes its place, with what the template says about container, graphics and sound.
class BaseButton : public BaseUIBehaviour,
                   public engine::IPointerDownHandler,
                   public engine::IPointerUpHandler,
                   public engine::IPointerClickHandler {
public:
    static constexpr double PressDuration = 0.08;
    static constexpr double ReleaseDuration = 0.14;

    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_container", &BaseButton::_container);
        f("_graphics", &BaseButton::_graphics);
        f("_soundType", &BaseButton::_soundType);
        f.Inject(&BaseButton::_audioManager);
    }

    // This is raised for each tap that the button accepts.
    engine::Event<> OnClickEvent;
    void Clear() { OnClickEvent.Clear(); }

    // Whether the button takes touches at all. This is not the component's own `IsActive()`.
    bool IsActive = true;

    // These return the part that sinks under the finger and the graphics that darken. Either may be missing.
    engine::Node* Container() const { return _container.Get(); }
    const std::vector<engine::Ref<engine::Graphic>>& Graphics() const { return _graphics; }

    virtual core::SoundType SoundType() const { return _soundType; }
    virtual engine::Color PressedColor() const { return {0.94F, 0.94F, 0.94F, 1}; }
    // A derived button puts its action here. It runs after the event and before the sound.
    virtual void OnClick() {}
    // Return false to refuse presses and taps.
    virtual bool ValidateClick() { return true; }

    void OnPointerDown(const engine::PointerData& pointer) override;
    void OnPointerUp(const engine::PointerData& pointer) override;
    void OnPointerClick(const engine::PointerData& pointer) final;

    virtual void AnimatePressed(bool isPressed, double duration);
    void PlaySound();

protected:
    // A button that was hidden while it was pressed comes back released.
    void WhenEnabled() override { AnimatePressed(false, 0); }

    void Sink(bool isPressed, double duration);
    void Tint(bool isPressed, double duration);

private:
    void SinkTo(float depth);

    engine::Ref<engine::Node> _container;
    std::vector<engine::Ref<engine::Graphic>> _graphics;
    core::SoundType _soundType = core::SoundType::Ignore;
    core::IAudioManager* _audioManager = nullptr;
    float _depth = 0;
};

}  // namespace ui
