#pragma once

#include <functional>
#include <vector>

#include "ui/activities/WithData.h"

namespace meta {

class Star;

struct RateUsDialogSettings final : ui::DialogData {
    static constexpr bool IsOptional = true;

    // This is called once: with 1 for the first star, or with -1 when the dialog goes without an answer.
    std::function<void(int rating)> RateCallback;
};

// Lets the player rate the game with stars.
class RateUsDialog final : public ui::DialogWith<RateUsDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_stars", &RateUsDialog::_stars);
    }

    void OnWillShow() override;
    void OnWillHide() override;

private:
    void WhenDestroyed() override { Deliver(-1); }
    void OnStarSelected(int index);
    void OnStarClicked(int);
    void Deliver(int rating);

    std::vector<engine::Ref<Star>> _stars;
    int _rating = 0;
};

}  // namespace meta
