/*
 * Declares two animations: the message with the winner's percentage and a stripe of light. The
 * view's Init takes the result, asks the injected controller and stores the decision; Play follows
 * that decision, so Init must come first. Fields names the members that are filled from outside.
 */
#pragma once

#include "game/result/IFinalScreenElement.h"
#include "ui/kit/animations/ComposedAnimations.h"

namespace engine {
class CanvasGroup;
class Label;
}  // namespace engine

namespace result {

class ILevelStatisticsController;

// Tells which part of all players the winner has beaten.
class LevelsStatisticsView final : public ui::BaseAnimation, public game::IFinalScreenElement {
public:
    static void Fields(auto& f) {
        BaseAnimation::Fields(f);
        f("_groupAnimation", &LevelsStatisticsView::_groupAnimation);
        f("_text", &LevelsStatisticsView::_text);
        f("_parent", &LevelsStatisticsView::_parent);
        f("_viewCanvasGroup", &LevelsStatisticsView::_viewCanvasGroup);
        f("_outlineCanvasGroup", &LevelsStatisticsView::_outlineCanvasGroup);
        f.Inject(&LevelsStatisticsView::_controller);
    }

    using BaseAnimation::Init;
    void Init(const game::FinalScreenData& data) override;
    engine::Task<> Play() override;

private:
    // Runs its steps in sequence: the record of the showing, the group animation, then the fading
    // of the outline.
    engine::Task<> PlayAll();

    ui::GroupAnimation _groupAnimation;
    engine::Ref<engine::Label> _text;
    engine::Ref<engine::Node> _parent;
    engine::Ref<engine::CanvasGroup> _viewCanvasGroup;
    engine::Ref<engine::CanvasGroup> _outlineCanvasGroup;

    ILevelStatisticsController* _controller = nullptr;
    // Stays false until an Init allows the message, so Play without Init does nothing.
    bool _canShow = false;
};

// Lets a stripe of light run over its parent.
class GlareAnimation final : public ui::BaseAnimation {
public:
    static void Fields(auto& f) {
        BaseAnimation::Fields(f);
        f("_glareRect", &GlareAnimation::_glareRect);
        f("_parentRect", &GlareAnimation::_parentRect);
        f("_duration", &GlareAnimation::_duration);
    }

    // Puts the stripe back to x 0 and keeps its y, so the run can be repeated.
    void Init() override;
    engine::Task<> Play() override;

private:
    engine::Ref<engine::Node> _glareRect;
    engine::Ref<engine::Node> _parentRect;
    float _duration = 0;
};

}  // namespace result
