/*
 * Writes the trophy name for a place into the label, inside a colour tag whose value comes from
 * the themes manager.
 */
#include "features/events/rewards/CompetitionRewardTrophyName.h"

#include "engine/ui/Label.h"
#include "ui/themes/IThemesManager.h"

namespace events {

void CompetitionRewardTrophyName::Setup(int place) {
    const std::size_t count = std::min(_names.size(), _colors.size());
    // With three entries, place 2 gives index 1, while 0 and 7 both give 2. If either list is
    // empty, the index wraps and `at` throws.
    const std::size_t index = (place >= 1 && std::cmp_less_equal(place, count) ? place : count) - 1;
    const std::string color = _themes->GetValue<engine::Color>(_colors.at(index)).ToHex();
    _text->SetText("<color=#" + color + ">" + _names.at(index).Value() + "</color>");
}

}  // namespace events
