#include "meta/rateus/RateUsDialog.h"

#include <utility>

#include "meta/rateus/Star.h"

namespace meta {

void RateUsDialog::OnWillShow() {
    for (int i = 0; i < std::ssize(_stars); ++i) {
        Star& star = *_stars[static_cast<std::size_t>(i)];
        star.Init(true, i);
        star.SetActive(false);
        star.Selected.Subscribe(Showing(), [this](int index) { OnStarSelected(index); });
        star.Clicked.Subscribe(Showing(), [this](int index) { OnStarClicked(index); });
    }
}

void RateUsDialog::OnWillHide() {
    Deliver(-1);
}

void RateUsDialog::OnStarSelected(int index) {
    _rating = index + 1;
    for (int i = 0; i < std::ssize(_stars); ++i) _stars[static_cast<std::size_t>(i)]->SetActive(i < _rating);
}

// The click goes to the star on which the finger came down, but the rating is the star to which it has moved
// since.
void RateUsDialog::OnStarClicked(int) {
    Deliver(_rating);
}

void RateUsDialog::Deliver(int rating) {
    if (!SharedData()) return;  // destroyed before it was opened
    if (const auto callback = std::exchange(Data().RateCallback, nullptr)) callback(rating);
}

}  // namespace meta
