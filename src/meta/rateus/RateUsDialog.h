#pragma once

#include <functional>
#include <vector>

#include "ui/activities/SelfControlledActivity.h"

namespace meta {

class Star;

// Lets the player rate the game with stars.
class RateUsDialog final : public ui::SelfControlledDialog {
public:
    struct Settings final : ui::DialogData {
        // Called once: with 1 for the first star, or with -1 when the dialog goes without an answer.
        std::function<void(int rating)> RateCallback;
    };

    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_stars", &RateUsDialog::_stars);
    }

    void OnNewData(const ui::ActivityDataPtr& data) override;
    void OnWillShow() override;
    void OnWillHide() override;

private:
    void WhenDestroyed() override { Deliver(-1); }
    void OnStarSelected(int index);
    void OnStarClicked(int);
    void Deliver(int rating);

    std::vector<engine::Ref<Star>> _stars;
    std::shared_ptr<Settings> _settings;
    int _rating = 0;
};

}  // namespace meta
