#pragma once

#include "game/modes/GameContextSettings.h"

namespace data {
class IRemoteConfigsManager;
}

namespace game {

class DefaultGameContextSettingsProvider;
class GameModesConfig;

class IGameContextBuilder {
public:
    virtual ~IGameContextBuilder() = default;
    // Builds the level with all its services. They all end with the last reference to the context.
    virtual std::shared_ptr<GameContext> Build(const std::shared_ptr<model::LevelInfo>& level,
                                               IGameScreen& gameScreen) = 0;
};

// Builds each level after the recipe of its game mode, in a scope of its own.
class GameContextBuilder final : public IGameContextBuilder {
public:
    GameContextBuilder(engine::Container& container, data::IRemoteConfigsManager& rcManager,
                       const engine::All<IGameContextSettingsProvider>& providers,
                       DefaultGameContextSettingsProvider& defaultProvider,
                       const GameModesConfig& gameModesConfig)
        : _container(container),
          _rcManager(rcManager),
          _providers(providers),
          _defaultProvider(defaultProvider),
          _gameModesConfig(gameModesConfig) {}

    std::shared_ptr<GameContext> Build(const std::shared_ptr<model::LevelInfo>& level,
                                       IGameScreen& gameScreen) override;

private:
    GameContextSettings GetSettings(const model::LevelInfo& level);

    engine::Container& _container;
    data::IRemoteConfigsManager& _rcManager;
    engine::All<IGameContextSettingsProvider> _providers;
    DefaultGameContextSettingsProvider& _defaultProvider;
    const GameModesConfig& _gameModesConfig;
};

}  // namespace game
