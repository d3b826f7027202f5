/*
 * Declares an element of the result screen that is also one of its prioritized actions, both
 * working on the same plate through the controller.
 */
#pragma once

#include "game/result/IFinalScreenElement.h"
#include "meta/result/FinalScreenPriorityAction.h"

namespace meta {

class IOfferViewController;
class OfferView;

// Shows the offer on the result screen, or begins one there.
class FinalScreenOfferAction final : public result::FinalScreenPriorityAction,
                                     public game::IFinalScreenElement {
public:
    static void Fields(auto& f) {
        FinalScreenPriorityAction::Fields(f);
        f("_offerView", &FinalScreenOfferAction::_offerView);
        f.Inject(&FinalScreenOfferAction::_controller);
    }

    Action GetAction() override;
    // What is shown here doesn't depend on the result data.
    void Init(const game::FinalScreenData&) override {}
    void OnWillShow() override;
    void OnWillHide() override;

private:
    engine::Ref<OfferView> _offerView;
    // Remembers the plate between the calls, so this class keeps no state about the offer.
    IOfferViewController* _controller = nullptr;
};

}  // namespace meta
