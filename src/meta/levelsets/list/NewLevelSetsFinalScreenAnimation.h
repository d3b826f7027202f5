/*
 * Declares an animation that enqueues one bubble and ends without waiting for it. Init shows or
 * hides the button, Play enqueues the bubble and Disable withdraws it. Construct has to run first,
 * since Init and Play use the injected pointers without a check.
 */
#pragma once

#include "ui/kit/animations/BaseAnimation.h"
#include "ui/localization/LocalizedString.h"
#include "ui/toasts/Toast.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDatabase;
}
namespace ui {
class IToastsManager;
}

namespace levelsets {

class ILevelSetsManager;
class LevelSetsStorage;

// Tells a winner once that there are new sets, in a bubble below a button that leads to them. The result
// screen does not wait for it.
class NewLevelSetsFinalScreenAnimation final : public ui::BaseAnimation {
public:
    static void Fields(auto& f) {
        BaseAnimation::Fields(f);
        f("_parent", &NewLevelSetsFinalScreenAnimation::_parent);
        f("_text", &NewLevelSetsFinalScreenAnimation::_text);
        f("_minSize", &NewLevelSetsFinalScreenAnimation::_minSize);
        f("_maxSize", &NewLevelSetsFinalScreenAnimation::_maxSize);
        f("_triangleSize", &NewLevelSetsFinalScreenAnimation::_triangleSize);
        f.Inject(&NewLevelSetsFinalScreenAnimation::Construct);
    }
    void Construct(ui::IToastsManager& toasts, analytics::AnalyticEvents& analytics,
                   data::IDatabase& database, ILevelSetsManager& sets);

    void Init() override;
    engine::Task<> Play() override;
    void Disable() override;

private:
    // Takes the same way out as an explicit Disable, so no bubble stays queued for a button that
    // is gone.
    void WhenDisabled() override { Disable(); }
    // True while sets are enabled, some are new and the message has not been shown yet.
    bool HasNews() const;
    void OnToastShown();

    engine::Ref<engine::Node> _parent;  // the button
    ui::LocalizedString _text;
    engine::Vector2 _minSize;
    engine::Vector2 _maxSize;
    engine::Vector2 _triangleSize;
    ui::IToastsManager* _toasts = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    LevelSetsStorage* _storage = nullptr;
    ILevelSetsManager* _sets = nullptr;
    // Null until Play has enqueued a bubble, and again after Disable.
    ui::ToastPtr _toast;
};

}  // namespace levelsets
