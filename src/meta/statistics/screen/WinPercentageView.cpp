/*
 * Shows one percentage as text, as a partly filled ring and as the turn of the ring's end piece.
 */
#include "meta/statistics/screen/WinPercentageView.h"

#include "engine/scene/Node.h"
#include "engine/ui/Image.h"
#include "ui/localization/LocalizedLabel.h"

namespace statistics {

void WinPercentageView::SetPercentage(int percentage) {
    const float share = static_cast<float>(percentage) / 100;
    _text->SetFormat({std::to_string(percentage)});
    _filling->GetNode().SetActive(percentage > 0);
    _filling->SetFillAmount(share);
    // At 25 percent the end turns by -90.
    _end->SetLocalRotation(-360 * share);
}

}  // namespace statistics
