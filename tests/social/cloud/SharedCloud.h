#pragma once

#include "TempFolder.h"
#include "data/snapshot/CloudSnapshots.h"
#include "data/snapshot/Snapshot.h"
#include "robot/Questions.h"
#include "robot/Robot.h"
#include "sdk/cloud/CloudFile.h"
#include "social/account/IAuthenticationManager.h"
#include "social/cloud/IRemoteStorage.h"

namespace social {

// One cloud for several robots, into which the test can look: `robot::Robot robot(cloud.Device());`.
class SharedCloud {
public:
    robot::SessionOptions Device(robot::SessionOptions options = {}) const {
        options.gameOptions.insert(options.gameOptions.end(), {"--cloud", _file});
        return options;
    }

    std::optional<sdk::CloudDocument> Document(const std::string& path) const {
        return sdk::CloudFile(_file, sdk::CloudFile::Access::Read).Read(path).document;
    }
    void Store(const sdk::CloudDocument& document) const {
        sdk::CloudFile file(_file, sdk::CloudFile::Access::Write);
        file.Write(document);
        file.Commit();
    }
    // Throws when the user has none.
    data::Snapshot SaveOf(const std::string& userId) const {
        const auto document = Document("users/" + userId).value();
        return data::Snapshot(data::FromCloud(*document.fields.at("Data").As<sdk::CloudValue::Map>()));
    }
    void StoreSave(const std::string& userId, const data::Snapshot& save) const {
        Store({"users/" + userId, {{"Data", data::ToCloud(*save.Data)}}});
    }

private:
    TempFolder _folder;
    std::string _file = _folder / "cloud.db";
};

inline std::string UserIdOf(app::Game& game) {
    return game.Services().Resolve<IAuthenticationManager>().UserID();
}

// Waits until the game has loaded and shows a screen, whichever that is.
inline void AwaitFirstScreen(robot::Robot& robot) {
    for (int second = 0; robot.Ask(robot::CurrentScreen).empty(); ++second) {
        if (second > 30) throw std::runtime_error("the game opens no screen");
        robot.Do("step 10 0.1");
    }
}

// Signs the first, second or third account in and syncs, as the dialog does. Returns the user's id.
inline std::string SignInAndSync(robot::Robot& robot, int account = 1) {
    AwaitFirstScreen(robot);
    robot.Do("answer google.signIn '{\"account\": " + std::to_string(account) + "}'");
    robot.Ask([](app::Game& game) {
        constexpr auto run = [](engine::Container& services) -> engine::Task<> {
            co_await services.Resolve<IAuthenticationManager>().SignIn(
                signin::ProviderClass::GoogleLoginProvider);
            co_await services.Resolve<IRemoteStorage>().Sync(IRemoteStorage::PlayersPatience);
        };
        game.Start(run(game.Services()));
    });
    robot.Wait(0.5);
    return robot.Ask(UserIdOf);
}

}  // namespace social
