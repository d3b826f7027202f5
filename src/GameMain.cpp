#include <cstdio>
#include <exception>
#include <string>
#include <vector>

#include "app/Game.h"
#include "engine/app/Application.h"
#include "engine/app/SingleInstance.h"

namespace {

int Play(const std::vector<std::string>& arguments) {
    engine::StartOptions options = engine::StartOptions::Parse(arguments);
    const engine::RunFolder folder =
        options.root.empty() ? engine::RunFolder() : engine::RunFolder(options.root);
    engine::SingleInstance instance(folder.Root());
    if (!instance.IsFirst()) {
        std::puts("The game runs already.");
        return instance.Send(options.link) ? 0 : 1;
    }
    engine::Application application(std::move(options), folder, instance);
    app::Game game(application);
    application.Run();
    return 0;
}

}  // namespace

int main(int count, char** arguments) {
    try {
        return Play({arguments + 1, arguments + count});
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
