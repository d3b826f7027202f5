#pragma once

#include "ui/kit/pages/PageButton.h"

namespace engine {
class Label;
}

namespace game {

// Leads to a page of keys and says which: "A – G". Styles: 0 the page is shown, 1 it is not, 2 and 3 the same
// in notes mode.
class InputPageButton final : public ui::PageButton {
public:
    static void Fields(auto& f) {
        PageButton::Fields(f);
        f("_text", &InputPageButton::_text);
    }

    bool Notes() const { return _notes; }
    void SetNotes(bool notes);
    // Sets the first and the last value of the page.
    void SetValues(int first, int last);
    // A page whose digits are all complete cannot be reached any more.
    void SetShown(bool isShown);

    void UpdateView() override;

private:
    engine::Ref<engine::Label> _text;
    bool _notes = false;
};

}  // namespace game
