/*
 * Keeps a level's result in storage as JSON until its screen has opened. Save also stores a screen
 * type chosen from the level, GetCachedScreen turns the JSON back into screen data, and ClearData
 * removes both values. Exceptions while writing or reading are logged and go no further.
 */
#include "game/result/FinalDataSaveSource.h"

#include "engine/base/Log.h"
#include "game/level/BattleLevelComponent.h"
#include "game/level/DailyLevelComponent.h"
#include "game/result/FinalScreenData.h"
#include "game/result/FinalScreenStorage.h"
#include "ui/activities/IScreensManager.h"

namespace result {
class FinalScreen;
}

namespace game {

namespace {

const char* ScreenTypeOf(const FinalScreenData& data) {
    if (!data.Level) return FinalDataSaveSource::DefaultFinalScreen;
    // The order decides: a daily level that also has a battle result gets the daily type.
    if (IsDaily(*data.Level)) return FinalDataSaveSource::FinalDailyScreen;
    if (HasBattleResult(*data.Level)) return FinalDataSaveSource::FinalBattleScreen;
    return FinalDataSaveSource::DefaultFinalScreen;
}

}  // namespace

FinalDataSaveSource::FinalDataSaveSource(model::ILevelSerializer& levelSerializer, data::IDatabase& database)
    : _converter(levelSerializer), _storage(database.Get<FinalScreenStorage>()) {}

void FinalDataSaveSource::Save(const ui::ActivityDataPtr& data) {
    const auto* result = dynamic_cast<const FinalScreenData*>(data.get());
    // The cast also gives null for null data, so in both cases the stored result stays untouched.
    if (result) Save(*result, ScreenTypeOf(*result));
}

void FinalDataSaveSource::Save(const FinalScreenData& data, const std::string& screenType) {
    try {
        // Conversion comes before the first write, so if it throws, neither value has changed.
        _storage.Json.SetValue(_converter.WriteJson(data));
        _storage.ScreenType.SetValue(screenType);
    } catch (...) {
        engine::LogException(std::current_exception(), "the result was not saved");
    }
}

void FinalDataSaveSource::Show(ui::ActivityType screenType, std::shared_ptr<ui::ScreenData> data,
                               ui::IScreensManager& screensManager) {
    Start(OpenAndClear(screenType, std::move(data), screensManager));
}

engine::Task<> FinalDataSaveSource::OpenAndClear(ui::ActivityType screenType,
                                                 std::shared_ptr<ui::ScreenData> data,
                                                 ui::IScreensManager& screensManager) {
    co_await screensManager.OpenAsync(screenType, std::move(data), {});
    // Deleting waits until the screen is open, so a game that ends while it is opening still finds
    // the result.
    ClearData();
}

FinalDataSaveSource::CachedScreen FinalDataSaveSource::GetCachedScreen() {
    if (!_storage.Json.HasValue() || _storage.Json.Value().empty()) return {};
    try {
        std::shared_ptr<FinalScreenData> data = _converter.ReadJson(_storage.Json.Value());
        data->AfterExit = true;
        return {ui::ActivityType::Of<result::FinalScreen>(), std::move(data)};
    } catch (...) {
        engine::LogException(std::current_exception(), "the saved result cannot be read");
        // The caller gets the same empty answer as when nothing was saved.
        return {};
    }
}

void FinalDataSaveSource::ClearData() {
    _storage.Json.DeleteValue();
    _storage.ScreenType.DeleteValue();
}

}  // namespace game
