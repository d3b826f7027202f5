/*
 * Installs the whole set of services into a container and checks them from outside, through the
 * interfaces that the game resolves. The fixture first binds what the services need, then installs
 * and starts them, and the tests drive them with frames. Web addresses, advertisements and the
 * gallery are all simulated on the run folder and can be cut off together.
 */
#include "engine/app/Input.h"
#include "engine/async/WorkerPool.h"
#include "engine/container/Container.h"
#include "engine/data/Files.h"
#include "engine/data/http/HttpClient.h"
#include "engine/scene/Library.h"
#include "sdk/SdkInstaller.h"
#include "sdk/ServiceTest.h"
#include "sdk/ads/MaxSdk.h"
#include "sdk/device/Device.h"
#include "sdk/device/DeviceFacts.h"
#include "sdk/system/SystemActions.h"

namespace sdk {
namespace {

using namespace engine;

class SdkInstallerTest : public ServiceTest {
protected:
    SdkInstallerTest() {
        // The file has to be there before the services are built, since the device facts are read
        // from it.
        WriteFile(folder.Services() + "/device.json", R"({"brand": "Other", "apiLevel": 29})");
        container.BindInstance(folder);
        container.BindInstance(input);
        container.BindInstance(http);
        container.BindInstance(library);
        SdkInstaller().InstallBindings(container);
        container.Start();
    }

    // Three frames must be enough for an answer. Without a connection the status is 0, not an
    // exception.
    std::int64_t StatusOf(const char* address) {
        const auto response = http.Request({.address = address});
        Step(3);
        return response.Get().status;
    }

    // These are declared before the container that is given them, so they outlive it.
    Input input{loop};
    HttpClient http;
    Library library;
    Container container;
};

TEST_F(SdkInstallerTest, OffersEveryServiceAndTakesThemOfflineTogether) {
    container.CheckWiring();
    EXPECT_EQ(container.Resolve<DeviceFacts>().brand, "Other");
    EXPECT_TRUE(container.Resolve<DeviceFacts>().operatingSystem.contains('/'));
    const IDevice& device = container.Resolve<IDevice>();
    EXPECT_TRUE(device.IsNetworkReachable());
    EXPECT_EQ(StatusOf("https://search.example/generate_204"), 204);
    EXPECT_EQ(StatusOf("https://events.example/event"), 400) << "the collector finds no document";
    input.Add({.key = Key::F9});
    // The key takes effect in two steps: the frame passes it to the input, and the tick of the
    // container lets the services see it.
    Step();
    container.Tick();
    EXPECT_FALSE(device.IsNetworkReachable());
    EXPECT_EQ(StatusOf("https://search.example/generate_204"), 0);
}

TEST_F(SdkInstallerTest, WhatIsNotThereYetSaysSoAfterTheCall) {
    IMaxSdk& ads = container.Resolve<IMaxSdk>();
    Owner listener;
    int code = 0;
    ads.Callbacks(MaxAdFormat::Rewarded)
        .AdLoadFailed.Subscribe(&listener,
                                [&](const std::string&, const MaxErrorInfo& error) { code = error.Code; });
    container.Resolve<Simulation>().PrepareNext("ads.load", Json::Object{{"error", 204}});
    // Loading is asked for before the initialization has ended. The call is not lost: within seven
    // frames, 0.7 seconds, both have been answered, and the prepared error 204 reaches the
    // listener.
    ads.InitializeSdk({"unit"});
    ads.Load(MaxAdFormat::Rewarded, "unit");
    EXPECT_FALSE(ads.IsInitialized());
    Step(7);
    EXPECT_TRUE(ads.IsInitialized());
    EXPECT_EQ(code, 204);
}

TEST_F(SdkInstallerTest, TheSystemKeepsPicturesWhereTheyBelong) {
    ISystemActions& system = container.Resolve<ISystemActions>();
    const auto saved = system.SaveToGallery("jpeg", "Sudoku", "Postcard.jpg");
    // An album named ".." would lead out of the gallery folder, so the name is refused with an
    // error of its own.
    const auto refused = system.SaveToGallery("jpeg", "..", "Postcard.jpg");
    Step();
    // The picture is written by a worker. The frame before starts the work, and the frames after
    // it bring the result back to the main thread.
    loop.Workers().WaitUntilDone();
    Step(2);
    EXPECT_TRUE(saved.Get());
    EXPECT_THROW(refused.Get(), UnsafeNameError);
    EXPECT_EQ(ReadFile(folder.Gallery() + "/Sudoku/Postcard.jpg"), "jpeg");
}

}  // namespace
}  // namespace sdk
