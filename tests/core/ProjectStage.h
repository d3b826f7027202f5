/*
 * Builds the container with all of the project's services around a hidden application whose run
 * folder is temporary; time passes only when Wait runs frames of 0.02 seconds.
 */
#pragma once

#include "TempFolder.h"
#include "app/ProjectInstaller.h"
#include "engine/app/Application.h"
#include "engine/app/SingleInstance.h"
#include "engine/container/Container.h"

namespace core {

// The services of the whole game, without a window and without a scene.
struct ProjectStage {
    ProjectStage() {
        services.BindInstance(application);
        app::ProjectInstaller().InstallBindings(services);
    }
    ~ProjectStage() { engine::World::Current().Clear(); }

    template <class T>
    T& Get() {
        return services.Resolve<T>();
    }
    void Wait(double seconds) {
        for (double time = 0; time < seconds; time += 0.02) application.RunFrame(0.02);
    }

    // The order of these members counts: instance and application are built from the folder's
    // path, and services, being last, is destroyed first.
    TempFolder folder;
    engine::SingleInstance instance{folder.Path()};
    engine::Application application{{.isHidden = true}, engine::RunFolder(folder.Path()), instance};
    engine::Container services;
};

}  // namespace core
