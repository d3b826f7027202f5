/*
 * Declares the help dialog and its settings, which choose by competition type what the dialog
 * shows and what it reports.
 */
#pragma once

#include <map>

#include "features/events/CompetitionType.h"
#include "ui/activities/WithData.h"

namespace analytics {
class AnalyticEvents;
}
namespace engine {
class Image;
}

namespace events {

class CupsConfig;

struct HowToPlayCompetitionDialogSettings final : ui::DialogData {
    // The click handler creates this from a type alone, through the dialog's Settings, so further
    // arguments would need defaults.
    explicit HowToPlayCompetitionDialogSettings(CompetitionType type) : CompetitionType(type) {}
    CompetitionType CompetitionType;
};

// Explains a competition and shows the cup that it brings.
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
    // One picture for each type; OnData leaves active the one that matches and turns off the
    // others.
    std::map<CompetitionType, engine::Ref<engine::Image>> _competeIcons;
    // Bound as a field like the icons, while the analytics are injected.
    engine::Ref<CupsConfig> _cupsConfig;
    engine::Ref<engine::Image> _goldCupIcon;
    analytics::AnalyticEvents* _analytics = nullptr;
};

}  // namespace events
