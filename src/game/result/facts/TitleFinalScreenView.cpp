/*
 * Chooses the title in two steps: record and win streak give a type, and the type gives a text
 * key. A type without a key clears the label.
 */
#include "game/result/facts/TitleFinalScreenView.h"

#include "engine/ui/Label.h"
#include "game/result/data/FinalScreenData.h"
#include "game/result/facts/TitleFinalScreenConfig.h"
#include "ui/localization/ILocalization.h"

namespace game {

void TitleFinalScreenView::Init(const FinalScreenData& data) {
    const auto type = _config->GetTitleScreenFinalType(IsRecord(data), GetWinStreak(data));
    const std::optional<std::string> key = _config->GetKey(type);
    _text->SetText(key ? _localization->Get(*key) : std::string());
}

}  // namespace game
