/*
 * Sets the title of the result from the record and the win streak.
 */
#include "meta/result/facts/TitleFinalScreenView.h"

#include "engine/ui/Label.h"
#include "game/result/FinalScreenData.h"
#include "meta/result/facts/TitleFinalScreenConfig.h"
#include "ui/localization/ILocalization.h"

namespace result {

void TitleFinalScreenView::Init(const game::FinalScreenData& data) {
    const auto type = _config->GetTitleScreenFinalType(game::IsRecord(data), game::GetWinStreak(data));
    // Moves the config on to its next words, so Init uses up a key each time it finds one.
    const std::optional<std::string> key = _config->GetKey(type);
    _text->SetText(key ? _localization->Get(*key) : std::string());
}

}  // namespace result
