/*
 * Hands the component types of the achievement views to EnterClass, one call per type. Besides the
 * view itself these are its texts, icon, mask, button, progress bar, marks, animations and
 * statistics parts. The function keeps no state and reads none.
 */
#include "features/collections/achievements/views/AchievementViewClasses.h"

#include "engine/scene/EnterClass.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/collections/achievements/views/AchievementButtonComponent.h"
#include "features/collections/achievements/views/AchievementIconViews.h"
#include "features/collections/achievements/views/AchievementLabelViews.h"
#include "features/collections/achievements/views/AchievementMarkViews.h"
#include "features/collections/achievements/views/AchievementProgressBarView.h"
#include "features/collections/achievements/views/AchievementStatisticsView.h"
#include "features/collections/achievements/views/AchievementViewDataService.h"
#include "ui/themes/StyleSwitch.h"

namespace achievements {

// Nothing here finds classes by itself, so a new view class needs its own line before a template
// can name it. The type is the only thing passed: no instance is made here and no name is spelled
// out.
void EnterViewClasses() {
    using engine::EnterClass;
    EnterClass<AchievementView>();
    EnterClass<AchievementTitleView>();
    EnterClass<AchievementNoAchievementsView>();
    EnterClass<AchievementDescriptionView>();
    EnterClass<AchievementProgressView>();
    EnterClass<AchievementStageView>();
    EnterClass<AchievementIconView>();
    EnterClass<AchievementMaskView>();
    EnterClass<AchievementIconAnimation>();
    EnterClass<AchievementNoAchievementActiveView>();
    EnterClass<AchievementUpdateNotificationView>();
    EnterClass<AchievementSelectedView>();
    EnterClass<AchievementNotificationAnimation>();
    EnterClass<AchievementButtonComponent>();
    EnterClass<AchievementProgressBarView>();
    EnterClass<AchievementStatisticConfig>();
    EnterClass<AchievementStatisticsView>();
    EnterClass<AchievementStatisticsPanelView>();
}

}  // namespace achievements
