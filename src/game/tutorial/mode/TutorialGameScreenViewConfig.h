#pragma once

#include "engine/base/Owner.h"
#include "engine/scene/Template.h"

namespace game {

class CellBlockView;
class SkipTutorialView;
class TutorialBottomText;
class TutorialMessagesView;

// What the first lesson adds to the game screen.
class TutorialGameScreenViewConfig final : public engine::Owner {
public:
    engine::TemplateOf<TutorialBottomText> TutorialText;
    engine::TemplateOf<class SkipTutorialView> SkipTutorialView;
    engine::TemplateOf<TutorialMessagesView> MessagesView;
    // Makes the cover of a hidden cell.
    engine::TemplateOf<CellBlockView> BlockCellFadeFactory;

    static void Fields(auto& f) {
        f("TutorialText", &TutorialGameScreenViewConfig::TutorialText);
        f("SkipTutorialView", &TutorialGameScreenViewConfig::SkipTutorialView);
        f("MessagesView", &TutorialGameScreenViewConfig::MessagesView);
        f("BlockCellFadeFactory", &TutorialGameScreenViewConfig::BlockCellFadeFactory);
    }
};

}  // namespace game
