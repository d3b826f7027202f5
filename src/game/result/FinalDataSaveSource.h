#pragma once

#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "engine/async/Task.h"
#include "game/result/FinalScreenDataJsonConverter.h"
#include "ui/activities/ActivityData.h"
#include "ui/activities/ActivityType.h"

namespace data {
class IDatabase;
}

namespace ui {
class IScreensManager;
}

namespace game {

class FinalScreenStorage;

// Keeps a result from the moment of the win until its screen is open. If the game ends in between, the next
// start shows it, unless the cloud has replaced the progress to which it belongs.
class FinalDataSaveSource final : public engine::Owner, public data::IRemoteStorageSyncListener {
public:
    static constexpr const char* DefaultFinalScreen = "final";
    static constexpr const char* FinalDailyScreen = "daily";
    static constexpr const char* FinalBattleScreen = "battle";

    struct CachedScreen {
        ui::ActivityType ScreenType;  // empty without a result
        std::shared_ptr<FinalScreenData> Data;
    };

    FinalDataSaveSource(model::ILevelSerializer& levelSerializer, data::IDatabase& database);

    // Only a `FinalScreenData` is kept.
    void Save(const ui::ActivityDataPtr& data);
    void Save(const FinalScreenData& data, const std::string& screenType);
    // Opens the result's screen, after which nothing needs to be kept. The level's own scope has ended by
    // then.
    void Show(ui::ActivityType screenType, std::shared_ptr<ui::ScreenData> data,
              ui::IScreensManager& screensManager);
    CachedScreen GetCachedScreen();
    void ClearData();

    void OnWillSync() override { ClearData(); }
    void OnRemoteStorageSynced() override {}

private:
    engine::Task<> OpenAndClear(ui::ActivityType screenType, std::shared_ptr<ui::ScreenData> data,
                                ui::IScreensManager& screensManager);

    FinalScreenDataJsonConverter _converter;
    FinalScreenStorage& _storage;
};

}  // namespace game
