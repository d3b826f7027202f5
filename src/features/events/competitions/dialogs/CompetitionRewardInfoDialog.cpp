/*
 * Shows the prize of a medal in a bubble and lets the player go on to other medals without closing
 * it first. The dialog covers the screen and so receives every touch. It looks up what lies
 * beneath, passes presses and clicks on to it, and closes when the tap meets no medal.
 */
#include "features/events/competitions/dialogs/CompetitionRewardInfoDialog.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/PointerEvents.h"
#include "features/events/CupsConfig.h"
#include "features/events/competitions/screen/TrackParts.h"
#include "features/events/rewards/RewardViewContainer.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/bubbles/Bubble.h"

namespace events {

namespace {

// The dialog covers the screen, so it is always the first hit.
engine::Node* SecondHit(const engine::PointerData& pointer) {
    // Fewer than two hits means that nothing lies under the dialog.
    const std::vector<engine::Node*> hits = engine::NodesAt(pointer.position);
    return hits.size() < 2 ? nullptr : hits[1];
}

}  // namespace

void CompetitionRewardInfoBubble::Show(const CompetitionPrize& prize, const engine::Node& medal) {
    if (const Cup* cup = _cups->GetCup(prize.Type, prize.Place)) _cup->SetSprite(cup->Sprite);
    _rewards->SetRewards(&prize.Reward);
    _title->SetText(_headerFormat.GetFormatted({PlaceText(_placesFormat, prize.Place)}));

    using Side = ui::Bubble::RelativePosition;
    // The bubble hangs from the middle of the medal's lower edge in the space race, and sits at
    // the middle of its left edge otherwise.
    const bool isBelow = prize.Type == CompetitionType::SpaceRace;
    const engine::Vector2 edge = isBelow ? engine::Vector2{0.5F, 0} : engine::Vector2{0, 0.5F};
    _bubble->ShowAt(medal, edge, isBelow ? Side::Bottom : Side::Left);
}

void CompetitionRewardInfoDialog::OnData() {
    GetNode().SetActive(true);  // The bubble cannot be measured otherwise.
    // Has to be switched on again for each showing, since closing by a tap switches it off.
    _canvasGroup->SetBlocksHits(true);
    _bubble->Show(Data(), *Data().Medal);
}

Medal* CompetitionRewardInfoDialog::OtherMedalAt(const engine::PointerData& pointer) const {
    const engine::Node* hit = SecondHit(pointer);
    Medal* medal = hit ? hit->FindUp<Medal>() : nullptr;
    // The medal whose prize is already shown counts as none.
    return medal && medal->Place() != Place() ? medal : nullptr;
}

void CompetitionRewardInfoDialog::OnPointerDown(const engine::PointerData& pointer) {
    OnPointerUp(pointer);  // another finger may press a medal
    _lastPressed = OtherMedalAt(pointer);
    if (_lastPressed) _lastPressed->OnPointerDown(pointer);
}

void CompetitionRewardInfoDialog::OnPointerUp(const engine::PointerData& pointer) {
    // The release goes to the medal that was pressed, even if the finger has moved off it.
    // Clearing the field first means it is released once.
    if (const auto pressed = std::exchange(_lastPressed, nullptr)) pressed->OnPointerUp(pointer);
}

void CompetitionRewardInfoDialog::OnPointerClick(const engine::PointerData& pointer) {
    engine::Node* hit = SecondHit(pointer);
    // A tap on the bubble itself changes nothing.
    if (hit && hit->IsWithin(GetNode())) return;
    // Another medal replays the opening animation. The medal already shown matches neither branch,
    // so the dialog stays open.
    if (OtherMedalAt(pointer)) {
        Start(Animator()->AnimateIn());
    } else if (!hit || !hit->FindUp<Medal>()) {
        // Stops catching touches at once, so the screen below can be used while the dialog closes.
        _canvasGroup->SetBlocksHits(false);
        _dialogsManager->Close<CompetitionRewardInfoDialog>();
    }
    // The tap also reaches what lies beneath, so one tap can close the dialog and press a button.
    SendUp(hit, engine::PointerEvent::PointerClick, pointer);
}

}  // namespace events
