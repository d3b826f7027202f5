/*
 * A list view with a second template beside its item template; its overrides make, reuse and size
 * the views by the kind of item.
 */
#pragma once

#include "engine/ui/controls/ListView.h"

namespace ui {

// A thousand rows of two kinds and many heights.
class GalleryList final : public engine::ListView {
public:
    static void Fields(auto& f) {
        ListView::Fields(f);
        f("_title", &GalleryList::_title);
    }

private:
    void WhenStarted() override;
    engine::Owned<engine::ViewsHolder> CreateViewsHolder(int itemIndex) override;
    void UpdateViewsHolder(engine::ViewsHolder& holder) override;
    bool CanReuse(const engine::ViewsHolder& holder, int itemIndex) const override;
    float AssumedSize(int itemIndex) const override;

    // For titles; the other rows use ItemTemplate().
    engine::Template _title;
    engine::ListData<std::string> _data{*this};
};

}  // namespace ui
