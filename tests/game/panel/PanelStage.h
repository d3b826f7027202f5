/*
 * Builds a playable level with a number panel on top of the board stage and turns key numbers into
 * touches. The base class runs the bindings first; the constructor then resolves the panel, builds
 * it, puts it on the game screen and starts the level, in that order. What the keys report is
 * collected as text until a test takes it. Key events are recorded as the touches arrive, while
 * entering a digit needs a frame.
 */
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PointerEvents.h"
#include "game/board/BoardStage.h"
#include "game/input/DefaultInputHandler.h"
#include "game/input/DragAndDropInputHandler.h"
#include "game/input/InputManager.h"
#include "game/level/ForLevels.h"
#include "game/panel/InputItemView.h"
#include "game/panel/InputPanelView.h"
#include "game/panel/pages/InputPageButton.h"
#include "model/saving/SaveHelper.h"
#include "services/analytics/AnalyticEvent.h"
#include "ui/kit/pages/PagesView.h"

namespace game {

// Keeps what is reported: "mechanics {...}".
struct HeardAnalytics final : analytics::IAnalyticsManager {
    void Report(const analytics::EventData& event) override {
        events.push_back(event.Key + " " + event.ToJson());
    }
    void Report(const analytics::UserPropertyData&) override {}
    std::vector<std::string> events;
};

// A level with board and number panel, played by touches. One canvas unit is one pixel.
struct PanelStage : BoardStage {
    // A given bindMore replaces Bind instead of adding to it. It must therefore bind the panel
    // itself, for example through BindPanel, or the constructor cannot resolve it.
    explicit PanelStage(const std::string& level, void (*bindMore)(engine::Container& scope) = nullptr)
        : BoardStage(level, bindMore ? bindMore : &Bind) {
        panel = &scope.Resolve<InputPanelView>();
        panel->Build(*context);
        gameScreen.elements.AddElement(*panel);
        context->Initialized();
        context->Started();
        for (const engine::Ref<InputItemView>& key : panel->Inputs()) {
            key->PointerEvent.Subscribe(
                &player, [this](engine::PointerEvent kind, const engine::PointerData&, InputItemView& item) {
                    // Key 14 pressed down is recorded as "Edown ", since values above 9 are
                    // written as letters from A on.
                    heardOfKeys += model::SaveHelper::BitsToString(item.Symbol) + NameOf(kind) + " ";
                });
        }
        Frame();
    }

    static std::string NameOf(engine::PointerEvent kind) {
        using enum engine::PointerEvent;
        // The table covers the kinds that the tests expect. Any other kind, such as Drop, makes
        // at() throw rather than add a nameless entry.
        static const std::map<engine::PointerEvent, std::string> Names = {
            {PointerExit, "exit"}, {PointerDown, "down"}, {PointerUp, "up"}, {PointerClick, "click"},
            {Drag, "drag"},        {BeginDrag, "begin"},  {EndDrag, "end"}};
        return Names.at(kind);
    }
    std::string TakeHeardOfKeys() { return std::exchange(heardOfKeys, {}); }

    // Kept apart from the handlers, so that a test can combine the panel with input handlers of
    // its own.
    static void BindPanel(engine::Container& scope) {
        auto& library = scope.Resolve<engine::Library>();
        scope.Bind<HeardAnalytics>().As<analytics::IAnalyticsManager>().AsSelf();
        scope.Bind<analytics::AnalyticEvents>();
        scope.BindInstance(library.GetAsset<InputConfig>("settings/Input"));
        ForLevels(scope.Bind<InputPanelView>()).AsSelf().From([](engine::Container& container) {
            const engine::TemplateOf<InputPanelView> view{
                container.Resolve<engine::Library>().GetTemplate("game/panel/NumberPanel")};
            return &view.Create(container, engine::World::Current().FindNode("root"));
        });
    }
    static void Bind(engine::Container& scope) {
        BindPanel(scope);
        scope.Bind<DefaultInputHandler>().As<IInputHandler>();
        ForLevels(scope.Bind<DragAndDropInputHandler>()).As<IInputHandler>();
        ForLevels(scope.Bind<InputManager>());
    }

    // Values start at 1 and the list at 0, so key 4 is entry 3. A value of 0 wraps to a huge
    // index, and at() throws.
    InputItemView& Key(int value) { return *panel->Inputs().at(static_cast<std::size_t>(value - 1)); }
    // Asks for the position at the time of the call. Don't keep the result across a page turn.
    engine::Vector2 PlaceOf(int value) { return Key(value).GetNode().Position(); }
    void Press(int value) { Touch(engine::TouchEvent::Kind::Down, PlaceOf(value)); }
    void MoveTo(engine::Vector2 place) { Touch(engine::TouchEvent::Kind::Move, place); }
    void ReleaseAt(engine::Vector2 place) { Touch(engine::TouchEvent::Kind::Up, place); }
    void TapKey(int value) {
        Press(value);
        ReleaseAt(PlaceOf(value));
        // Without this frame the key would have reported its click, but no cell would have its
        // digit yet.
        Frame();
    }

    InputPanelView* panel = nullptr;
    std::string heardOfKeys;
};

}  // namespace game
