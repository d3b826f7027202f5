/*
 * Binds the engine's services, and enters the UI classes before them. The run folder comes from
 * the application and the preferences from the run folder, each looked up in the scope that its
 * factory is given.
 */
#include "app/EngineInstaller.h"

#include "engine/app/Application.h"
#include "engine/data/Resources.h"
#include "engine/data/http/HttpClient.h"
#include "engine/data/preferences/Preferences.h"
#include "engine/scene/Library.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/UiClasses.h"

namespace app {

using namespace engine;

void EngineInstaller::InstallBindings(Container& container) {
    EnterUiClasses();
    // This resolves the application at once, so it has to be bound before.
    container.BindInstance(container.Resolve<Application>().GetInput());
    container.Bind<RunFolder>().From(
        [](Container& scope) { return new RunFolder(scope.Resolve<Application>().Folder()); });
    container.Bind<Preferences>().From(
        [](Container& scope) { return new Preferences(scope.Resolve<RunFolder>().Preferences()); });
    container.Bind<Resources>();
    container.Bind<HttpClient>();
    container.Bind<Library>();
    container.Bind<Scenes>();
}

}  // namespace app
