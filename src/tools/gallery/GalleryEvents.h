/*
 * Pairs each button tile with an event made from its own node, and lets a component decide how
 * many of these events are listed. That component installs itself as the read-only events
 * container, so whatever asks the container for events reads its list. Tiles create their events
 * in WhenCreated, and the component first reads them in WhenStarted.
 */
#pragma once

#include "core/eventmachine/TimedEvent.h"
#include "engine/container/Installer.h"
#include "engine/ui/Label.h"
#include "features/events/MainScreenButton.h"
#include "features/events/MainScreenEventsScroll.h"
#include "tools/gallery/ListedEvents.h"
#include "ui/kit/buttons/BaseButton.h"

namespace ui {

// An event with its button; the last one began first.
class GalleryEvent final : public events::MainScreenButton {
public:
    // Must not be called before WhenCreated has made the event.
    core::TimedEvent& Event() { return *_event; }
    // Compares addresses, so a tile accepts only its own event and not another with equal
    // contents.
    bool IsSuitableEvent(const core::ITimedEvent& event) const override { return &event == _event.get(); }

private:
    void WhenCreated() override {
        // A later sibling gets an earlier start: index 0 gives 100, index 3 gives 97.
        const engine::DateTime start(100 - GetNode().SiblingIndex());
        _event = std::make_shared<core::TimedEvent>(GetNode().Name(), start, start);
    }

    std::shared_ptr<core::TimedEvent> _event;
};

// Lets events begin and end in the strip of the main screen, and says which one was pressed.
class GalleryEvents final : public engine::Component, public engine::IInstaller, public ListedEvents {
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

private:
    void WhenStarted() override;
    void Show(int count);

    engine::Ref<events::MainScreenEventsScroll> _strip;
    std::vector<engine::Ref<GalleryEvent>> _events;
    engine::Ref<BaseButton> _fewer;
    engine::Ref<BaseButton> _more;
    engine::Ref<engine::Label> _pressed;
    // How many tiles are shown, counted from the first; Show keeps it between 0 and the size of
    // _events.
    int _count = 0;
};

}  // namespace ui
