/*
 * Keeps a reference to the message made last, so that the next click hint can hide it before
 * another is made from the template.
 */
#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Template.h"
#include "game/level/ElementsContainer.h"
#include "game/tutorial/views/TutorialMessageView.h"
#include "ui/localization/LocalizedString.h"

namespace game {

class CellView;
class ClickBubbleTutorialMessageView;
class InputItemView;

// Shows one message at a time above the game screen.
class TutorialMessagesView final : public engine::Component, public virtual IGameScreenElement {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_message", &TutorialMessagesView::_message);
        f.Inject(&TutorialMessagesView::_instantiator);
    }

    TutorialMessageView& ClickCell(const CellView& cell);
    TutorialMessageView& ClickNumber(const InputItemView& key);
    TutorialMessageView& ShowMessage(const std::string& text, engine::Vector2 bubblePosition,
                                     engine::Vector2 handPosition, bool showBackground, engine::Node& parent);
    void HideActiveMessage();
    // Null before the first message and again after HideActiveMessage, so callers must check it.
    TutorialMessageView* ActiveMessage() const { return _activeMessage.Get(); }

private:
    engine::TemplateOf<ClickBubbleTutorialMessageView> _message;
    ui::LocalizedString _clickCell{"tutorial.bubble.grid"};
    // Formatted with the value of the key to press, whereas the text for a cell is used as it
    // stands.
    ui::LocalizedString _clickNumber{"tutorial.bubble.input_panel"};
    // ShowMessage dereferences it, so the injection must come before the first message.
    engine::Container* _instantiator = nullptr;
    engine::Ref<TutorialMessageView> _activeMessage;
};

}  // namespace game
