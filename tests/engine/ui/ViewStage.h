/*
 * Extends the stage with a library and a container, so that tests can write templates and assets
 * as text and get live nodes or objects from them. The text goes through real files in a folder
 * that lasts as long as the stage.
 */
#pragma once

#include <unistd.h>

#include "engine/container/Container.h"
#include "engine/data/Files.h"
#include "engine/scene/Library.h"
#include "engine/ui/UiClasses.h"
#include "engine/ui/UiStage.h"

namespace engine {

// A stage on which views are made from templates that the test writes.
struct ViewStage : UiStage {
    // The process id keeps test processes that run side by side out of each other's folder.
    const std::string folder = testing::TempDir() + "stage-" + std::to_string(getpid());
    Library library{folder};
    Container container;

    ViewStage() {
        EnterUiClasses();
        CreateFolder(folder + "/views");
        container.BindInstance(input);
    }
    ~ViewStage() {
        // The nodes have to go while the container and the library that made them still exist.
        world.Clear();
        DeleteFolder(folder);
    }

    // `nodes` is what stands inside <template>.
    Node& Make(std::string_view nodes) {
        // The counter gives each file a new name, so no view is looked up under the name of an
        // earlier one.
        const std::string name = "View" + std::to_string(++_files);
        WriteFile(folder + "/views/" + name + ".xml", "<template>" + std::string(nodes) + "</template>");
        return library.GetTemplate(name).Create(container, &root);
    }
    template <class T>
    T& Asset(std::string_view element) {
        const std::string name = "Asset" + std::to_string(++_files);
        WriteFile(folder + "/" + name + ".xml", element);
        return library.GetAsset<T>(name);
    }
    void Tap(Vector2 place) {
        Touch(TouchEvent::Kind::Down, place);
        Touch(TouchEvent::Kind::Up, place);
    }

private:
    int _files = 0;
};

}  // namespace engine
