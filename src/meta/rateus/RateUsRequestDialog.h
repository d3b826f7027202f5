/*
 * Asks a yes-or-no question and hands the answer to the callback in the dialog's data. Both
 * buttons, hiding and destruction end in Deliver, which takes the callback out of the data before
 * it calls it. So the first of them settles the result, and the later ones find nothing left to
 * call.
 */
#pragma once

#include <functional>
#include <vector>

#include "ui/activities/WithData.h"

namespace ui {
class BaseButton;
class IDialogsManager;
}  // namespace ui

namespace meta {

class Star;

enum class RateUsRequestResult { Decline, Accept, Cancel };

struct RateUsRequestDialogSettings final : ui::DialogData {
    static constexpr bool IsOptional = true;

    // This is called once.
    std::function<void(RateUsRequestResult)> RequestCallback;
};

// Asks the player whether he would rate the game.
class RateUsRequestDialog final : public ui::DialogWith<RateUsRequestDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_stars", &RateUsRequestDialog::_stars);
        f("_enabledStarsCount", &RateUsRequestDialog::_enabledStarsCount);
        f("_yesButton", &RateUsRequestDialog::_yesButton);
        f("_noButton", &RateUsRequestDialog::_noButton);
        f.Inject(&RateUsRequestDialog::_dialogsManager);
    }

    void OnWillShow() override;
    void OnWillHide() override;

private:
    // Covers a dialog that goes away without having been hidden.
    void WhenDestroyed() override { Deliver(RateUsRequestResult::Cancel); }
    void Deliver(RateUsRequestResult result);

    std::vector<engine::Ref<Star>> _stars;  // only to look at
    // Stars with an index below this are lit: 4 lights the indexes 0 to 3, and 0 lights none.
    int _enabledStarsCount = 0;
    engine::Ref<ui::BaseButton> _yesButton;
    engine::Ref<ui::BaseButton> _noButton;
    ui::IDialogsManager* _dialogsManager = nullptr;
};

}  // namespace meta
