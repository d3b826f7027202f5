/*
 * Checks which vibration belongs to a feature's key, as told by the last line in the captured log.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/vibration/IVibrationService.h"
#include "data/storage/SettingsStorage.h"
#include "engine/base/Log.h"
#include "game/level/GameVibrations.h"
#include "game/result/FinalScreenVibrations.h"

namespace core {
namespace {

using namespace engine;

// A type of key that belongs to no feature; vibrating with it must do nothing.
enum class UnknownPlayer { Key };

TEST(Vibration, FeelsAsItsFeatureSaysWhileThePlayerWantsIt) {
    ProjectStage stage;
    stage.services.Start();
    auto& vibration = stage.Get<IVibrationService>();
    const auto feel = [&](auto key) {
        // A new capture for each call, so a line from the call before cannot pass for this one's.
        const LogCapture log;
        vibration.Vibrate(key);
        return log.Lines().empty() ? "" : log.Lines().back().text;
    };
    EXPECT_EQ(feel(game::GameVibrations::WrongInput), "[Taptic] failure");
    EXPECT_EQ(feel(game::GameVibrations::Note), "[Taptic] light");
    EXPECT_EQ(feel(game::FinalScreenVibrations::RankUp), "[Taptic] medium");
    EXPECT_EQ(feel(UnknownPlayer::Key), "");
    // The service was fetched before this change and must still obey it.
    stage.Get<data::IDatabase>().Get<data::SettingsStorage>().Vibration.SetValue(false);
    EXPECT_EQ(feel(game::GameVibrations::WrongInput), "");
}

}  // namespace
}  // namespace core
