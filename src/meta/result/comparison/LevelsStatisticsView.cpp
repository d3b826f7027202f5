/*
 * Prepares the percentage message in Init and runs its animation in Play, which does nothing when
 * Init has decided against the message. GlareAnimation moves a stripe across a parent.
 */
#include "meta/result/comparison/LevelsStatisticsView.h"

#include "engine/async/Combine.h"
#include "engine/tween/Motions.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "game/result/FinalScreenData.h"
#include "meta/result/comparison/LevelStatisticsController.h"
#include "model/LevelInfo.h"

namespace result {

using namespace engine;

void LevelsStatisticsView::Init(const game::FinalScreenData& data) {
    if (!data.Level) return;
    // CanShow may draw a random number, so its answer is kept for Play instead of being asked for
    // again.
    _canShow = _controller->CanShow() && game::LevelStatisticsEnabled(data);
    _parent->SetActive(_canShow);
    if (!_canShow) return;
    _text->SetText(_controller->GetMessage(data.Level->complexityType));
    _viewCanvasGroup->SetAlpha(0);
    _outlineCanvasGroup->SetAlpha(1);
    _groupAnimation.Disable();
    _groupAnimation.Init();
}

Task<> LevelsStatisticsView::Play() {
    if (_canShow) co_await Share(*this, PlayAll()).Wait();
}

Task<> LevelsStatisticsView::PlayAll() {
    // Recorded at the start, so a message whose animation is cut short still counts as shown.
    _controller->Show();
    co_await _groupAnimation.Run();
    co_await FadeTo(*_outlineCanvasGroup, 0, 0.3);
}

void GlareAnimation::Init() {
    _glareRect->SetAnchoredPosition({0, _glareRect->AnchoredPosition().y});
}

Task<> GlareAnimation::Play() {
    // For a parent 300 wide and a stripe 50 wide, the stripe ends at x 350.
    co_await MoveXTo(*_glareRect, _parentRect->Size().x + _glareRect->Size().x, _duration)
        .SetEase(Ease::OutQuad);
}

}  // namespace result
