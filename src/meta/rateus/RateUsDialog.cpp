#include "meta/rateus/RateUsDialog.h"

#include <utility>

#include "meta/rateus/Star.h"

namespace meta {

void RateUsDialog::OnNewData(const ui::ActivityDataPtr& data) {
    _settings = std::dynamic_pointer_cast<Settings>(data);
}

void RateUsDialog::OnWillShow() {
    for (int i = 0; i < std::ssize(_stars); ++i) {
        Star& star = *_stars[static_cast<std::size_t>(i)];
        star.Init(true, i);
        star.SetActive(false);
        star.Selected.Subscribe(this, &RateUsDialog::OnStarSelected);
        star.Clicked.Subscribe(this, &RateUsDialog::OnStarClicked);
    }
}

void RateUsDialog::OnWillHide() {
    Deliver(-1);
    for (const auto& star : _stars) {
        star->Selected.Unsubscribe(this);
        star->Clicked.Unsubscribe(this);
    }
}

void RateUsDialog::OnStarSelected(int index) {
    _rating = index + 1;
    for (int i = 0; i < std::ssize(_stars); ++i) _stars[static_cast<std::size_t>(i)]->SetActive(i < _rating);
}

// The star that is let go is the one where the finger came down. What counts is where it has gone since.
void RateUsDialog::OnStarClicked(int) {
    Deliver(_rating);
}

void RateUsDialog::Deliver(int rating) {
    if (!_settings) return;
    if (const auto callback = std::exchange(_settings->RateCallback, nullptr)) callback(rating);
}

}  // namespace meta
