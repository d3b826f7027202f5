#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/ui/controls/ListView.h"
#include "social/friends/news/Leaderboard.h"
#include "social/profile/IProfile.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class Label;
}
namespace ui {
class BaseButton;
class HighlightGroup;
class MedalView;
class ThemeBaseComponent;
}  // namespace ui

namespace social {

class AvatarViewWithBorder;
class ProfileConfig;
class RemoteUser;

struct FriendsListItemModel {
    ProfileData Profile;
    std::int64_t Points = 0;
    std::shared_ptr<social::RemoteUser> RemoteUser;  // null in the player's own row

    bool IsPlayer() const { return !RemoteUser; }
};

// The parts of one row: social/friends/Row.
class FriendsListItemView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("Button", &FriendsListItemView::Button);
        f("Background", &FriendsListItemView::Background);
        f("Edge", &FriendsListItemView::Edge);
        f("Triangle", &FriendsListItemView::Triangle);
        f("Name", &FriendsListItemView::Name);
        f("Points", &FriendsListItemView::Points);
        f("PlaceText", &FriendsListItemView::PlaceText);
        f("PlaceMedal", &FriendsListItemView::PlaceMedal);
        f("Avatar", &FriendsListItemView::Avatar);
        f("BadgeHighlightGroup", &FriendsListItemView::BadgeHighlightGroup);
    }

    engine::Ref<ui::BaseButton> Button;
    engine::Ref<ui::ThemeBaseComponent> Background;
    engine::Ref<engine::Node> Edge;  // only a row that can be pressed has it
    engine::Ref<engine::Node> Triangle;
    engine::Ref<engine::Label> Name;
    engine::Ref<engine::Label> Points;
    engine::Ref<engine::Label> PlaceText;
    engine::Ref<ui::MedalView> PlaceMedal;
    engine::Ref<AvatarViewWithBorder> Avatar;
    engine::Ref<ui::HighlightGroup> BadgeHighlightGroup;
};

// The player among his friends, with views only for the rows in sight.
class FriendsList final : public engine::ListView {
public:
    static void Fields(auto& f) {
        ListView::Fields(f);
        f("_playerBackground", &FriendsList::_playerBackground);
        f("_friendBackground", &FriendsList::_friendBackground);
        f.Inject(&FriendsList::_profileConfig);
    }

    engine::ListData<FriendsListItemModel> Data{*this};
    engine::Event<const FriendsListItemModel&> FriendClicked;

    int RowsInViewport() const;
    int RowsBelowViewport() const;
    // Removes all rows and ends the animation.
    void Clear();
    // Scrolls to the row `around`. After a pause the friends who passed it slide up from their old places.
    void AnimateToCurrentPlaces(const FriendPlaces& places, int around);

    // Returns, for each of the visible rows with these codes, the visible row in whose place it begins.
    static std::vector<int> GetStartIndices(const FriendPlaces& places,
                                            const std::vector<std::string>& visible, int firstItemIndex);

private:
    engine::Owned<engine::ViewsHolder> CreateViewsHolder(int itemIndex) override;
    void UpdateViewsHolder(engine::ViewsHolder& holder) override;

    ui::ThemePlace _playerBackground;
    ui::ThemePlace _friendBackground;
    const ProfileConfig* _profileConfig = nullptr;
};

}  // namespace social
