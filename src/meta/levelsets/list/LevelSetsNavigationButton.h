#pragma once

#include "engine/scene/Node.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "ui/navigation/ItemBottomView.h"

namespace levelsets {

// The item of the bottom bar that leads to the sets. It has a dot while one of them is new.
class LevelSetsNavigationButton final : public ui::ItemBottomView {
public:
    static void Fields(auto& f) {
        ItemBottomView::Fields(f);
        f("_notification", &LevelSetsNavigationButton::_notification);
        f.Inject(&LevelSetsNavigationButton::_sets);
    }

    void Enable() override {
        UpdateState();
        _sets->NewSetsStateChanged.Subscribe(this, [this] { UpdateState(); });
    }
    void Disable() override { _sets->NewSetsStateChanged.Unsubscribe(this); }

private:
    void UpdateState() const {
        GetNode().SetActive(_sets->Enabled());
        _notification->SetActive(_sets->HasNewSets());
    }

    engine::Ref<engine::Node> _notification;
    ILevelSetsManager* _sets = nullptr;
};

}  // namespace levelsets
