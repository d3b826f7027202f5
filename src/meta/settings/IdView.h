#pragma once

#include "ui/kit/buttons/BaseButton.h"

namespace analytics {
class IAppsflyerManager;
}
namespace engine {
class CanvasGroup;
class Label;
}  // namespace engine
namespace sdk {
class ISystemActions;
}

namespace meta {

// The id by which support finds the player. A tap copies it.
class IdView final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_idText", &IdView::_idText);
        f("_copiedCanvasGroup", &IdView::_copiedCanvasGroup);
        f.Inject(&IdView::_appsflyerManager, &IdView::_system);
    }

    void OnClick() override;

private:
    void WhenEnabled() override;

    engine::Ref<engine::Label> _idText;
    engine::Ref<engine::CanvasGroup> _copiedCanvasGroup;
    const analytics::IAppsflyerManager* _appsflyerManager = nullptr;
    sdk::ISystemActions* _system = nullptr;
};

}  // namespace meta
