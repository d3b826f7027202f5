/*
 * Fills the drop-down on its own node, which must be there already, with seven fixed options of
 * differing length.
 */
#include "tools/gallery/GalleryChoice.h"

#include "engine/scene/Node.h"
#include "engine/ui/controls/DropDown.h"

namespace ui {

using namespace engine;

void GalleryChoice::WhenCreated() {
    auto* choice = GetNode().Find<DropDown>();
    for (const char* option :
         {"Easy", "Medium", "Hard", "Expert", "Master", "Sixteen by sixteen", "Samurai"}) {
        choice->AddOption(option);
    }
}

}  // namespace ui
