#pragma once

#include <memory>
#include <optional>

#include "social/profile/ProfileScreenData.h"
#include "ui/activities/SelfControlledActivity.h"

namespace data {
class GenericStorage;
class IDatabase;
}  // namespace data
namespace engine {
class ScrollView;
}

namespace meta {

class LevelsHistoryProfileStatisticsView;
class ProfileAchievementView;
class ProfileDataView;
class ProfileDeleteFriendView;
class ProfileNavigationView;
class ProfileScreenController;
class ProfileSignInView;
class ProfileStatisticsView;
class ProfileTrophiesView;
class VisitingProfileScreenController;

// Fills the profile screen for one visit. What it subscribes belongs to `visit`.
class IScreenController {
public:
    virtual ~IScreenController() = default;
    virtual void OnWillShow(ProfileScreenView& screen, const std::shared_ptr<social::RemoteUser>& user,
                            engine::Owner* visit) = 0;
    virtual void OnShown() {}
    virtual void OnWillHide() = 0;
};

// The player's own profile or, with a user in its `ProfileScreenData`, that of a friend. The sections are the
// same; a controller for each case fills them.
class ProfileScreenView final : public ui::SelfControlledScreen {
public:
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_scroll", &ProfileScreenView::_scroll);
        f("DataView", &ProfileScreenView::DataView);
        f("SignIn", &ProfileScreenView::SignIn);
        f("Trophies", &ProfileScreenView::Trophies);
        f("Statistics", &ProfileScreenView::Statistics);
        f("LevelsHistory", &ProfileScreenView::LevelsHistory);
        f("DeleteFriend", &ProfileScreenView::DeleteFriend);
        f("Navigation", &ProfileScreenView::Navigation);
        f("Achievement", &ProfileScreenView::Achievement);
        f.Inject(&ProfileScreenView::Construct);
    }
    void Construct(ProfileScreenController& defaultController,
                   VisitingProfileScreenController& visitingController, data::IDatabase& database);

    engine::Ref<ProfileDataView> DataView;
    engine::Ref<ProfileSignInView> SignIn;
    engine::Ref<ProfileTrophiesView> Trophies;
    engine::Ref<ProfileStatisticsView> Statistics;
    engine::Ref<LevelsHistoryProfileStatisticsView> LevelsHistory;
    engine::Ref<ProfileDeleteFriendView> DeleteFriend;
    engine::Ref<ProfileNavigationView> Navigation;
    engine::Ref<ProfileAchievementView> Achievement;

    void OnNewData(const ui::ActivityDataPtr& data) override;
    void OnWillShow() override;
    void OnShown() override { Controller().OnShown(); }
    void OnWillHide() override;
    void ResetScroll();
    void ScrollToEnd();

private:
    IScreenController& Controller() const;
    void BeginVisit();
    void EndVisit();
    void ScrollTo(float position);

    engine::Ref<engine::ScrollView> _scroll;
    IScreenController* _defaultController = nullptr;
    IScreenController* _visitingController = nullptr;
    data::GenericStorage* _storage = nullptr;
    std::shared_ptr<social::RemoteUser> _user;  // null for the player's own profile
    std::optional<engine::SubOwner> _visit;     // exists while the screen is shown
};

}  // namespace meta
