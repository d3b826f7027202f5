#include "features/collections/achievements/handlers/SocialAchievementHandler.h"

#include "social/account/IAuthenticationManager.h"
#include "social/friends/ISocialManager.h"
#include "social/friends/SocialDocumentProvider.h"

namespace achievements {

void SocialAchievementHandler::Init(IAchievementsManager& manager) {
    Dispose();
    const auto count = [this] { return std::ssize(_friends->Accepted); };
    _staged = StagedAchievementHandler::Create(manager, manager.GetOrCreate(ID), Stages, count, _timeProvider,
                                               true);
    _authentication.SignInChanged.Subscribe(
        this, [this] { _socialManager.Enabled() ? Follow() : StopFollowing(); });
    Follow();
}

std::vector<AchievementPtr> SocialAchievementHandler::GetAchievements() const {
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

// Without a network the saved count stands, and the friends are counted when the cloud sends them.
engine::Task<> SocialAchievementHandler::FollowFriends() {
    _friends = _documents.GetFriends();
    if (!_friends) co_return;
    const bool isAnswered = co_await _socialManager.GetFriends() != nullptr;
    if (isAnswered) _staged->Update();
    if (_staged->GetAchievement()->IsCompleted()) co_return;
    co_await _socialManager.AddPendingFriends();
    _friends->OnChangeEvent.Subscribe(&*_following, [this] { OnFriendsChanged(); });
    if (isAnswered || _friends->Loaded) OnFriendsChanged();
}

void SocialAchievementHandler::OnFriendsChanged() {
    _staged->UpdateAndReport();
    if (_staged->GetAchievement()->IsCompleted()) Dispose();
}

}  // namespace achievements
