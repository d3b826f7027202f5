/*
 * Builds each level in a container of its own, a child of the one handed in. The providers are
 * asked for a recipe, its bindings join the level and its state in the container, and the context
 * resolved from there is then filled with services and feature flags.
 */
#include "game/screen/GameContextBuilder.h"

#include "data/settings/IRemoteConfigsManager.h"
#include "game/level/GameModeLevelComponent.h"
#include "game/level/GameState.h"
#include "game/level/IGameScreen.h"
#include "game/modes/DefaultGameContextSettings.h"
#include "game/modes/GameModesConfig.h"

namespace game {

using namespace engine;

namespace {

struct LevelScope {
    LevelScope(GameContextSettings recipe, Container& parent)
        : settings(std::move(recipe)), container(&parent) {}

    // Declared before the container and so destroyed after it, since the container is given the
    // feature flags that live in here.
    GameContextSettings settings;
    Container container;
};

}  // namespace

GameContextSettings GameContextBuilder::GetSettings(const model::LevelInfo& level) {
    // The first provider that returns a recipe wins, so their order counts.
    for (IGameContextSettingsProvider* provider : _providers) {
        if (std::optional<GameContextSettings> settings = provider->TryGetFor(level))
            return std::move(*settings);
    }
    return *_defaultProvider.TryGetFor(level);
}

std::shared_ptr<GameContext> GameContextBuilder::Build(const std::shared_ptr<model::LevelInfo>& level,
                                                       IGameScreen& gameScreen) {
    const auto scope = std::make_shared<LevelScope>(GetSettings(*level), _container);
    Container& container = scope->container;
    container.BindInstance(gameScreen);
    container.BindInstance(*level);
    container.Bind<GameState>().With(level, _rcManager.AlwaysSelectCell());
    container.BindInstance(scope->settings.featureFlags);
    scope->settings.InstallBindings(container, *level);
    container.Bind<GameContext>();
    container.Start();

    auto& context = container.Resolve<GameContext>();
    scope->settings.FillContext(container, context);
    for (const FeatureFlag& flag : _gameModesConfig.Get(GetGameModeName(*level)).featureFlags) {
        context.FeatureFlags.Add(flag.feature, flag.flag);
    }
    // Points at the context but shares ownership of the whole scope, so the container lives as
    // long as any reference to the context.
    return {scope, &context};
}

}  // namespace game
