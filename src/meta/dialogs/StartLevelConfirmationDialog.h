#pragma once

#include "meta/dialogs/ConfirmationDialog.h"
#include "meta/dialogs/StartLevelConfirmationSettings.h"
#include "ui/activities/WithData.h"

namespace data {
class ILevelsHistoryService;
}
namespace ui {
class LocalizedLabel;
}

namespace meta {

class LevelDataView;

// Asks before a new level takes the place of the one in progress. It shows that level and says where it goes.
class StartLevelConfirmationDialog final
    : public ui::DialogWith<StartLevelConfirmationSettings, ConfirmationDialog> {
public:
    StartLevelConfirmationDialog() : WithData(ui::ActivityType::Of<StartLevelConfirmationDialog>()) {}

    static void Fields(auto& f) {
        ConfirmationDialog::Fields(f);
        f("views", &StartLevelConfirmationDialog::_views);
        f("message", &StartLevelConfirmationDialog::_message);
        f.Inject(&StartLevelConfirmationDialog::_history);
    }

    void OnData() override;

private:
    void ReportConfirmed(analytics::AnalyticEvents& analytics) const override;

    std::vector<engine::Ref<LevelDataView>> _views;
    engine::Ref<ui::LocalizedLabel> _message;
    data::ILevelsHistoryService* _history = nullptr;
};

}  // namespace meta
