/*
 * Checks that the dialog blocks the game only while a network is required, missing, and the
 * handler is enabled. The fixture starts offline with nothing required. A change of the setting
 * has to be announced through configs.changed, while internet.Set announces itself.
 */
#include <gtest/gtest.h>

#include "data/FakeInternet.h"
#include "data/FixedRemoteConfigs.h"
#include "data/internet/NoNetworkDialog.h"
#include "data/internet/OnlineRequirementHandler.h"
#include "engine/async/FrameLoop.h"
#include "ui/activities/ListedDialogs.h"

namespace data {
namespace {

using namespace engine;

class OnlineRequirementTest : public testing::Test {
protected:
    OnlineRequirementTest() { internet.isActive = false; }
    bool IsBlocked() const { return dialogs.IsOpened<NoNetworkDialog>(); }

    FrameLoop loop;
    ui::ListedDialogs dialogs;
    FakeInternet internet;
    FixedRemoteConfigs configs;
    Owned<OnlineRequirementHandler> handler = MakeOwned<OnlineRequirementHandler>(dialogs, internet, configs);
};

TEST_F(OnlineRequirementTest, TheDialogFollowsTheNetworkAndTheSetting) {
    handler->Initialize();
    EXPECT_FALSE(IsBlocked());
    configs.isInternetRequired = true;
    configs.changed.Raise();
    // The repeated event must not open a second dialog.
    configs.changed.Raise();
    EXPECT_EQ(dialogs.OpenedCount(), 1);
    internet.Set(true);
    EXPECT_FALSE(IsBlocked());
    internet.Set(false);
    EXPECT_TRUE(IsBlocked());
    configs.isInternetRequired = false;
    configs.changed.Raise();
    EXPECT_FALSE(IsBlocked());
}

TEST_F(OnlineRequirementTest, WhoNeedsNoNetworkTurnsItOffAndIsGivenASecondAfterwards) {
    configs.isInternetRequired = true;
    handler->Initialize();
    EXPECT_TRUE(IsBlocked());
    handler->Disable();
    EXPECT_FALSE(IsBlocked());
    internet.Set(false);
    EXPECT_FALSE(IsBlocked());
    EXPECT_FALSE(handler->IsRequired());

    handler->Enable();
    // Disabling cancels the second that Enable has just started, so nothing opens in the 1.2
    // seconds that follow.
    handler->Disable();
    for (int i = 0; i < 12; ++i) loop.RunFrame(0.1);
    EXPECT_FALSE(IsBlocked());
    handler->Enable();
    for (int i = 0; i < 5; ++i) loop.RunFrame(0.1);
    // After nine more frames 1.4 seconds have passed since the first call but only 0.9 since this
    // one. Three more frames make it 1.2, and the dialog opens.
    handler->Enable();
    for (int i = 0; i < 9; ++i) loop.RunFrame(0.1);
    EXPECT_FALSE(IsBlocked()) << "the second counts from the last call";
    for (int i = 0; i < 3; ++i) loop.RunFrame(0.1);
    EXPECT_TRUE(IsBlocked());
}

}  // namespace
}  // namespace data
