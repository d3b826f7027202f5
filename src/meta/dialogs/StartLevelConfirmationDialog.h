#pragma once

#include "meta/dialogs/ConfirmationDialog.h"
#include "meta/dialogs/StartLevelConfirmationSettings.h"
#include "ui/activities/WithData.h"

namespace meta {

class LevelDataView;

// Asks before a new level takes the place of the one in progress, which it shows.
class StartLevelConfirmationDialog final
    : public ui::DialogWith<StartLevelConfirmationSettings, ConfirmationDialog> {
public:
    StartLevelConfirmationDialog() : WithData(ui::ActivityType::Of<StartLevelConfirmationDialog>()) {}

    static void Fields(auto& f) {
        ConfirmationDialog::Fields(f);
        f("views", &StartLevelConfirmationDialog::_views);
    }

    void OnData() override;

private:
    void ReportConfirmed(analytics::AnalyticEvents& analytics) const override;

    std::vector<engine::Ref<LevelDataView>> _views;
};

}  // namespace meta
