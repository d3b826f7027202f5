#pragma once

#include "data/storage/ValueContainers.h"
#include "ui/kit/buttons/BaseButton.h"

namespace ui {

// Shows a yes or no; its clicks flip the toggle to which it belongs.
class BaseToggleView : public BaseButton {
public:
    virtual void UpdateState(bool isEnabled, bool animate) = 0;
};

// Lets the player switch a value that is kept elsewhere, mostly a setting:
//
//     _sounds->SetToggleData(&settings.Sound);     when the view opens
//     _sounds->Clear();                            when it closes
//
// It doesn't follow changes that others make: they show once it is bound, comes into sight, is tapped or is
// told to update.
class Toggle : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_view", &Toggle::_view);
    }

    engine::Event<bool> Toggled;

    BaseToggleView& View() const { return *_view; }
    data::IValueContainer<bool>* ToggleData() const { return _toggleData; }
    void SetToggleData(data::IValueContainer<bool>* toggleData);
    void UpdateState(bool animate);
    // Unbinds the value and removes all listeners of the view.
    void Clear();

private:
    void WhenEnabled() override;
    void WhenDisabled() override;
    void Listen();
    void Flip();

    engine::Ref<BaseToggleView> _view;
    data::IValueContainer<bool>* _toggleData = nullptr;
};

}  // namespace ui
