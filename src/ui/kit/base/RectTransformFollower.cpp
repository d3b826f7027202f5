/*
 * Copies chosen properties of one rectangle to another, and reads that choice from text as a set
 * of bit flags. A follower matches its node when it is enabled and when its target changes,
 * besides its regular updates.
 */
#include "ui/kit/base/RectTransformFollower.h"

#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"
#include "ui/kit/base/RectTransformExtensions.h"

namespace ui {

using namespace engine;

// "Position Size" gives 1 | 8 = 9. The result is written only after every word is known, so a
// failure leaves `properties` as it was.
bool FromText(std::string_view text, FollowProperties& properties) {
    int flags = 0;
    for (const std::string& word : Split(text, " ")) {
        if (!EnumExtensions<FollowProperties>::HasEnumType(word)) return false;
        flags |= static_cast<int>(EnumExtensions<FollowProperties>::GetEnumType(word));
    }
    properties = static_cast<FollowProperties>(flags);
    return true;
}

void RectTransformFollower::MatchTransform(Node& node, const Node* toMatch, FollowProperties properties) {
    if (!toMatch) return;
    // All is -1, which has every bit set, so it passes each of these tests.
    const auto follows = [&](FollowProperties property) { return FollowingProperty(properties, property); };
    if (follows(FollowProperties::Pivot)) node.SetPivot(toMatch->Pivot());
    if (follows(FollowProperties::Anchors)) node.SetAnchors(toMatch->AnchorMin(), toMatch->AnchorMax());
    if (follows(FollowProperties::Size)) node.SetSize(toMatch->Size());
    // Either flag copies both values, since the two belong together.
    if (follows(FollowProperties::Position) || follows(FollowProperties::Rotation)) {
        node.SetPosition(toMatch->Position());
        node.SetRotation(toMatch->Rotation());
    }
    if (follows(FollowProperties::Scale)) {
        node.SetLocalScale(RectTransformExtensions::GetLocalScaleToMatch(node, *toMatch));
    }
}

void RectTransformFollower::SetTarget(Node* target) {
    // A null target ends the following: MatchTransform then returns early and the node stays where
    // it is.
    _target = target;
    MatchTransform(GetNode(), target, _followProperties);
    // While inactive no mark is needed here, because WhenEnabled sets one.
    if (IsActive()) Layout::Mark(GetNode());
}

void RectTransformFollower::WhenEnabled() {
    Layout::Mark(GetNode());
    MatchTransform(GetNode(), _target.Get(), _followProperties);
}

}  // namespace ui
