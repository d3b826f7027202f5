#pragma once

#include "ui/kit/bubbles/TextBubble.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/toasts/ToastView.h"

namespace ui {

class CommonGameConfig;

struct BubbleToastData;

// A toast that points at something on the screen.
class BubbleToastView : public ToastWith<BubbleToastData> {
public:
    enum class Style { Main, Secondary };

    static void Fields(auto& f) {
        ToastView::Fields(f);
        f("_bubble", &BubbleToastView::_bubble);
        f("_styleSwitch", &BubbleToastView::_styleSwitch);
    }

    void DestroyView() override;

protected:
    void OnData() override;
    TextBubble& GetBubble() const { return *_bubble; }

private:
    engine::Ref<TextBubble> _bubble;
    engine::Ref<StyleSwitch> _styleSwitch;
};

// A size of zero means the view's own size.
struct BubbleToastData : virtual IToastData {
    engine::Ref<engine::Node> Parent;  // the bubble moves and goes with it
    engine::Vector2 Position;          // in the world: what it points at
    Bubble::RelativePosition RelativePosition = Bubble::RelativePosition::Top;
    engine::Vector2 MinSize;
    engine::Vector2 MaxSize;
    engine::Vector2 TriangleSize;
    BubbleToastView::Style Style = BubbleToastView::Style::Secondary;
    bool CatchesTaps = false;  // a tap on the bubble does not reach what lies below
};

// A bubble toast that says a sentence, for as long as it takes to read it:
//
//     auto data = std::make_shared<TextBubbleToastData>();
//     data->Text = …;
//     data->Position = button.Position();
//     _toasts.Enqueue(Toast::Of<TextBubbleToastView>(data));
class TextBubbleToastView final : public BubbleToastView {
public:
    static void Fields(auto& f) {
        BubbleToastView::Fields(f);
        f.Inject(&TextBubbleToastView::_gameConfig);
    }

    engine::Task<> Play() override;

private:
    void OnData() override;

    const CommonGameConfig* _gameConfig = nullptr;
    int _length = 0;
};

struct TextBubbleToastData final : BubbleToastData, ITextToastData {};

}  // namespace ui
