/*
 * Checks how the player's location is chosen from the server's answer, the stored location and the
 * configured default. LookUp makes a new provider for each call while the storage stays, so a
 * location accepted by one call is what later calls fall back on. The steps of the test therefore
 * depend on their order.
 */
#include <gtest/gtest.h>

#include "data/location/ProviderUserGeoLocation.h"
#include "engine/base/Log.h"
#include "engine/data/http/HttpClient.h"
#include "sdk/ServiceTest.h"

namespace data {
namespace {

using namespace engine;

class LocationTest : public sdk::ServiceTest {
protected:
    // Returns the location after a look-up with this answer, or the error.
    std::string LookUp(BookAnswer answer) {
        http.Answers().Add(config.URLToLookupGeo, std::move(answer));
        constexpr auto load = [](IProviderUserGeoLocation& provider, std::string& place) -> Task<> {
            try {
                const ModelUserGeoLocation location = co_await provider.LoadUserLocationRemote();
                place = location.CountryCode + "/" + location.Region;
            } catch (const HttpError&) {
                place = "error";
            }
        };
        ProviderUserGeoLocation provider(config, storage, http);
        std::string place;
        const auto owner = MakeOwned<Owner>();
        owner->Start(load(provider, place));
        // Two seconds, enough for both the timeout of 1.5 and the late answer at 1.6.
        Step(20);
        return place;
    }

    struct Storage final : IStorageUserGeoLocation {
        ModelUserGeoLocation GetState() const override { return state; }
        void SetState(const ModelUserGeoLocation& newState) override { state = newState; }
        ModelUserGeoLocation state;
    } storage;
    ConfigUserGeoLocation config{.DefaultUserGeoLocation = {"US", ""}, .TimeoutRequestMs = 1500};
    HttpClient http;
};

TEST_F(LocationTest, OnlyAGoodAnswerInTimeReplacesTheLastOne) {
    const LogCapture log;
    const auto answer = [](std::string body) {
        return BookAnswer{.response = {.status = 200, .body = std::move(body)}};
    };
    // The answer names its country under another key than the one that is read, so the default is
    // returned, with an empty region after the slash.
    EXPECT_EQ(LookUp(answer(R"({"countryCode":"FR"})")), "US/") << "the default";
    EXPECT_TRUE(storage.state.IsEmpty()) << "which is not stored";
    EXPECT_EQ(LookUp(answer(R"({"country":"DE","region":"BE","ip":"::1"})")), "DE/BE");
    EXPECT_EQ(LookUp(answer("<html>")), "DE/BE");
    EXPECT_EQ(log.Count(LogKind::Exception), 1);
    BookAnswer late = answer(R"({"country":"FR"})");
    late.delay = 1.6;
    EXPECT_EQ(LookUp(late), "DE/BE");
    // A server error reaches the caller as an exception, while unreadable text and a timeout
    // quietly give the stored location.
    EXPECT_EQ(LookUp({.response = {.result = HttpResult::ProtocolError, .status = 500}}), "error");
    EXPECT_EQ(storage.state, (ModelUserGeoLocation{"DE", "BE"}));
}

}  // namespace
}  // namespace data
