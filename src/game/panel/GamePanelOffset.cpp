/*
 * Works out the room for the banner from stored and remote settings and shrinks the content to
 * make that room. Offset picks the value, and Fit turns it into a scale and a size whenever the
 * node is enabled or resized.
 */
#include "game/panel/GamePanelOffset.h"

#include <algorithm>

#include "core/utils/DisplayUtil.h"
#include "data/settings/BannerOffsetSettings.h"
#include "data/storage/SettingsStorage.h"
#include "ui/kit/ScreenDpiProvider.h"

namespace game {

using namespace engine;

void GamePanelOffset::Construct(data::IConfigProvider<data::BannerOffsetSettings>& remote,
                                data::IDatabase& database) {
    _remote = &remote;
    _stored = &database.Get<data::SettingsStorage>();
}

float GamePanelOffset::Offset() const {
    const data::BannerOffsetSettings& remote = _remote->Get();
    // A stored choice, even a stored false, outranks the remote one.
    const auto& isEnabled = _stored->BannerOffsetEnabled;
    if (!(isEnabled.HasValue() ? isEnabled.Value() : remote.enabled)) return 0;
    // A negative stored offset means that there is none, so the remote one applies; a stored 0
    // counts as a value.
    const int stored = _stored->BannerOffset;
    const float offset = stored >= 0 ? static_cast<float>(stored) : remote.offset;
    if (!_stored->CalculateDPIFromModule) return offset;
    const Screen& screen = Ui::Current().GetScreen();
    const Vector2 canvas = screen.Size() / screen.CanvasScale();
    return core::DisplayUtil(ui::ScreenDpiProvider()).ToPixels({0, 0, canvas.x, canvas.y}, offset);
}

void GamePanelOffset::Fit() const {
    const Vector2 size = GetNode().Size();
    // A node without height would lead to a division by zero below.
    if (size.y <= 0) return;
    // The offset is capped at a third of the height, so that no setting can squeeze the game out of sight.
    const float height = size.y - std::min(std::max(0.0F, Offset()), size.y / 3);
    // Height above the reference canvas is used up first. If a node 900 wide and 900 high is no
    // taller than that canvas, an offset of 90 leaves 810 and a scale of 0.9.
    const float scale = std::min(1.0F, height / std::min(size.y, Screen::CanvasSize.y));
    _content->SetLocalScale(scale);
    // Dividing by the scale makes up for the shrinking: in that example the content becomes 1000
    // wide and 900 high, which is drawn as 900 by 810, so the full width stays filled.
    _content->SetSizeDelta(Vector2{size.x, height} / scale - size);
}

}  // namespace game
