/*
 * Binds each visible row to its model and lets rows slide from their former places to the present
 * ones. A row's place is its index plus one, so the order of Data is the ranking. The animation
 * scrolls first, works out with GetStartIndices where each visible row begins, and turns the list
 * off until the slide ends. Clear can break it off at any moment.
 */
#include "social/friends/screen/FriendsList.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Numbers.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Label.h"
#include "social/friends/RemoteUser.h"
#include "social/profile/AvatarView.h"
#include "social/profile/ProfileConfig.h"
#include "ui/kit/MedalView.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/kit/effects/Highlight.h"
#include "ui/themes/ThemeComponents.h"

namespace social {

namespace {

constexpr double SecondsBeforeSliding = 0.75;
constexpr double SlidingSeconds = 0.5;

struct FriendsListItemViewsHolder final : engine::ViewsHolder {
    engine::Ref<FriendsListItemView> View;

    void CollectViews() override { View = Root().Find<FriendsListItemView>(); }
};

}  // namespace

engine::Owned<engine::ViewsHolder> FriendsList::CreateViewsHolder(int /*itemIndex*/) {
    auto holder = MakeHolder<FriendsListItemViewsHolder>(CreateView(ItemTemplate()));
    // The index is read from the holder at the click, so the event carries the model that the row
    // shows then, not the one it was created for.
    holder->View->Button->OnClickEvent.Subscribe(
        holder.get(), [this, row = holder.get()] { FriendClicked.Raise(Data[row->ItemIndex()]); });
    return holder;
}

void FriendsList::UpdateViewsHolder(engine::ViewsHolder& holder) {
    const FriendsListItemView& view = *static_cast<FriendsListItemViewsHolder&>(holder).View;
    const FriendsListItemModel& model = Data[holder.ItemIndex()];
    view.Button->IsActive = !model.IsPlayer();
    view.Edge->SetActive(!model.IsPlayer());
    view.Triangle->SetActive(!model.IsPlayer());

    // Medals would mean nothing where there are not even enough players for them.
    const int place = holder.ItemIndex() + 1;
    // If the medals cover three places, a list of two rows shows plain numbers only.
    const bool hasMedal =
        Data.Count() >= view.PlaceMedal->PlacesCount() && view.PlaceMedal->IsValidPlace(place);
    view.PlaceMedal->SetPlace(hasMedal ? place : 0);
    view.PlaceText->GetNode().SetActive(!hasMedal);
    view.PlaceText->SetText(std::to_string(place));

    view.Background->UpdatePlace(model.IsPlayer() ? _playerBackground : _friendBackground);
    view.Name->SetText(model.Profile.Name());
    view.Avatar->Show(model.Profile);
    view.Avatar->SetBorder(_profileConfig->BadgeBorder);
    view.Avatar->SetBadge(true);
    view.BadgeHighlightGroup->SetEnabled(true);
    view.Points->SetText(engine::ToStringWithDivision(model.Points));
}

int FriendsList::RowsInViewport() const {
    const float pitch = AssumedSize(0) + Spacing();
    // A viewport 1000 high with a pitch of 150 gives 6.67, so 7 rows.
    return pitch > 0 ? static_cast<int>(std::ceil(Viewport().Size().y / pitch)) : 0;
}

int FriendsList::RowsBelowViewport() const {
    // With 10 items and index 6 as the last in sight, 10 - 1 - 6 = 3 rows are below. With nothing
    // in sight, all count as below.
    return VisibleCount() == 0 ? ItemCount()
                               : ItemCount() - 1 - VisibleHolder(VisibleCount() - 1).ItemIndex();
}

void FriendsList::Clear() {
    engine::KillTweens(this);
    // The list may be off in the middle of a slide, and FriendsTab waits for it to be on before it
    // shows a new first page.
    SetEnabled(true);
    StopMovement();
    Data.ResetItems({});
}

void FriendsList::AnimateToCurrentPlaces(const FriendPlaces& places, int around) {
    if (places.empty()) return;
    ScrollTo(around, 0.5F, 0.5F);
    if (VisibleCount() == 0) return;
    std::vector<std::string> codes;
    std::vector<engine::Vector2> positions;
    for (int slot = 0; slot < VisibleCount(); ++slot) {
        const FriendsListItemModel& model = Data[VisibleHolder(slot).ItemIndex()];
        // The player's row has no RemoteUser to take an ID from.
        codes.push_back(model.IsPlayer() ? "" : model.RemoteUser->SocialID);
        positions.push_back(VisibleHolder(slot).Root().AnchoredPosition());
    }
    const std::vector<int> starts = GetStartIndices(places, codes, VisibleHolder(0).ItemIndex());

    SetEnabled(false);
    engine::Sequence sequence(this);
    sequence.AppendInterval(SecondsBeforeSliding);
    for (int slot = 0; slot < VisibleCount(); ++slot) {
        if (starts[slot] == slot) continue;
        engine::Node& row = VisibleHolder(slot).Root();
        // Rows jump to their old places at once, so the old order is what shows during the pause.
        row.SetAnchoredPosition(positions[starts[slot]]);
        // A row that passes others is drawn over them.
        if (starts[slot] > slot) row.SetSiblingIndex(row.Parent()->ChildCount());
        // Inserted at the same time for each row, so they all slide together rather than in turn.
        sequence.Insert(SecondsBeforeSliding, engine::MoveTo(row, positions[slot], SlidingSeconds));
    }
    // Runs even if no row has moved, as the sequence still holds the pause.
    sequence.OnComplete(this, [this] { SetEnabled(true); });
}

std::vector<int> FriendsList::GetStartIndices(const FriendPlaces& places,
                                              const std::vector<std::string>& visible, int firstItemIndex) {
    // With A, B, C visible from item 4 and old places A 9, B 5, C 6, the order is A, C, B. A gets
    // min(4, 2) = 2, C min(1, 1) = 1 and B min(0, 0) = 0, so the result is 2, 0, 1.
    constexpr int Unset = -1;
    std::vector<std::pair<std::string, int>> lowestFirst(places.begin(), places.end());
    std::ranges::sort(lowestFirst, std::greater(), &std::pair<std::string, int>::second);

    std::vector<int> starts(visible.size(), Unset);
    // As long as the places differ, both this and the slot fall from one match to the next, so no
    // two rows share a start.
    int lowestFree = static_cast<int>(visible.size()) - 1;
    for (const auto& [code, place] : lowestFirst) {
        const auto row = std::ranges::find(visible, code);
        // Places count from 1 and slots from 0. A negative slot lay above the view, and its row
        // stays unset here.
        const int slot = place - firstItemIndex - 1;
        // A row that stood below the view begins at its lower end.
        if (row != visible.end() && slot >= 0) starts[row - visible.begin()] = std::min(slot, lowestFree--);
    }
    // Rows still unset take the starts left over, from the top down, so that each start is used
    // once.
    int next = 0;
    for (int& start : starts) {
        if (start != Unset) continue;
        while (std::ranges::find(starts, next) != starts.end()) ++next;
        start = next;
    }
    return starts;
}

}  // namespace social
