/*
 * Shows what a difficulty is worth and makes a level of it on a tap. With no current level, or
 * with confirmation switched off, the level is made at once; otherwise the same closure goes to a
 * confirmation dialog that takes the place of the choice dialog.
 */
#include "meta/newgame/ItemChoiceComplexity.h"

#include "data/levels/ILevelInfosManager.h"
#include "data/settings/DifficultySettings.h"
#include "engine/base/Guarded.h"
#include "engine/base/Numbers.h"
#include "game/booster/Booster.h"
#include "game/booster/IBoosterController.h"
#include "meta/dialogs/LevelConfirmationSettings.h"
#include "meta/dialogs/StartLevelConfirmationSettings.h"
#include "meta/newgame/InitChoiceComplexityDialogSettings.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/CommonGameConfig.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"

namespace meta {

void ItemChoiceComplexity::ReInit(model::ComplexityType complexityType,
                                  const ui::ItemComplexitySettings& settings) {
    _complexityType = complexityType;
    _nameText->SetKey(settings.KeyBody());
    // The numeric value of the difficulty is the style index, so reordering the enum would change
    // the looks.
    _level->SetStyle(static_cast<int>(complexityType));
}

void ItemChoiceComplexity::UpdateState() {
    const auto booster = _boosterController->Booster();
    const int points = _difficultySettings->Get().GetPointsPerDifficulty(_complexityType);
    _pointsText->SetFormat({engine::ToStringWithDivision(booster ? booster->Boost(points) : points)});
    _pointsStyle->SetStyle(booster != nullptr);
    // Also lifts the lock of an earlier tap whose confirmation was never given.
    IsActive = true;
}

void ItemChoiceComplexity::OnClick() {
    // Keeps a second tap from making another level while the first is being handled.
    IsActive = false;
    // The callback must work without this button, which may have gone with its dialog when the player
    // confirms.
    const auto confirm = [reactivate = engine::Guarded(this, [this] { IsActive = true; }),
                          levels = _levelInfosManager, complexityType = _complexityType,
                          levelMade = _levelMade] {
        reactivate();
        // The level has to be made and saved before levelMade runs, since that may open the game
        // screen.
        levels->GenerateNewLevelInfoWithSave(complexityType);
        if (levelMade) levelMade();
    };
    const auto level = _levelInfosManager->CurrentLevelInfo();
    if (!level || !_confirmationSettings->Get().NewLevelConfirmation) return confirm();

    auto settings = std::make_shared<StartLevelConfirmationSettings>();
    settings->Level = level;
    settings->Confirm = confirm;
    _dialogsManager->Open<StartLevelConfirmationDialog>(std::move(settings));
    _dialogsManager->Close<ChoiceComplexityDialog>();
}

}  // namespace meta
