#pragma once

#include <memory>

#include "ui/kit/widgets/BaseScreenWidget.h"

namespace core {
class ITimer;
class TimerView;
}  // namespace core
namespace engine {
class Image;
class Label;
}  // namespace engine

namespace meta {

class OfferViewConfig;

// The plate on which a screen shows the running offer.
class OfferView final : public ui::BaseScreenWidget {
public:
    static void Fields(auto& f) {
        BaseScreenWidget::Fields(f);
        f("_offerIcon", &OfferView::_offerIcon);
        f("_timerView", &OfferView::_timerView);
        f("_amountText", &OfferView::_amountText);
    }

    bool IsVisible() const { return GetNode().IsActiveInItself(); }
    // Fills the plate with an offer. The caller has to show the plate afterwards.
    void SetupView(const OfferViewConfig& config, std::shared_ptr<core::ITimer> timer, int amount);
    void Disable() override;

private:
    engine::Ref<engine::Image> _offerIcon;
    engine::Ref<core::TimerView> _timerView;
    engine::Ref<engine::Label> _amountText;
};

}  // namespace meta
