/*
 * Registers what the tools need before a level can use them. The two functions are independent:
 * `EnterToolClasses` enters the classes of the buttons and views, while `InstallBindings` fills
 * the container with settings and the activator of the all-notes aid.
 */
#include "game/tools/ToolsInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "game/tools/EraseButton.h"
#include "game/tools/NoteButton.h"
#include "game/tools/UndoButton.h"
#include "game/tools/allnotes/AllNotesButton.h"
#include "game/tools/allnotes/AllNotesFeatureActivator.h"
#include "game/tools/allnotes/AllNotesSettings.h"
#include "game/tools/allnotes/AllNotesTutorialDialog.h"
#include "game/tools/autofinish/AnchorProxy.h"
#include "game/tools/autofinish/AutoFinishButton.h"
#include "game/tools/autofinish/AutoFinishSettings.h"
#include "game/tools/hints/HintReminderView.h"
#include "game/tools/hints/SuggestHintMessageSettings.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/bubbles/TextBubble.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/themes/UIGradient.h"
#include "ui/tutorial/HandView.h"

namespace game {

using namespace engine;

void EnterToolClasses() {
    EnterClass<AllNotesButton>();
    EnterClass<AnchorProxy>();
    EnterClass<AutoFinishButton>();
    EnterClass<AutoFinishButtonAnimator>();
    EnterClass<EraseButton>();
    EnterClass<HintToastView>();
    EnterClass<NoteButton>();
    EnterClass<ResourceButton>();
    EnterClass<UndoButton>();
    // The dialog is an activity, so it is entered through `ui::EnterActivity` and not
    // `EnterClass`.
    ui::EnterActivity<AllNotesTutorialDialog>();
}

void ToolsInstaller::InstallBindings(Container& container) {
    // Each string is the key of the remote settings, so it has to match the name used there.
    data::BindRemoteConfig<AllNotesSettings>(container, "all_notes_settings");
    data::BindRemoteConfig<AutoFinishSettings>(container, "auto_finish_settings");
    data::BindRemoteConfig<SuggestHintMessageSettings>(container, "suggest_hint_message_settings");
    // Bound under the common interface. Its constructor asks for the `AllNotesSettings` provider
    // bound above.
    container.Bind<AllNotesFeatureActivator>().As<core::IFeatureActivator>();
}

}  // namespace game
