/*
 * Adds a label to the bubble and a call that fills it and shows it together.
 */
#pragma once

#include <string_view>

#include "engine/ui/Label.h"
#include "ui/kit/bubbles/Bubble.h"

namespace ui {

// A bubble that says a sentence.
class TextBubble : public Bubble {
public:
    static void Fields(auto& f) {
        Bubble::Fields(f);
        f("_text", &TextBubble::_text);
    }

    void SetText(std::string_view text) { _text->SetText(text); }

    using Bubble::ShowWorldSpace;
    void ShowWorldSpace(std::string_view text, engine::Vector2 worldPoint,
                        RelativePosition relativePosition) {
        // The text goes in before the bubble is placed, because `Place` rebuilds the layout and
        // measures the panel with it.
        SetText(text);
        ShowWorldSpace(worldPoint, relativePosition);
    }

private:
    engine::Ref<engine::Label> _text;
};

}  // namespace ui
