/*
 * Fills the showcase slots and runs an endless coroutine that makes their icons shine one after
 * another. While the view is enabled, a slot that signals ViewUpdated makes StartAnimation end the
 * running loop and begin a new one over the slots that can animate. ShineForever takes the stagger
 * between slots from GetTimeOffset, which measures it with CrossingOf. The loop runs under
 * _animation, so StopAnimation ends that owner first and then stops the icons.
 */
#include "meta/profile/ProfileAchievementView.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/ui/RectMask.h"
#include "features/collections/achievements/views/AchievementButtonComponent.h"
#include "features/collections/achievements/views/AchievementIconViews.h"
#include "ui/kit/base/RectTransformExtensions.h"

namespace meta {

using achievements::AchievementIconAnimation;
using engine::Vector2;

namespace {

// Returns the share of the way `r` from `p` at which it crosses the way `s` from `q`, or nothing.
std::optional<float> CrossingOf(Vector2 p, Vector2 r, Vector2 q, Vector2 s) {
    const auto cross = [](Vector2 a, Vector2 b) { return a.x * b.y - a.y * b.x; };
    const float c = cross(r, s);
    // Parallel ways, and ways of zero length, give c = 0 and would divide by zero below.
    if (c == 0) return std::nullopt;
    // The ways meet where p + t*r = q + u*s; a cross product with s removes u, and one with r
    // removes t. With p (0,0), r (4,-4), q (2,0) and s (0,-4), c is -16 and both shares are -8 /
    // -16 = 0.5.
    const float t = cross(q - p, s) / c;
    const float u = cross(q - p, r) / c;
    return t >= 0 && t <= 1 && u >= 0 && u <= 1 ? std::optional(t) : std::nullopt;
}

bool IsScrolledAway(const engine::Node& node) {
    // Without a RectMask above it, a node never counts as scrolled away.
    const auto* window = node.FindUp<engine::RectMask>();
    return window && ui::RectTransformExtensions::IntersectionArea(node, window->GetNode()) <= 0;
}

}  // namespace

void ProfileAchievementView::SetData(const std::vector<achievements::AchievementPtr>& achievements) {
    for (std::size_t slot = 0; slot < Achievements.size(); ++slot)
        Achievements[slot]->UpdateView(slot < achievements.size() ? achievements[slot] : nullptr);
    SetNotificationActive(false);
}

void ProfileAchievementView::SetSlotsActive(bool isActive) {
    for (const auto& slot : Achievements) {
        if (auto* button = slot->GetViewComponent<achievements::AchievementButtonComponent>())
            button->AchievementButton->IsActive = isActive;
    }
}

void ProfileAchievementView::WhenEnabled() {
    for (const auto& slot : Achievements)
        slot->ViewUpdated.Subscribe(this, [this](achievements::AchievementView&) { StartAnimation(); });
}

void ProfileAchievementView::WhenDisabled() {
    for (const auto& slot : Achievements) {
        if (slot) slot->ViewUpdated.Unsubscribe(this);
    }
    StopAnimation();
}

void ProfileAchievementView::StartAnimation() {
    StopAnimation();
    std::vector<std::size_t> slots;
    for (std::size_t slot = 0; slot < Achievements.size(); ++slot) {
        const auto* icon = Achievements[slot]->GetViewComponent<AchievementIconAnimation>();
        if (Achievements[slot]->ViewModel() && icon && icon->AnimationReady()) slots.push_back(slot);
    }
    if (!slots.empty()) _animation.emplace(*this).Start(ShineForever(std::move(slots)));
}

void ProfileAchievementView::StopAnimation() {
    if (_animation) _animation->EndLifetime();
    for (const auto& slot : Achievements) {
        if (auto* icon = slot ? slot->GetViewComponent<AchievementIconAnimation>() : nullptr)
            icon->StopAnimation();
    }
}

engine::Task<> ProfileAchievementView::ShineForever(std::vector<std::size_t> slots) {
    while (true) {
        co_await engine::Delay(_startInterval);
        // More than one entry proves that slots 0 and 1 exist, which GetTimeOffset needs.
        const double offset = slots.size() > 1 ? GetTimeOffset() : 0;
        double length = 0;
        for (const std::size_t slot : slots) {
            auto& icon = *Achievements[slot]->GetViewComponent<AchievementIconAnimation>();
            if (IsScrolledAway(icon.GetNode())) continue;
            // The delay follows the slot's index, not its place in the list: with slots 0 and 2
            // and an offset of 0.5 s, they start at 0 s and 1 s, which leaves the gap for slot 1.
            length = std::max(length,
                              icon.Animate(0).PrependInterval(offset * static_cast<double>(slot)).Length());
        }
        // length stays 0 if all slots were skipped; the next round adds _startInterval to this
        // pause.
        co_await engine::Delay(length + _delayBetweenLoops);
    }
}

// Returns the seconds that the shine of one slot needs to reach the line on which that of the next begins.
float ProfileAchievementView::GetTimeOffset() const {
    const auto* first = Achievements.at(0)->GetViewComponent<AchievementIconAnimation>();
    const auto* second = Achievements.at(1)->GetViewComponent<AchievementIconAnimation>();
    if (!first || !second) return 0;
    const float angle = _lineAngle * std::numbers::pi_v<float> / 180;
    // With y upwards, an angle of 0 gives the direction (0,-1) and 90 gives (1,0).
    const Vector2 line = Vector2{std::sin(angle), -std::cos(angle)} * _lineLength;
    const Vector2 start = first->LeftUpWorld();
    // Without a crossing the offset is 0, and all slots shine together.
    return CrossingOf(start, first->RightDownWorld() - start, second->LeftUpWorld(), line).value_or(0) *
           first->Duration();
}

}  // namespace meta
