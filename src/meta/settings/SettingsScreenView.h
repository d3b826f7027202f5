/*
 * Declares the screen with four parts of its scene and the services it works with. Fields passes
 * the scene parts to the engine and names Construct as the method that receives the services. The
 * service pointers are null until then, and the screen does not own what they point to.
 */
#pragma once

#include "ui/activities/SelfControlledActivity.h"

namespace analytics {
class AnalyticEvents;
}
namespace consent {
class ConsentFlowPrivacy;
}
namespace data {
class IDatabase;
template <class T>
class IConfigProvider;
}  // namespace data
namespace game {
class FastInputSettings;
class FastInputStorage;
}  // namespace game
namespace ui {
class BaseButton;
class IInputBlock;
class Toggle;
}  // namespace ui

namespace meta {

class LevelsStatisticsToggle;

// The settings screen. Most of its rows are components that handle their own setting.
class SettingsScreenView final : public ui::SelfControlledScreen {
public:
    static void Fields(auto& f) {
        // The base goes first, or the fields it declares would be left out.
        SelfControlledScreen::Fields(f);
        f("_gdprView", &SettingsScreenView::_gdprView);
        f("_fastInputToggle", &SettingsScreenView::_fastInputToggle);
        f("_enableWithNotesToggle", &SettingsScreenView::_enableWithNotesToggle);
        f("_levelStatisticsToggle", &SettingsScreenView::_levelStatisticsToggle);
        f.Inject(&SettingsScreenView::Construct);
    }
    void Construct(consent::ConsentFlowPrivacy& consentFlow, analytics::AnalyticEvents& events,
                   data::IDatabase& database,
                   data::IConfigProvider<game::FastInputSettings>& fastInputSettings,
                   ui::IInputBlock& inputBlock);

    void OnWillShow() override;

private:
    // The storage is kept by reference in a toggle handler, so a temporary must not be passed.
    void SetupFastInput(game::FastInputStorage& storage);
    void AllowWithNotes(bool isAllowed);
    engine::Task<> OnGdprClicked();

    engine::Ref<ui::BaseButton> _gdprView;
    engine::Ref<ui::Toggle> _fastInputToggle;  // right below the group of all that belongs to fast input
    engine::Ref<ui::Toggle> _enableWithNotesToggle;
    // Initialised again at each show, while the two toggles above get their data once, in
    // Construct.
    engine::Ref<LevelsStatisticsToggle> _levelStatisticsToggle;

    consent::ConsentFlowPrivacy* _consentFlow = nullptr;
    analytics::AnalyticEvents* _events = nullptr;
    ui::IInputBlock* _inputBlock = nullptr;
    // Asked at each show, so whether fast input is enabled is not fixed when the screen is
    // constructed.
    data::IConfigProvider<game::FastInputSettings>* _fastInputSettings = nullptr;
    // True from a tap on the privacy row until its flow ends, well or badly. Each show sets it
    // back to false.
    bool _isChangingPrivacy = false;
};

}  // namespace meta
