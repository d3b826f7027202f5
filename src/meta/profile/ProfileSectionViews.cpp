/*
 * Puts values that callers have already gathered into the labels, buttons and panels of the
 * profile sections. Nothing is loaded here, and a state is set both ways, shown or hidden, so that
 * a view can be filled again for another player. The card alone asks a service, to learn whether
 * streaks are available at all.
 */
#include "meta/profile/ProfileSectionViews.h"

#include "engine/base/Numbers.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "features/collections/ranks/RankView.h"
#include "features/collections/streaks/IStreakService.h"
#include "social/profile/AvatarView.h"
#include "social/profile/IProfile.h"
#include "social/profile/ProfileConfig.h"
#include "ui/kit/CommonGameConfig.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"

namespace meta {

engine::Event<>& ProfileDataView::EditClicked() const {
    return _editButton->OnClickEvent;
}

void ProfileDataView::Init(const Content& content) {
    _rankView->UpdateState(content.Points);
    _points->SetText(engine::ToStringWithDivision(content.Points));
    // The translation may or may not bring its own colon: "Points" becomes "Points:", and
    // "Points:" stays as it is.
    const std::string& label = _pointsLabelText.Value();
    _pointsLabel->SetText(label.ends_with(':') ? label : label + ":");

    _name->SetText(content.Profile.Name());
    // The underlay is a second label behind the same name and must get the same text, or the two
    // drift apart.
    _nameUnderlay->SetText(content.Profile.Name());
    _namePlate->SetStyle(content.HasBadge ? 1 : 0);
    _avatar->Show(content.Profile);
    _avatar->SetBorder(content.HasBadge ? _config->BadgeBorder : _config->DefaultBorder);
    _avatar->SetBadge(content.HasBadge);
    _editButton->GetNode().SetActive(content.IsEditable);

    // A streak of 0 days, or streaks being unavailable, brings up the registration date instead.
    // Exactly one of the two groups has alpha 1.
    const bool showsStreak = content.StreakDays >= 1 && _streakService->Available();
    _streakPanel->SetAlpha(showsStreak ? 1 : 0);
    _registrationGroup->SetAlpha(showsStreak ? 0 : 1);
    if (showsStreak) {
        _streakText->SetText(_streakFormat.GetFormatted({engine::ToStringWithDivision(content.StreakDays)}));
    } else {
        UpdateRegistrationDate(content.RegistrationDate);
    }
}

void ProfileDataView::UpdateRegistrationDate(engine::DateTime date) {
    // The date has spaces around its slash, as in "03 / 2024", and the nobr tag keeps it from
    // being split between two lines.
    _registrationDate->SetText(_registrationLabel.Value() + " <nobr>" + date.ToText("MM / yyyy") + "</nobr>");
}

void ProfileSignInView::UpdateState(bool isAvailable, bool isSignedIn) {
    // Available and not signed in shows the section with its button. Available and signed in
    // leaves just the saved text. If unavailable, both are hidden, whatever the second flag says.
    const bool asks = isAvailable && !isSignedIn;
    _savedText->SetActive(isAvailable && isSignedIn);
    _signInButton->SetActive(asks);
    SaveButton->GetNode().SetActive(asks);
    GetNode().SetActive(asks);
}

void ProfileStatisticsView::SetData(std::int64_t started, model::ComplexityType favorite) {
    _started->SetText(engine::ToStringWithDivision(started));
    // The difficulty must have an entry in the settings, as there is no fallback here.
    _favorite->SetKey(_config->Settings().at(favorite).KeyBody());
}

void ProfileNavigationView::SetNavigationPanelEnabled(bool isEnabled) {
    _navigationPanel->SetActive(isEnabled);
    _title->SetActive(isEnabled);
    // Just the lower edge moves: with a bar 120 high it lies at 120, without the bar at 0.
    _content->SetOffsets({_content->OffsetMin().x, isEnabled ? _navigationPanel->Size().y : 0},
                         _content->OffsetMax());
}

}  // namespace meta
