/*
 * Fades a message in, holds it for a time that depends on its text length, and fades it out. The
 * node's active flag doubles as the state: RunAnimation works only while it is off, Stop only
 * while it is on. Both ways of ending meet in Finish.
 */
#include "ui/kit/InfoCommonView.h"

#include "engine/base/Text.h"
#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "ui/kit/CommonGameConfig.h"

namespace ui {

using namespace engine;

CanvasGroup& InfoCommonView::Group() const {
    return *GetNode().Find<CanvasGroup>();
}

void InfoCommonView::WhenCreated() {
    Group().SetAlpha(0);
    GetNode().SetActive(false);
}

void InfoCommonView::RunAnimation(std::function<void()> callback) {
    // A callback passed while the message is showing is dropped and never runs.
    if (GetNode().IsActiveInItself()) return;
    _callback = std::move(callback);
    if (!_bodyText) _bodyText = GetNode().FindDown<Label>();
    Group().SetAlpha(0);
    GetNode().SetActive(true);
    const int length = _bodyText ? Utf16Length(_bodyText->GetText()) : 0;
    _showing = Sequence(this)
                   .Append(FadeTo(Group(), 1, 0.3).SetEase(Ease::OutQuad))
                   .AppendInterval(_commonGameConfig->GetDurationVisibleText(length))
                   .Append(FadeTo(Group(), 0, 0.3).SetEase(Ease::InQuad))
                   .OnComplete(this, [this] { Finish(); });
}

void InfoCommonView::Stop() {
    if (!GetNode().IsActiveInItself()) return;
    _showing.Kill();
    Finish();
}

void InfoCommonView::Finish() {
    GetNode().SetActive(false);
    // The node is off and the member emptied before the call, so the callback can itself start the
    // message again.
    if (const auto callback = std::exchange(_callback, nullptr)) callback();
}

}  // namespace ui
