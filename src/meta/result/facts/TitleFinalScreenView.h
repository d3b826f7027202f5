/*
 * Declares the view that shows the greeting chosen by TitleFinalScreenConfig, translated through
 * the injected localization.
 */
#pragma once

#include "game/result/IFinalScreenElement.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace engine {
class Label;
}
namespace ui {
class ILocalization;
}

namespace result {

class TitleFinalScreenConfig;

class TitleFinalScreenView final : public ui::BaseUIBehaviour, public game::IFinalScreenElement {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_text", &TitleFinalScreenView::_text);
        f("_config", &TitleFinalScreenView::_config);
        f.Inject(&TitleFinalScreenView::_localization);
    }

    void Init(const game::FinalScreenData& data) override;

private:
    engine::Ref<engine::Label> _text;
    // Holds the position in the words, so views that refer to the same config object draw from one
    // sequence.
    engine::Ref<TitleFinalScreenConfig> _config;
    ui::ILocalization* _localization = nullptr;
};

}  // namespace result
