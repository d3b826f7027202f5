#pragma once

#include "ui/activities/SelfControlledActivity.h"

namespace daily {
class DailyStorage;
}
namespace data {
class IDatabase;
}

// Short explanations of what can be played. Their texts and pictures are in the views.
namespace meta {

class HowToPlaySudokuDialog final : public ui::SelfControlledDialog {};

class HowToPlayDailyDialog final : public ui::SelfControlledDialog {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f.Inject(&HowToPlayDailyDialog::Construct);
    }
    void Construct(data::IDatabase& database);

    // Once the player has seen this dialog, it does not open by itself again.
    void OnWillShow() override;

private:
    daily::DailyStorage* _storage = nullptr;
};

void EnterHowToPlayDialogs();

}  // namespace meta
