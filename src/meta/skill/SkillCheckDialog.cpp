#include "meta/skill/SkillCheckDialog.h"

#include "ui/kit/buttons/BaseButton.h"

namespace meta {

void SkillCheckDialog::OnNewData(const ui::ActivityDataPtr& data) {
    _settings = std::dynamic_pointer_cast<Settings>(data);
}

void SkillCheckDialog::OnWillShow() {
    if (!_settings) return;
    for (const SkillButton& button : _skillButtons) {
        button.Button->OnClickEvent.Subscribe(this, [this, level = button.Level] {
            if (_settings->Selected) _settings->Selected(level);
        });
    }
}

void SkillCheckDialog::OnWillHide() {
    for (const SkillButton& button : _skillButtons) button.Button->Clear();
}

}  // namespace meta
