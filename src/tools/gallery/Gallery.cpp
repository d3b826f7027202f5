/*
 * Fills a list with one entry for each theme and each page. Opening a page hides the index and
 * creates the page's view; closing destroys that view and shows the index again.
 */
#include "tools/gallery/Gallery.h"

#include "engine/app/Input.h"
#include "engine/scene/Node.h"
#include "engine/ui/Label.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/themes/IThemesManager.h"

namespace ui {

using namespace engine;

void Gallery::WhenCreated() {
    for (const std::string& theme : _themes->Config().GetThemes()) {
        AddEntry("Theme: " + theme, [this, theme] { _themes->ChangeTheme(theme); });
    }
    // The handler keeps a reference into _pages, so that vector must not change afterwards. The
    // theme name above is copied instead.
    for (const Page& page : _pages) AddEntry(page._title, [this, &page] { Open(page); });
}

void Gallery::AddEntry(const std::string& title, std::function<void()> open) {
    Node& entry = _entry.Create(*_container, _list.Get());
    entry.FindDown<Label>()->SetText(title);
    entry.Find<BaseButton>()->OnClickEvent.Subscribe(this, std::move(open));
}

void Gallery::Open(const Page& page) {
    _index->SetActive(false);
    _shown = &page._view.Create(*_container, &GetNode());
    const Node* back = _shown->FindNode("back");
    // A page without a "back" node or button can still be left with the key.
    auto* button = back ? back->Find<BaseButton>() : nullptr;
    if (button) button->OnClickEvent.Subscribe(this, &Gallery::Close);
}

void Gallery::Close() {
    _shown->Destroy();
    _index->SetActive(true);
}

void Gallery::Update() {
    // Without the test of _shown, the key would call Close before any page was opened.
    if (_shown && _input->EscapeWentDown()) Close();
}

}  // namespace ui
