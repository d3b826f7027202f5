#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Node.h"
#include "engine/ui/Image.h"

namespace ui {

// The medal of one of the first places: events/competitions/Medal. It hides itself for all other places.
class MedalView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_image", &MedalView::_image);
        f("_places", &MedalView::_places);
    }

    int PlacesCount() const { return static_cast<int>(_places.size()); }
    bool IsValidPlace(int place) const { return place >= 1 && place <= PlacesCount(); }

    void SetPlace(int place) {
        GetNode().SetActive(IsValidPlace(place));
        if (IsValidPlace(place)) _image->SetSprite(_places[static_cast<std::size_t>(place - 1)]);
    }

private:
    engine::Ref<engine::Image> _image;
    std::vector<std::shared_ptr<const engine::Sprite>> _places;  // the medals, from the first place on
};

}  // namespace ui
