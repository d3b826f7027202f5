/*
 * Declares three help dialogs and the function that registers them. Two need no data from their
 * opener, while the competition dialog takes a settings object with the competition type. Each
 * Fields lists what is filled in from outside, after the fields of the base.
 */
#pragma once

#include <map>

#include "features/events/CompetitionType.h"
#include "ui/activities/WithData.h"

namespace analytics {
class AnalyticEvents;
}
namespace daily {
class DailyStorage;
}
namespace data {
class IDatabase;
}
namespace engine {
class Image;
}
namespace events {
class CupsConfig;
}

// Short explanations of what can be played. Their texts and pictures are in the views.
namespace game {

class HowToPlaySudokuDialog final : public ui::SelfControlledDialog {};

class HowToPlayDailyDialog final : public ui::SelfControlledDialog {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        // Construct receives the database in place of a plain field, because the dialog needs only
        // one storage out of it.
        f.Inject(&HowToPlayDailyDialog::Construct);
    }
    void Construct(data::IDatabase& database);

    // Once the player has seen this dialog, it does not open by itself again.
    void OnWillShow() override;

private:
    // Null until Construct has run; OnWillShow uses it without a check.
    daily::DailyStorage* _storage = nullptr;
};

struct HowToPlayCompetitionDialogSettings final : ui::DialogData {
    // Explicit, so a bare competition type is not silently turned into dialog data.
    explicit HowToPlayCompetitionDialogSettings(events::CompetitionType type) : CompetitionType(type) {}
    events::CompetitionType CompetitionType;
};

class HowToPlayCompetitionDialog final : public ui::DialogWith<HowToPlayCompetitionDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("competeIcons", &HowToPlayCompetitionDialog::_competeIcons);
        f("cupsConfig", &HowToPlayCompetitionDialog::_cupsConfig);
        f("goldCupIcon", &HowToPlayCompetitionDialog::_goldCupIcon);
        f.Inject(&HowToPlayCompetitionDialog::_analytics);
    }

    void OnData() override;
    void OnWillShow() override;
    void OnWillHide() override;

private:
    // Keyed by competition type, so that OnData can choose the icon from the dialog's data.
    std::map<events::CompetitionType, engine::Ref<engine::Image>> _competeIcons;
    engine::Ref<events::CupsConfig> _cupsConfig;
    engine::Ref<engine::Image> _goldCupIcon;
    analytics::AnalyticEvents* _analytics = nullptr;
};

void EnterHowToPlayDialogs();

}  // namespace game
