#include "tools/gallery/GalleryEvents.h"

#include <algorithm>

using namespace engine;

namespace ui {

void GalleryEvents::InstallBindings(Container& container) {
    container.BindInstance(*this).As<events::IEventMachine>();
}

std::vector<events::IEvent*> GalleryEvents::GetAllEvents() const {
    std::vector<events::IEvent*> running;
    for (int i = 0; i < _count; ++i) running.push_back(_events[static_cast<std::size_t>(i)].Get());
    return running;
}

void GalleryEvents::WhenStarted() {
    for (const Ref<GalleryEvent>& event : _events) {
        event->GetNode().Find<BaseButton>()->OnClickEvent.Subscribe(
            this, [this, name = event->Name()] { _pressed->SetText(name); });
    }
    _fewer->OnClickEvent.Subscribe(this, [this] { Show(_count - 1); });
    _more->OnClickEvent.Subscribe(this, [this] { Show(_count + 1); });
    _strip->Initialize();
    Show(2);
}

void GalleryEvents::Show(int count) {
    _count = std::clamp(count, 0, static_cast<int>(std::ssize(_events)));
    for (int i = 0; i < std::ssize(_events); ++i) {
        _events[static_cast<std::size_t>(i)]->GetNode().SetActive(i < _count);
    }
    EventsChanged.Raise();
}

}  // namespace ui
