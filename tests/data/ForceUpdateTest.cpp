#include <gtest/gtest.h>

#include "TempFolder.h"
#include "data/FixedRemoteConfigs.h"
#include "data/storage/DatabaseManager.h"
#include "data/storage/GenericStorage.h"
#include "data/storage/PreferencesStorage.h"
#include "data/update/ForceUpdateDialog.h"
#include "data/update/ForceUpdateHandler.h"
#include "engine/async/FrameLoop.h"
#include "engine/data/Preferences.h"
#include "sdk/device/DeviceFacts.h"
#include "services/analytics/AnalyticEvent.h"
#include "ui/ListedDialogs.h"

using namespace engine;

namespace data {
namespace {

TEST(ForceUpdateSettings, RefuseAnUnknownKindAndABadVersion) {
    ForceUpdateSettings settings;
    settings.Parse(R"({"enabled":true,"type":"hard","version":"1.40"})");
    EXPECT_TRUE(settings.IsWanted("1.9.9"));
    EXPECT_TRUE(settings.IsWanted("1.40"));
    EXPECT_FALSE(settings.IsWanted("1.41"));
    settings.Parse(R"({"enabled":false,"type":"soft","version":"1.40"})");
    EXPECT_FALSE(settings.IsWanted("1.0"));
    for (const char* text :
         {R"({"version":"1.0"})", R"({"type":"firm","version":"1.0"})", R"({"type":"soft"})",
          R"({"type":"soft","version":"1.0."})", R"({"type":"soft","version":"1.b"})"}) {
        EXPECT_THROW(settings.Parse(text), std::invalid_argument) << text;
    }
}

TEST(ForceUpdateHandler, OnlyAHardUpdateHoldsUpTheStart) {
    struct Settings final : IConfigProvider<ForceUpdateSettings> {
        const ForceUpdateSettings& Get() override { return value; }
        ForceUpdateSettings value;
    } settings;
    const TempFolder folder;
    FrameLoop loop;
    Preferences preferences(folder / "prefs.db");
    PreferencesStorage storage(preferences);
    Container container;
    analytics::AnalyticEvents events(container);
    sdk::DeviceFacts device;
    GenericStorage generic(storage, events, device);
    DatabaseManager database({});
    database.AddSource(generic);
    FixedRemoteConfigs configs;
    ui::ListedDialogs dialogs;

    const auto owner = MakeOwned<Owner>();
    constexpr auto load = [](ForceUpdateHandler& handler, bool& isDone) -> Task<> {
        co_await handler.Load();
        isDone = true;
    };
    for (const auto& [type, isHeldUp] : {std::pair("soft", false), std::pair("hard", true)}) {
        settings.value.Parse(R"({"enabled":true,"version":"99","type":")" + std::string(type) + "\"}");
        const auto handler = MakeOwned<ForceUpdateHandler>(dialogs, settings, database, configs);
        bool isDone = false;
        const auto waiter = MakeOwned<Owner>();
        waiter->Start(load(*handler, isDone));
        for (int i = 0; i < 9; ++i) loop.RunFrame(1);
        EXPECT_EQ(isDone, !isHeldUp) << type;
        EXPECT_EQ(dialogs.IsOpened<ForceUpdateDialog>(), isHeldUp) << type;
    }
}

}  // namespace
}  // namespace data
