/*
 * Plays the part of the game's events container for the strip, with a fixed set of tiles of which
 * the first few are listed. Two buttons change how many.
 */
#include "tools/gallery/GalleryEvents.h"

#include <algorithm>

#include "engine/container/Container.h"

namespace ui {

using namespace engine;

void GalleryEvents::InstallBindings(Container& container) {
    container.BindInstance(*this).As<core::IReadOnlyEventsContainer>();
}

void GalleryEvents::WhenStarted() {
    for (const Ref<GalleryEvent>& event : _events) {
        event->GetNode().Find<BaseButton>()->OnClickEvent.Subscribe(
            this, [this, name = event->GetNode().Name()] { _pressed->SetText(name); });
    }
    _fewer->OnClickEvent.Subscribe(this, [this] { Show(_count - 1); });
    _more->OnClickEvent.Subscribe(this, [this] { Show(_count + 1); });
    _strip->Initialize();
    Show(2);
}

void GalleryEvents::Show(int count) {
    // With four tiles, a count of 5 becomes 4 and -1 becomes 0, so the buttons need no limits of
    // their own.
    _count = std::clamp(count, 0, static_cast<int>(std::ssize(_events)));
    Listed.clear();
    for (int i = 0; i < std::ssize(_events); ++i) {
        GalleryEvent& tile = *_events[static_cast<std::size_t>(i)];
        tile.GetNode().SetActive(i < _count);
        if (i < _count) Listed.push_back(&tile.Event());
    }
    // Raised last, so that listeners find the list and the tiles already up to date.
    EventsChanged.Raise();
}

}  // namespace ui
