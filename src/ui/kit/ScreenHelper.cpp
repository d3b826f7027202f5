/*
 * Builds a helper whose offsets come out in canvas units, and works out the bottom offset, which a
 * table can override by phone model.
 */
#include "ui/kit/ScreenHelper.h"

#include <map>
#include <string_view>

#include "engine/render/Screen.h"

namespace ui {

ScreenHelper ScreenHelper::GetHelperInPoints(const engine::Screen& screen, engine::Vector2 canvasSize,
                                             std::string model) {
    ScreenHelper helper(screen.SafeArea(), screen.Size(), std::move(model));
    // A canvas 540 wide on 1080 pixels gives 0.5 units per pixel.
    helper.ChangeRatio(canvasSize.x / screen.Size().x, canvasSize.y / screen.Size().y);
    return helper;
}

float ScreenHelper::OffsetBottom() const {
    static const std::map<std::string_view, float> BottomExceptions = {{"samsung SM-A115M", 25}};
    const auto exception = BottomExceptions.find(_model);
    // A value from the table is returned as it stands, without the ratio.
    return exception == BottomExceptions.end() ? _safeArea.y * _ratio.y : exception->second;
}

}  // namespace ui
