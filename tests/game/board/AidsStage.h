/*
 * Puts a map button and a zoom toggle on the tested board, with the handlers and reports that go
 * with them. The base constructor calls Bind on its container after its own bindings and before it
 * resolves the board. It then resolves the screen elements, which include the two views bound
 * here, and starts the level.
 */
#pragma once

#include "game/board/BoardStage.h"
#include "game/board/map/MapButton.h"
#include "game/board/map/MapHandler.h"
#include "game/board/zoom/ZoomHandler.h"
#include "game/board/zoom/ZoomToggle.h"
#include "game/level/ForLevels.h"
#include "sdk/device/DeviceFacts.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/analytics/Reports.h"
#include "ui/activities/ActivitiesInstaller.h"

namespace game {

// A board with its map and its zoom.
struct AidsStage : BoardStage {
    explicit AidsStage(const std::string& level) : BoardStage(level, &Bind) {}

    // Static because it runs inside the base constructor, when the AidsStage part does not exist
    // yet; whatever it needs must come from the scope.
    static void Bind(engine::Container& scope) {
        scope.Bind<analytics::Reports>().As<analytics::IAnalyticsManager>().AsSelf();
        scope.Bind<analytics::AnalyticEvents>();
        scope.Bind<sdk::DeviceFacts>();
        ui::LocalizationInstaller().InstallBindings(scope);
        ui::ActivitiesInstaller().InstallBindings(scope);
        ForLevels(scope.Bind<MapHandler>());
        ForLevels(scope.Bind<ZoomHandler>()).AsSelf();
        BindElement<MapButton>(scope, "game/board/MapButton", {0, -500});
        BindElement<ZoomToggle>(scope, "game/board/ZoomToggle", {200, -500});
    }
    template <class T>
    static void BindElement(engine::Container& scope, const char* name, engine::Vector2 place) {
        // The lambda copies the name and the place, so it does not depend on the arguments of
        // BindElement still being there when the container calls it.
        scope.Bind<T>().template As<IGameScreenElement>().AsSelf().From([=](engine::Container& container) {
            const engine::TemplateOf<T> view{container.Resolve<engine::Library>().GetTemplate(name)};
            T& element = view.Create(container, engine::World::Current().FindNode("root"));
            element.GetNode().SetAnchoredPosition(place);
            return &element;
        });
    }

    MapButton& Map() { return scope.Resolve<MapButton>(); }
    ZoomToggle& Zoom() { return scope.Resolve<ZoomToggle>(); }
    // Hands out the log itself and not a copy, so a test can also clear it between steps.
    std::string& Reports() { return scope.Resolve<analytics::Reports>().log; }
};

}  // namespace game
