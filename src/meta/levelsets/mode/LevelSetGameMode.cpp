/*
 * Adapts the general game flow to levels that belong to a set. The settings provider picks out
 * these levels and puts the pieces together: states that start and complete the level, a saver
 * that writes to the level's own set, an exit handler that leads to its path and a routine for the
 * header. They find the set by the id that LevelSetOf gives for the level, and the serializer
 * carries this id through JSON.
 */
#include "meta/levelsets/mode/LevelSetGameMode.h"

#include "engine/data/json/Json.h"
#include "engine/data/json/JsonExtensions.h"
#include "game/header/GridHeaderView.h"
#include "game/header/HeaderRoutines.h"
#include "game/header/ITimeView.h"
#include "game/level/GameContext.h"
#include "game/level/IGameScreen.h"
#include "game/level/LevelSetLevelComponent.h"
#include "game/modes/DefaultExitHandler.h"
#include "game/play/LevelTimerRoutine.h"
#include "game/saving/AutoSaveRoutine.h"
#include "meta/levelsets/ILevelSetStatistics.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "meta/levelsets/LevelSetScreenData.h"
#include "meta/levelsets/LevelSetsConfig.h"
#include "meta/levelsets/mode/LevelSetStates.h"
#include "ui/activities/IScreensManager.h"
#include "ui/localization/LocalizedLabel.h"

namespace levelsets {

using game::GameContext;
using game::LevelSetOf;
using model::LevelInfo;

// Each set stores its level separately, so the classic level in progress stays as it is.
class LevelSetsGameSaver final : public game::IGameSaver {
public:
    explicit LevelSetsGameSaver(ILevelSetsManager& sets) : _sets(sets) {}

    void Save(const std::shared_ptr<LevelInfo>& level) override {
        // A level whose set the manager cannot find is skipped without an error.
        if (ILevelSet* set = _sets.FindByID(LevelSetOf(*level))) set->SaveLevel(level.get());
    }
    void Clear(const std::shared_ptr<LevelInfo>& level) override {
        // Null takes the place of the stored level, so the set has none in progress.
        if (ILevelSet* set = _sets.FindByID(LevelSetOf(*level))) set->SaveLevel(nullptr);
    }

private:
    ILevelSetsManager& _sets;
};

// The player leaves for the path of the set.
class LevelSetsExitHandler final : public game::DefaultExitHandler {
public:
    LevelSetsExitHandler(ui::IScreensManager& screens, game::ILeaveLevelConfirmation& leaveConfirmation,
                         ILevelSetsManager& sets)
        : DefaultExitHandler(screens, leaveConfirmation), _screens(screens), _sets(sets) {}

    // Points into the context, so it may be used only between Enable and Disable, which resets it.
    void Enable(GameContext& context) override { _level = &context.LevelInfo(); }
    void Disable(GameContext&) override { _level = nullptr; }

    bool Back() override {
        // The base class was given the leave confirmation and handles a level in play. Without a
        // level there is nothing to confirm, so the player leaves at once.
        if (_level) return DefaultExitHandler::Back();
        Exit();
        return true;
    }

    void Exit() override { LeaveForSet(_level ? LevelSetOf(*_level) : "", _sets, _screens); }

private:
    ui::IScreensManager& _screens;
    ILevelSetsManager& _sets;
    const LevelInfo* _level = nullptr;
};

// Writes the name of the set into the header, where other levels have their difficulty.
class InitLevelSetHeaderRoutine final : public game::ILevelRoutine {
public:
    explicit InitLevelSetHeaderRoutine(const LevelSetsConfig& config) : _config(config) {}

    void Enable(GameContext& context) override {
        const LevelInfo& level = context.LevelInfo();
        // The timer routine belongs to the play state, so the level's time is put on the clock
        // here first.
        if (auto* clock = context.GameScreen.GetElement<game::ITimeView>()) clock->UpdateTimer(level.time);
        auto* header = context.GameScreen.GetElement<game::GridHeaderView>();
        const LevelSetConfigData* set = _config.TryGetFor(LevelSetOf(level));
        // A screen without this header, or a set without a config, leaves the text as it is.
        if (header && set) header->Difficulty().SetKey(set->Title);
    }

private:
    const LevelSetsConfig& _config;
};

std::optional<game::GameContextSettings> LevelSetGameContextSettingsProvider::TryGetFor(
    const LevelInfo& level) {
    // No value means that this recipe does not apply to the level.
    if (!game::IsFromLevelSet(level)) return std::nullopt;
    // The state named with a routine decides when it runs: the header is written during init,
    // while saving, timing and pausing belong to play.
    return game::GameContextSettings::Default()
        .WithState<game::IInitLevelState, InitLevelSetLevelState>()
        .WithState<game::ICompleteLevelState, CompleteLevelSetLevelState>()
        .WithRoutine<game::AutoSaveRoutine, game::IPlayLevelState>()
        .WithRoutine<game::LevelTimerRoutine, game::IPlayLevelState>()
        .WithRoutine<game::LevelPauseRoutine, game::IPlayLevelState>()
        .WithRoutine<InitLevelSetHeaderRoutine, game::IInitLevelState>()
        .WithStatistics<ILevelSetStatistics>(LevelSetStatsKey{LevelSetOf(level)})
        .WithService<LevelSetsExitHandler, game::IExitHandler>()
        .WithSaver<LevelSetsGameSaver>();
}

void LevelSetsLevelSerializer::WriteJson(engine::JsonWriter& writer, const LevelInfo& level) {
    if (game::IsFromLevelSet(level)) WriteProperty(writer, "level_set", LevelSetOf(level));
}

void LevelSetsLevelSerializer::ReadJson(const engine::Json& root, LevelInfo& level, int) {
    // The version is ignored, as the property is read the same way for each. An empty id adds no
    // component.
    const auto id = root.Get<std::string>("level_set");
    if (!id.empty()) level.AddComponent(std::make_shared<game::LevelSetLevelComponent>(id));
}

}  // namespace levelsets
