#pragma once

#include "core/audio/SoundType.h"
#include "engine/ui/controls/DropDown.h"

namespace core {
class IAudioManager;
}

namespace ui {

// A drop-down list that plays the game's sounds.
class Dropdown final : public engine::DropDown {
public:
    static void Fields(auto& f) {
        DropDown::Fields(f);
        f("_clickSound", &Dropdown::_clickSound);
        f("_submitSound", &Dropdown::_submitSound);
        f.Inject(&Dropdown::_audioManager);
    }

    void OnPointerClick(const engine::PointerData& pointer) override;
    void OnSubmit() override;
    // Removes the options and all listeners.
    void Clear();

private:
    core::SoundType _clickSound = core::SoundType::Ignore;
    core::SoundType _submitSound = core::SoundType::Ignore;
    core::IAudioManager* _audioManager = nullptr;
};

}  // namespace ui
