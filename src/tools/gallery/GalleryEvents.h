#pragma once

#include "engine/container/Installer.h"
#include "engine/ui/Label.h"
#include "features/events/ITimedEvent.h"
#include "meta/main/MainScreenButton.h"
#include "meta/main/MainScreenEventsScroll.h"
#include "ui/kit/buttons/BaseButton.h"

namespace ui {

// An event with its button; the last one began first.
class GalleryEvent final : public meta::MainScreenButton, public events::ITimedEvent {
public:
    std::string Name() const override { return GetNode().Name(); }
    events::EventState State() const override { return events::EventState::Active; }
    engine::DateTime StartTime() const override { return _startTime; }
    bool IsSuitableEvent(const events::ITimedEvent& event) const override { return &event == this; }

private:
    void WhenCreated() override { _startTime = engine::DateTime(100 - GetNode().SiblingIndex()); }

    engine::DateTime _startTime;
};

// Lets events begin and end in the strip of the main screen, and says which one was pressed.
class GalleryEvents final : public engine::Component,
                            public engine::IInstaller,
                            public events::IEventMachine {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_strip", &GalleryEvents::_strip);
        f("_events", &GalleryEvents::_events);
        f("_fewer", &GalleryEvents::_fewer);
        f("_more", &GalleryEvents::_more);
        f("_pressed", &GalleryEvents::_pressed);
    }

    void InstallBindings(engine::Container& container) override;
    std::vector<events::IEvent*> GetAllEvents() const override;

private:
    void WhenStarted() override;
    void Show(int count);

    engine::Ref<meta::MainScreenEventsScroll> _strip;
    std::vector<engine::Ref<GalleryEvent>> _events;
    engine::Ref<BaseButton> _fewer;
    engine::Ref<BaseButton> _more;
    engine::Ref<engine::Label> _pressed;
    int _count = 0;
};

}  // namespace ui
