#pragma once

#include "engine/scene/Node.h"

namespace data {
class BannerOffsetSettings;
template <class T>
class IConfigProvider;
class IDatabase;
class SettingsStorage;
}  // namespace data

namespace game {

// Keeps room for a banner free below the panel, as the remote settings or the stored ones ask. Where the
// screen has no height to spare, the whole game is drawn smaller, so that the panel never covers the board.
class GamePanelOffset final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_content", &GamePanelOffset::_content);
        f.Inject(&GamePanelOffset::Construct);
    }
    void Construct(data::IConfigProvider<data::BannerOffsetSettings>& remote, data::IDatabase& database);

private:
    void WhenEnabled() override { Fit(); }
    void WhenResized() override { Fit(); }
    void Fit() const;
    // Returns the room for the banner, in units of the canvas.
    float Offset() const;

    engine::Ref<engine::Node> _content;  // fills this node and has its pivot at the top
    data::IConfigProvider<data::BannerOffsetSettings>* _remote = nullptr;
    data::SettingsStorage* _stored = nullptr;
};

}  // namespace game
