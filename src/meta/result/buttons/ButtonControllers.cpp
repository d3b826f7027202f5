/*
 * Carries out the clicks of the result's buttons. Where the target may be missing or switched off,
 * the click is checked first and leads to the main screen instead. Copy makes a second controller
 * for the same target and passes on by hand what the container supplied to the first.
 */
#include "meta/result/buttons/ButtonControllers.h"

#include "core/features/IFeaturesActivator.h"
#include "game/level/DailyLevelComponent.h"
#include "meta/daily/DailyScreenData.h"
#include "meta/history/LevelsHistoryScreenData.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "meta/levelsets/LevelSetScreenData.h"

namespace battle {
class BattleFeatureActivator;
class BattleScreenView;
}  // namespace battle

namespace result {

using engine::MakeOwned;
using ui::ActivityType;

// A declaration is enough, as the class serves here only as a type argument.
class FinalScreen;

std::shared_ptr<game::ButtonController> ReturnToMainButtonController::Copy() const {
    return MakeOwned<ReturnToMainButtonController>(ScreensManager());
}

std::shared_ptr<game::ButtonController> ContinueButton::Copy() const {
    return MakeOwned<ContinueButton>(_screen, _data, ScreensManager());
}

void OpenDailyButtonController::Click() {
    // The daily part of the level holds the day to open; without it there is no day to pass on.
    const auto* daily = game::IsDaily(*_level);
    if (!daily) return OpenMainScreen();
    const auto data = std::make_shared<daily::DailyScreenData>();
    data->GlobalDay = daily->Day;
    data->IsFromFinalDaily = true;
    Open(ActivityType::Of<daily::DailyScreenView>(), data);
}

std::shared_ptr<game::ButtonController> OpenDailyButtonController::Copy() const {
    return MakeOwned<OpenDailyButtonController>(_level, ScreensManager());
}

void ReturnToBattleButtonController::Click() {
    // Asked at the click, because the feature may have changed since the button was made.
    if (!_features.IsActive<battle::BattleFeatureActivator>()) return OpenMainScreen();
    OpenOrGoHome(ActivityType::Of<battle::BattleScreenView>());
}

std::shared_ptr<game::ButtonController> ReturnToBattleButtonController::Copy() const {
    return MakeOwned<ReturnToBattleButtonController>(ScreensManager(), _features);
}

void ReturnToLevelHistoryButtonController::Click() {
    const auto data = std::make_shared<meta::LevelsHistoryScreenData>();
    // This names the result screen, from which the player comes, and not the screen that is
    // opened.
    data->Page = ActivityType::Of<FinalScreen>();
    data->CompletedLevel = _level;
    Open(ActivityType::Of<meta::LevelsHistoryScreenView>(), data);
}

std::shared_ptr<game::ButtonController> ReturnToLevelHistoryButtonController::Copy() const {
    return MakeOwned<ReturnToLevelHistoryButtonController>(_level, ScreensManager());
}

void ReturnToLevelSetButtonController::Click() {
    const auto* set = _levelSetsManager.FindByID(_setId);
    // The set may be gone, disabled or locked by the time of the click.
    if (!set || !set->IsEnabled() || !set->IsUnlocked()) {
        OpenMainScreen();
    } else {
        const auto data = std::make_shared<levelsets::LevelSetScreenData>();
        data->LevelSetID = _setId;
        // Read before _clicked is set below, so the first click asks for the animation and later
        // ones do not. A first click that ends on the main screen counts, too.
        data->Animate = !_clicked;
        Open(ActivityType::Of<levelsets::LevelSetScreenView>(), data);
    }
    _clicked = true;
}

std::shared_ptr<game::ButtonController> ReturnToLevelSetButtonController::Copy() const {
    auto copy = MakeOwned<ReturnToLevelSetButtonController>(_setId, ScreensManager(), _levelSetsManager);
    // Without this, the copy of a controller that was already clicked could ask for the animation
    // again.
    copy->_clicked = _clicked;
    return copy;
}

}  // namespace result
