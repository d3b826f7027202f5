/*
 * Declares a toast player whose timed movement and drag handlers work on the same fields. Both set
 * the position of _content, with _endPosition as its hidden end. The flags settle which of them
 * may act and how Hide ends the toast.
 */
#pragma once

#include "engine/scene/Node.h"
#include "engine/ui/PointerHandlers.h"
#include "ui/toasts/ToastPlayer.h"

namespace analytics {
class AnalyticEvents;
}

namespace ui {

class ISafeAreaManager;

// Lets a toast slide in from above the upper edge and back. The player can flick it away.
class BannerToastPlayer final : public ToastPlayer,
                                public engine::IBeginDragHandler,
                                public engine::IDragHandler,
                                public engine::IEndDragHandler {
public:
    static void Fields(auto& f) {
        ToastPlayer::Fields(f);
        f("_content", &BannerToastPlayer::_content);
        f("_animationDuration", &BannerToastPlayer::_animationDuration);
        f.Inject(&BannerToastPlayer::_analytics, &BannerToastPlayer::_safeArea);
    }

    void Hide() override;

    void OnBeginDrag(const engine::PointerData& pointer) override;
    void OnDrag(const engine::PointerData& pointer) override;
    void OnEndDrag(const engine::PointerData& pointer) override;

protected:
    void Begin(float duration) override;

private:
    engine::Task<> PlaceAndShow();
    void Animate();
    void HideAnimation();
    void Skip();

    engine::Ref<engine::Node> _content;
    float _animationDuration = 0.3f;
    analytics::AnalyticEvents* _analytics = nullptr;
    ISafeAreaManager* _safeArea = nullptr;

    // Kept from Begin, since a drag that falls short starts the hold again.
    float _duration = 0;
    float _endPosition = 0;  // where nothing of it is seen
    // Set once _endPosition is measured; until then Hide cannot slide the toast out.
    bool _animationStarted = false;
    bool _animationCancelled = false;
    // Cleared by Hide and Skip, so that a drag still under way cannot disturb the closing
    // movement.
    bool _draggable = false;
    // In canvas units, positive upwards, and counted from 0 for each drag.
    float _draggedDistance = 0;
};

}  // namespace ui
