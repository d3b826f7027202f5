/*
 * Keeps an achievement in step with the number of accepted friends. Init builds the staged handler
 * around a callback that counts them, then follows the lists of the current account. A change of
 * sign-in drops those lists and, if the manager is enabled, fetches the new ones. The run and its
 * subscription belong to _following, whose lifetime StopFollowing ends.
 */
#include "social/friends/SocialAchievementHandler.h"

#include "social/account/IAuthenticationManager.h"
#include "social/friends/ISocialManager.h"
#include "social/friends/SocialDocumentProvider.h"

namespace social {

void SocialAchievementHandler::Init(achievements::IAchievementsManager& manager) {
    Dispose();
    const auto count = [this] { return _friends ? std::ssize(_friends->Accepted) : 0; };
    _staged = achievements::StagedAchievementHandler::Create(manager, manager.GetOrCreate(ID), Stages, count,
                                                             _timeProvider, true);
    _staged->Update();
    _authentication.SignInChanged.Subscribe(
        this, [this] { _socialManager.Enabled() ? Follow() : StopFollowing(); });
    Follow();
}

std::vector<achievements::AchievementPtr> SocialAchievementHandler::GetAchievements() const {
    if (!_staged) return {};
    return {_staged->GetAchievement()};
}

void SocialAchievementHandler::Dispose() {
    _authentication.SignInChanged.Unsubscribe(this);
    StopFollowing();
}

void SocialAchievementHandler::Follow() {
    StopFollowing();
    _following.emplace(*this).Start(FollowFriends());
}

void SocialAchievementHandler::StopFollowing() {
    if (_following) _following->EndLifetime();
    _friends = nullptr;
}

engine::Task<> SocialAchievementHandler::FollowFriends() {
    _friends = co_await _socialManager.GetFriends();
    if (!_friends) co_return;
    _staged->Update();
    if (_staged->GetAchievement()->IsCompleted()) co_return;
    // Pending friends are added before the subscription, so the direct call of OnFriendsChanged at
    // the end has to count them.
    co_await _socialManager.AddPendingFriends();
    _friends->OnChangeEvent.Subscribe(&*_following, [this] { OnFriendsChanged(); });
    OnFriendsChanged();
}

void SocialAchievementHandler::OnFriendsChanged() {
    _staged->UpdateAndReport();
    // Completion also ends the sign-in subscription, while _staged stays for GetAchievements.
    if (_staged->GetAchievement()->IsCompleted()) Dispose();
}

}  // namespace social
