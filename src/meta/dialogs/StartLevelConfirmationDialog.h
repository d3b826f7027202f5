#pragma once

#include "meta/dialogs/ConfirmationDialog.h"
#include "meta/dialogs/StartLevelConfirmationSettings.h"

namespace meta {

class LevelDataView;

// Asks before a new level takes the place of the one in progress, which it shows.
class StartLevelConfirmationDialog final : public ConfirmationDialog {
public:
    StartLevelConfirmationDialog()
        : ConfirmationDialog(ui::ActivityType::Of<StartLevelConfirmationDialog>()) {}

    static void Fields(auto& f) {
        ConfirmationDialog::Fields(f);
        f("views", &StartLevelConfirmationDialog::_views);
    }

    void OnNewData(const ui::ActivityDataPtr& data) override;

private:
    void ReportConfirmed(analytics::AnalyticEvents& analytics) const override;

    std::vector<engine::Ref<LevelDataView>> _views;
};

}  // namespace meta
