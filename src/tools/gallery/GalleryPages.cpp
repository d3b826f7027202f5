/*
 * Lets two buttons turn one page back or on, and renews the number and the buttons at each move.
 */
#include "tools/gallery/GalleryPages.h"

namespace ui {

void GalleryPages::WhenStarted() {
    _back->OnClickEvent.Subscribe(this, [this] { MoveToItem(CurrentIndex - 1, false); });
    _on->OnClickEvent.Subscribe(this, [this] { MoveToItem(CurrentIndex + 1, false); });
    MoveToItem(0, true);
}

// The index counts from 0: with three pages, index 0 reads "1 / 3" and hides only the button back.
void GalleryPages::OnMoveToItem(int index, bool) {
    _number->SetText(std::to_string(index + 1) + " / " + std::to_string(MaxElement()));
    _back->GetNode().SetActive(index > 0);
    _on->GetNode().SetActive(index < MaxElement() - 1);
}

}  // namespace ui
