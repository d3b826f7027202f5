#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Template.h"
#include "game/level/GameServices.h"
#include "game/level/IGameScreen.h"

namespace game {

class GameModesConfig;
struct GameModeConfig;

// Sets up the game screen as the configuration of the level's mode says. Modes derive from it to add elements
// of their own.
class GameScreenBuilderBase : public IGameScreenBuilder {
public:
    GameScreenBuilderBase(engine::Container& instantiator, const GameModesConfig& gameModesConfig)
        : _instantiator(instantiator), _gameModesConfig(gameModesConfig) {}

    void Build(GameContext& context) override;
    void Clear(GameContext& context) override;

protected:
    virtual void Build(GameContext&, const GameModeConfig&, IGameScreen&) {}

    // Builds the board, the number panel and the header.
    void BuildDefaultElements(GameContext& context, const GameModeConfig& config, IGameScreen& screen);
    void ClearDefaultElements(IGameScreen& screen);

    // Makes a view that the level's code finds as a T.
    template <class T>
    T& AddElement(IGameScreen& screen, const engine::Template& view, engine::Node& parent) {
        T& element = engine::TemplateOf<T>{view}.Create(_instantiator, &parent);
        screen.Elements().AddElement(element);
        return element;
    }
    template <class T>
    void DestroyElement(IGameScreen& screen) {
        T* element = screen.GetElement<T>();
        if (!element) return;
        screen.Elements().RemoveElement(*element);
        if (auto* component = dynamic_cast<engine::Component*>(element)) component->GetNode().Destroy();
    }

private:
    engine::Container& _instantiator;
    const GameModesConfig& _gameModesConfig;
};

class DefaultGameScreenBuilder final : public GameScreenBuilderBase {
public:
    using GameScreenBuilderBase::GameScreenBuilderBase;

    void Clear(GameContext& context) override;

protected:
    void Build(GameContext& context, const GameModeConfig& config, IGameScreen& screen) override {
        BuildDefaultElements(context, config, screen);
    }
};

}  // namespace game
