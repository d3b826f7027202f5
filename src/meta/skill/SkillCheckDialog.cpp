/*
 * Connects each answer button to the callback in the dialog's data, passing the level of that
 * button.
 */
#include "meta/skill/SkillCheckDialog.h"

#include "ui/kit/buttons/BaseButton.h"

namespace meta {

void SkillCheckDialog::OnWillShow() {
    for (const SkillButton& button : _skillButtons) {
        button.Button->OnClickEvent.Subscribe(Showing(), [this, level = button.Level] {
            // Calling an empty std::function would throw, hence the check.
            if (Data().Selected) Data().Selected(level);
        });
    }
}

}  // namespace meta
