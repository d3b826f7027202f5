#pragma once

#include <functional>
#include <stdexcept>

#include "data/statistics/IStatisticsManager.h"
#include "game/level/FeatureFlagsContainer.h"
#include "game/level/ForLevels.h"
#include "game/level/GameContext.h"
#include "game/modes/GameStatistics.h"

namespace game {

// The recipe of a game mode: what a level of it is made of. All operations return the recipe itself.
//
//     GameContextSettings::Default()
//         .WithState<IPlayLevelState, BattlePlayState>()
//         .WithRoutine<LevelTimerRoutine, IPlayLevelState>()
//         .WithSaver<BattleSaver>();
class GameContextSettings {
public:
    // Puts services into the scope of a level.
    using Install = std::function<void(engine::Container& container, const model::LevelInfo& level)>;

    // Returns what all modes have in common. It saves nothing: a mode names its saver.
    static GameContextSettings Default();

    template <class State, class Class = State>
    GameContextSettings& WithState() {
        return SetState(typeid(State), StateClass::Of<Class>());
    }

    // Without a state the routine works in all of them.
    template <class Routine, class State = core::IState>
    GameContextSettings& WithRoutine() {
        return AddRoutine(typeid(Routine), &MakeRoutine<Routine>, StateKind::Of<State>());
    }
    template <class Routine>
    GameContextSettings& WithoutRoutine() {
        return RemoveRoutine(typeid(Routine), nullptr);
    }
    template <class Routine, class State>
    GameContextSettings& WithoutRoutine() {
        return RemoveRoutine(typeid(Routine), &typeid(State));
    }

    // The service hears of the level through the listener interfaces that it has. Interfaces under which
    // other services need it are named after it.
    template <class Service, class... Interfaces>
    GameContextSettings& WithService() {
        return AddService(typeid(Service), &BindService<Service, Interfaces...>);
    }
    template <class Builder>
    GameContextSettings& WithScreenBuilder() {
        _screenBuilder = &BindAs<Builder, IGameScreenBuilder>;
        return *this;
    }
    template <class Saver>
    GameContextSettings& WithSaver() {
        _saver = &BindAs<Saver, IGameSaver>;
        return *this;
    }
    // Like every service of a level, the statistics class may name the `const model::LevelInfo&` in its
    // constructor.
    template <class Statistics>
    GameContextSettings& WithStatistics() {
        return WithStatistics(&BindAs<Statistics, IGameStatistics>);
    }
    // Uses one series of keyed statistics:
    // `WithStatistics<ICoreLevelStatistics>(CoreLevelsStatsKey(difficulty))`.
    template <class Provider, class Key>
    GameContextSettings& WithStatistics(Key key) {
        return WithStatistics([key](engine::Container& container, const model::LevelInfo&) {
            auto* series = container.Resolve<statistics::IStatisticsManager>().template Get<Provider>(key);
            if (!series) throw std::logic_error("the game mode has no statistics");
            container.Bind<GameStatistics<Key>>().With(series, key).template As<IGameStatistics>();
        });
    }
    // This form is for statistics that depend on the level.
    GameContextSettings& WithStatistics(Install statistics) {
        _statistics = std::move(statistics);
        return *this;
    }
    GameContextSettings& WithFeatureFlag(std::string name, bool flag) {
        featureFlags.Add(std::move(name), flag);
        return *this;
    }

    FeatureFlagsContainer featureFlags;

    // Binds all but the routines and states, which the context gets afterwards.
    void InstallBindings(engine::Container& container, const model::LevelInfo& level) const;
    void FillContext(engine::Container& container, GameContext& context) const;

private:
    using RoutineMaker = std::shared_ptr<ILevelRoutine> (*)(engine::Container& container);
    struct Routine {
        std::type_index type;
        RoutineMaker make;
        std::vector<StateKind> states;
    };
    struct Service {
        std::type_index type;
        void (*bind)(engine::Container& container);
    };

    template <class T>
    static std::shared_ptr<ILevelRoutine> MakeRoutine(engine::Container& container) {
        return std::shared_ptr<T>(container.Create<T>());
    }
    template <class T, class Interface>
    static void BindAs(engine::Container& container, const model::LevelInfo&) {
        container.Bind<T>().AsSelf().template As<Interface>();
    }
    template <class T, class... Interfaces>
    static void BindService(engine::Container& container) {
        ForLevels(container.Bind<T>()).AsSelf().template As<Interfaces...>();
    }

    GameContextSettings& SetState(std::type_index state, StateClass stateClass);
    GameContextSettings& AddRoutine(std::type_index type, RoutineMaker make, StateKind state);
    GameContextSettings& RemoveRoutine(std::type_index type, const std::type_info* state);
    GameContextSettings& AddService(std::type_index type, void (*bind)(engine::Container& container));

    std::vector<std::pair<std::type_index, StateClass>> _states;
    std::vector<Routine> _routines;
    std::vector<Service> _services;
    Install _screenBuilder;
    Install _saver;
    Install _statistics = &BindAs<EmptyGameStatistics, IGameStatistics>;
};

// Each game mode has a provider. It returns the recipe for the mode's own levels and nothing for all others,
// without side effects.
class IGameContextSettingsProvider {
public:
    virtual ~IGameContextSettingsProvider() = default;
    virtual std::optional<GameContextSettings> TryGetFor(const model::LevelInfo& level) = 0;
};

}  // namespace game
