/*
 * Sets up the screen for the first lesson and puts it back afterwards. Build adds the default
 * elements, then the lesson's text, skip button and messages, and last hides the parts the lesson
 * does without. Clear undoes this and ends with the clearing of the base class.
 */
#include "game/tutorial/mode/Tutorial4X4GameScreenBuilder.h"

#include "game/header/GameScreenNavigationView.h"
#include "game/level/GameContext.h"
#include "game/level/HidingElement.h"
#include "game/tutorial/mode/TutorialGameScreenViewConfig.h"
#include "game/tutorial/views/SkipTutorialView.h"
#include "game/tutorial/views/TutorialBottomText.h"
#include "game/tutorial/views/TutorialMessagesView.h"

namespace game {

using namespace engine;

void Tutorial4X4GameScreenBuilder::Build(GameContext& context, const GameModeConfig& config,
                                         IGameScreen& screen) {
    BuildDefaultElements(context, config, screen);
    Node& text =
        AddElement<TutorialBottomText>(screen, _viewConfig.TutorialText, screen.ControlButtons().GetNode())
            .GetNode();
    // Moves the text by 50 along y from the position it was created with.
    text.SetAnchoredPosition(text.AnchoredPosition() + Vector2{0, 50});
    AddElement<SkipTutorialView>(screen, _viewConfig.SkipTutorialView, screen.GameNavigationParent()).Show(0);
    AddElement<TutorialMessagesView>(screen, _viewConfig.MessagesView, screen.View());
    ShowOwnElements(screen, false);
}

void Tutorial4X4GameScreenBuilder::Clear(GameContext& context) {
    IGameScreen& screen = context.GameScreen;
    ClearDefaultElements(screen);
    DestroyElement<SkipTutorialView>(screen);
    DestroyElement<TutorialBottomText>(screen);
    DestroyElement<TutorialMessagesView>(screen);
    // The same screen can go on to the second lesson through StartLevel, so what Build hid has to
    // be shown again.
    ShowOwnElements(screen, true);
    GameScreenBuilderBase::Clear(context);
}

void Tutorial4X4GameScreenBuilder::ShowOwnElements(IGameScreen& screen, bool isShown) {
    screen.UnderGrid().SetActive(isShown, 0);
    screen.ControlButtons().SetActive(isShown, 0);
    auto* navigation = screen.GetElement<GameScreenNavigationView>();
    // The navigation view is optional; without it only the other two parts change.
    if (!navigation) return;
    if (isShown) {
        navigation->Show(0);
    } else {
        navigation->Hide(0);
    }
}

}  // namespace game
