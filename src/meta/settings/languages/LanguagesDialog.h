#pragma once

#include "ui/activities/SelfControlledActivity.h"

namespace meta {

class LanguagesConfig;

// Lets the player choose the language of the game.
class LanguagesDialog final : public ui::SelfControlledDialog {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_panel", &LanguagesDialog::_panel);
        f.Inject(&LanguagesDialog::_languagesConfig);
    }

    // Makes room for all languages.
    void OnCreated() override;

private:
    engine::Ref<engine::Node> _panel;
    const LanguagesConfig* _languagesConfig = nullptr;
};

}  // namespace meta
