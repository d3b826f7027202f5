/*
 * Enters the view classes of the competitions in a single call, after which views can name them.
 * Screens and dialogs go in as activities, the parts they are built from as plain classes. The
 * call has to come before a view that names one of these classes is built, and a new class needs
 * its own line here.
 */
#include "features/events/competitions/CompetitionViewClasses.h"

#include "core/time/TimerView.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/render/Sprite.h"
#include "engine/scene/EnterClass.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/LayoutGroups.h"
#include "features/events/competitions/dialogs/CompetitionRewardInfoDialog.h"
#include "features/events/competitions/dialogs/CompetitionTeaserDialogs.h"
#include "features/events/competitions/entrance/CompetitionTrophiesTab.h"
#include "features/events/competitions/entrance/CompetitiveButtonViewsController.h"
#include "features/events/competitions/screen/CompetitionView.h"
#include "features/events/competitions/screen/SinusoidIdleAnimation.h"
#include "features/events/competitions/screen/SpaceRaceScreenView.h"
#include "features/events/rewards/CompetitionRewardTrophyName.h"
#include "features/events/rewards/RewardViewContainer.h"
#include "features/events/rewards/TrophyAppearAnimation.h"
#include "social/profile/AvatarView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/bubbles/Bubble.h"
#include "ui/kit/effects/ParticleSystemEmitterAdapter.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/themes/ThemeComponents.h"

namespace events {

void EnterCompetitionViewClasses() {
    using engine::EnterClass;

    // The general competition screen with its parts. The animator of the paper race is entered in
    // this group, since only the space race has a screen class of its own.
    ui::EnterActivity<CompetitionScreen>();
    EnterClass<AvatarTrackView>();
    EnterClass<CompetitionInfoButton>();
    EnterClass<CompetitionTracksViewAnimator>();
    EnterClass<CompetitionView>();
    EnterClass<CompetitorView>();
    EnterClass<FinalPointsView>();
    EnterClass<Medal>();
    EnterClass<MessageView>();
    EnterClass<NameView>();
    EnterClass<PaperRaceTracksViewAnimator>();
    EnterClass<SinusoidIdleAnimation>();
    EnterClass<TrackView>();

    // SpaceRaceScreenView is entered as an activity in its own right, beside CompetitionScreen,
    // and its special parts follow it.
    ui::EnterActivity<SpaceRaceScreenView>();
    EnterClass<SpaceRaceBorderView>();
    EnterClass<SpaceRaceFinalPointsView>();
    EnterClass<SpaceRaceRocketFireIdleAnimation>();
    EnterClass<StarsParticle>();
    EnterClass<VerticalCompetitorView>();

    // Each dialog is a separate activity. CompetitiveView and the bubble in this group are not
    // dialogs, so they are entered as plain classes.
    ui::EnterActivity<CompetitionFailedDialog>();
    ui::EnterActivity<CompetitionRewardDialog>();
    ui::EnterActivity<CompetitionRewardInfoDialog>();
    ui::EnterActivity<CompetitionSoonDialog>();
    ui::EnterActivity<CompetitionStartedDialog>();
    EnterClass<CompetitiveView>();
    EnterClass<CompetitionRewardInfoBubble>();

    EnterClass<CompetitionTrophiesTab>();
    EnterClass<CompetitionTrophy>();
    EnterClass<CompetitiveButton>();
    EnterClass<CompetitiveButtonViewsController>();
}

}  // namespace events
