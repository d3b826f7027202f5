/*
 * Feeds links to a DeepLinksManager, at launch and through the application's event, and reads from
 * two handlers which hosts they were asked about and in what order.
 */
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "core/links/DeepLinksManager.h"
#include "engine/app/Application.h"
#include "engine/app/SingleInstance.h"
#include "engine/async/Combine.h"

namespace core {
namespace {

struct HostHandler final : IDeepLinkHandler {
    explicit HostHandler(std::string host) : host(std::move(host)) {}
    bool Handle(const DeepLink& link) override {
        asked += link.Host() + " ";
        return link.Host() == host;
    }
    std::string host;
    std::string asked;
};

TEST(DeepLinksManager, AsksHandlersInOrderOnceTheGameIsLoaded) {
    const TempFolder folder;
    engine::SingleInstance instance(folder.Path());
    engine::StartOptions options{.isHidden = true};
    options.link = "sudoku://launch";
    engine::Application application(options, engine::RunFolder(folder.Path()), instance);
    HostHandler first("friend");
    HostHandler second("friend");
    DeepLinksManager manager(application, {{&first, &second}});
    manager.Start(engine::WithoutResult(manager.Load()));

    // Raised before OnAppLoaded, this link reaches no handler; neither does the empty one below.
    application.LinkOpened.Raise("sudoku://early");
    manager.OnAppLoaded();
    application.LinkOpened.Raise("");
    application.LinkOpened.Raise("sudoku://friend");
    // Neither handler takes "launch", so both are asked. The first one takes "friend", so the
    // second is not.
    EXPECT_EQ(first.asked, "launch friend ");
    EXPECT_EQ(second.asked, "launch ");
}

}  // namespace
}  // namespace core
