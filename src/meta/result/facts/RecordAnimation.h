/*
 * Declares the animation that marks a new best time. Init(bool) must run before Play, since it
 * stores whether there is a record and resets the looks; Play then also needs the settings to
 * allow it.
 */
#pragma once

#include <vector>

#include "data/settings/BaseDataRemoteConfig.h"
#include "ui/kit/animations/BaseAnimation.h"
#include "ui/themes/ThemePlace.h"

namespace data {
class RecordSettings;
}
namespace engine {
class CanvasGroup;
}  // namespace engine
namespace ui {
class IThemesManager;
class ThemeColorGraphicComponent;
}  // namespace ui

namespace result {

// Lights up the best time when it is a new one.
class RecordAnimation final : public ui::BaseAnimation {
public:
    static void Fields(auto& f) {
        BaseAnimation::Fields(f);
        f("_changedColorGraphic", &RecordAnimation::_changedColorGraphic);
        f("_recordCanvasGroup", &RecordAnimation::_recordCanvasGroup);
        f("_color", &RecordAnimation::_color);
        f("_baseColor", &RecordAnimation::_baseColor);
        f("_duration", &RecordAnimation::_duration);
        f.Inject(&RecordAnimation::_settings, &RecordAnimation::_themes);
    }

    using BaseAnimation::Init;
    // The using line above keeps the inherited Init visible, which this overload would otherwise
    // hide.
    void Init(bool isRecord);
    engine::Task<> Play() override;

private:
    bool Available() const;
    void SetPlace(const ui::ThemePlace& place) const;

    // These take the place _baseColor on Init and _color once Play has finished.
    std::vector<engine::Ref<ui::ThemeColorGraphicComponent>> _changedColorGraphic;
    engine::Ref<engine::CanvasGroup> _recordCanvasGroup;  // says that it is new
    ui::ThemePlace _color;
    ui::ThemePlace _baseColor;
    // One length for the fade, the scaling and the colour change.
    float _duration = 0;

    data::IConfigProvider<data::RecordSettings>* _settings = nullptr;
    ui::IThemesManager* _themes = nullptr;
    bool _isRecord = false;
};

}  // namespace result
