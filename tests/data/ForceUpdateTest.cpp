/*
 * Checks the forced update from the text of its settings to the two places that offer it: a
 * handler that runs during loading and a widget on the main screen. The fixture builds settings,
 * storage and dialogs as plain members. A test calls Want to switch the update on and then runs
 * the part it checks.
 */
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "data/FixedConfig.h"
#include "data/FixedRemoteConfigs.h"
#include "data/storage/DatabaseManager.h"
#include "data/storage/GenericStorage.h"
#include "data/storage/PreferencesStorage.h"
#include "data/update/ForceUpdateDialog.h"
#include "data/update/ForceUpdateHandler.h"
#include "data/update/ForceUpdateWidgetController.h"
#include "engine/data/preferences/Preferences.h"
#include "engine/scene/EnterClass.h"
#include "sdk/device/DeviceFacts.h"
#include "services/analytics/AnalyticEvent.h"
#include "ui/activities/ListedDialogs.h"
#include "ui/kit/KitStage.h"

namespace data {
namespace {

using namespace engine;

TEST(ForceUpdateSettings, RefuseAnUnknownKindAndABadVersion) {
    ForceUpdateSettings settings;
    settings.Parse(R"({"enabled":true,"type":"hard","version":"1.40"})");
    // Version parts are compared as numbers: 1.9.9 is below 1.40 because 9 is less than 40,
    // although as text it would sort after it. The named version itself still wants the update.
    EXPECT_TRUE(settings.IsWanted("1.9.9"));
    EXPECT_TRUE(settings.IsWanted("1.40"));
    EXPECT_FALSE(settings.IsWanted("1.41"));
    settings.Parse(R"({"enabled":false,"type":"soft","version":"1.40"})");
    EXPECT_FALSE(settings.IsWanted("1.0"));
    // In turn: no type, an unknown type, no version, a version that ends in a dot and one with a
    // letter as a part.
    for (const char* text :
         {R"({"version":"1.0"})", R"({"type":"firm","version":"1.0"})", R"({"type":"soft"})",
          R"({"type":"soft","version":"1.0."})", R"({"type":"soft","version":"1.b"})"}) {
        EXPECT_THROW(settings.Parse(text), std::invalid_argument) << text;
    }
}

class ForceUpdateTest : public testing::Test {
protected:
    ForceUpdateTest() { database.AddSource(generic); }
    void Want(const std::string& type) {
        config.settings.Parse(R"({"enabled":true,"version":"99","type":")" + type + "\"}");
    }
    bool IsAsked() const { return dialogs.IsOpened<ForceUpdateDialog>(); }

    FixedConfig<ForceUpdateSettings> config;
    ui::KitStage stage;
    // Members are destroyed from the bottom up, so preferences goes before the folder that holds
    // its file.
    TempFolder folder;
    Preferences preferences{folder / "prefs.db"};
    PreferencesStorage storage{preferences};
    analytics::AnalyticEvents events{stage.container};
    sdk::DeviceFacts device;
    GenericStorage generic{storage, events, device};
    DatabaseManager database{{}};
    FixedRemoteConfigs configs;
    ui::ListedDialogs dialogs;
};

TEST_F(ForceUpdateTest, OnlyAHardOneHoldsUpTheStart) {
    constexpr auto load = [](ForceUpdateHandler& handler, bool& isDone) -> Task<> {
        co_await handler.Load();
        isDone = true;
    };
    // Soft comes first because both rounds share dialogs: a dialog left open by the hard round
    // would make IsAsked true for the soft one.
    for (const auto& [type, isHeldUp] : {std::pair("soft", false), std::pair("hard", true)}) {
        Want(type);
        const auto handler = MakeOwned<ForceUpdateHandler>(dialogs, config, database, configs);
        bool isDone = false;
        // Declared after handler and isDone and so destroyed before them, because the hard load is
        // still waiting then and its task refers to both.
        const auto waiter = MakeOwned<Owner>();
        waiter->Start(load(*handler, isDone));
        stage.Wait(1);
        EXPECT_EQ(isDone, !isHeldUp) << type;
        EXPECT_EQ(IsAsked(), isHeldUp) << type;
    }
}

TEST_F(ForceUpdateTest, TheMainScreenOffersIt) {
    EnterClass<ForceUpdateWidget>();
    auto& widget = *stage
                        .Make(R"(
        <node id="widget" size="300 100">
          <ForceUpdateWidget _animator="#widget" _button="#widget"/> <BaseButton/> <WidgetAnimator/>
        </node>)")
                        .Find<ForceUpdateWidget>();
    const auto controller = MakeOwned<ForceUpdateWidgetController>(config, dialogs, database);
    controller->Enable(widget);
    EXPECT_FALSE(widget.GetNode().IsActiveInItself());
    Want("soft");
    controller->Enable(widget);
    EXPECT_TRUE(widget.GetNode().IsActiveInItself());
    widget.Clicked().Raise();
    widget.Clicked().Raise();
    EXPECT_EQ(dialogs.OpenedCount(), 1);
    // Without this the dialog opened above would still count, and the check after Disable would
    // prove nothing.
    dialogs.Clear();
    controller->Disable();
    widget.Clicked().Raise();
    EXPECT_FALSE(IsAsked());
}

}  // namespace
}  // namespace data
