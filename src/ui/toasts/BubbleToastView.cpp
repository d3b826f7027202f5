/*
 * Fits a bubble to its data, hangs it where it points and takes it away again. The text goes in
 * first, then the limits, then the layout is rebuilt, so that the bubble is placed with its new
 * size. The length of the text is kept, as it later sets how long the toast stays.
 */
#include "ui/toasts/BubbleToastView.h"

#include "engine/base/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutElement.h"
#include "ui/kit/CommonGameConfig.h"
#include "ui/kit/layout/ContentSizeFitterWithMaxSize.h"

namespace ui {
namespace {

using namespace engine;

bool IsGiven(Vector2 size) {
    // Compares the squared length, so (0, 0) is not given, while (300, 0) is, and its zero height
    // is then applied too.
    return size.x * size.x + size.y * size.y >= 1e-10f;
}

void Limit(Node& panel, Vector2 min, Vector2 max) {
    if (IsGiven(max)) {
        auto& fitter = *panel.Find<ContentSizeFitterWithMaxSize>();
        fitter.SetMaxWidth(max.x);
        fitter.SetMaxHeight(max.y);
    }
    if (IsGiven(min)) {
        auto& element = *panel.Find<LayoutElement>();
        element.SetMinSize(Axis::Horizontal, min.x);
        element.SetMinSize(Axis::Vertical, min.y);
    }
}

}  // namespace

void BubbleToastView::OnData() {
    const BubbleToastData& bubble = Data();
    _styleSwitch->SetStyle(static_cast<int>(bubble.Style));
    Limit(_bubble->Background(), bubble.MinSize, bubble.MaxSize);
    if (IsGiven(bubble.TriangleSize)) _bubble->SetTriangleSize(bubble.TriangleSize);
    Node& node = _bubble->GetNode();
    for (Image* picture : node.FindAllDown<Image>()) picture->SetTarget(bubble.CatchesTaps);
    Layout::Rebuild(node);
    _bubble->ShowWorldSpace(bubble.Position, bubble.RelativePosition);
    // The parent changes last and the pose is kept, so the bubble stays where it was just placed.
    if (bubble.Parent) node.SetParent(bubble.Parent.Get(), Node::Keep::Pose);
}

void BubbleToastView::DestroyView() {
    // A bubble that was moved to the parent from its data does not go with this view's node. It
    // may also be gone already, together with that parent.
    if (_bubble) _bubble->GetNode().Destroy();
    ToastView::DestroyView();
}

void TextBubbleToastView::OnData() {
    // Throws std::bad_cast if the bubble's data carries no text.
    const std::string& text = dynamic_cast<const ITextToastData&>(Data()).Text;
    _length = Utf16Length(text);
    GetBubble().SetText(text);
    BubbleToastView::OnData();
}

Task<> TextBubbleToastView::Play() {
    return Player().Play(_gameConfig->GetDurationVisibleText(_length));
}

}  // namespace ui
