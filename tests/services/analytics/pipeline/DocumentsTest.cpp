/*
 * Checks what the documents say: their facts and order, the spelling of values, sessions and play
 * time, ad events, and the effect of settings and saved data. A test typically initialises the
 * pipeline, sends events or changes focus and clocks, then reads the arrived documents through
 * News, Fact or Sessions. News and Sessions share one position in the arrivals, so what one has
 * returned the other skips. Restart without OnAppQuit stands for a crash, and with it for a proper
 * end.
 */
#include <gmock/gmock.h>
#include <thread>

#include "services/analytics/pipeline/BiEventsEnums.h"
#include "services/analytics/pipeline/PipelineStage.h"
#include "services/analytics/pipeline/document/EventJsonConverter.h"
#include "services/analytics/pipeline/document/SystemProperties.h"

namespace bi {
namespace {

using namespace engine;
using testing::ElementsAre;

struct Documents : testing::Test, PipelineStage {
    // Returns the "event_data" of all that has arrived since the last call, one after the other.
    std::string News() {
        std::string news;
        for (const auto arrived = Arrived(); seen < arrived.size(); ++seen) {
            news += arrived[seen]["event_data"].ToText();
        }
        return news;
    }
    // Sends an event and returns one of its facts.
    std::string Fact(const char* key) {
        // Each call sends a move and lets half a second pass, which counts in tests about time.
        // The move must be allowed by the settings, or the last document would be an older one.
        // The result is JSON text, so strings keep their quotes.
        Move();
        Wait(0.5);
        return Arrived().back()["main_data"][key].ToText();
    }
    void Away(double seconds) {
        pipeline->OnAppFocus(false);
        // The clocks jump between losing and regaining focus, so this time is spent in the
        // background.
        AdvanceStoppedClocks(seconds);
        pipeline->OnAppFocus(true);
    }
    // Returns the sessions' events since the last call as "name number detail".
    std::vector<std::string> Sessions() {
        Wait(0.3);
        std::vector<std::string> lines;
        for (const auto arrived = Arrived(); seen < arrived.size(); ++seen) {
            const Json& event = arrived[seen]["event_data"];
            const Json* data = event.Find("event_data");
            // The detail is the first member of the event's data, such as the seconds in
            // "end_session 1 15". An event without data gets no detail.
            lines.push_back(event["event_name"].As<std::string>() + " " +
                            arrived[seen]["main_data"]["session_number"].ToText() +
                            (data ? " " + data->Members().begin()->second.As<std::string>() : ""));
        }
        return lines;
    }

    std::size_t seen = 0;
};

struct FixedProperty final : BaseProperty {
    FixedProperty(const char* key, Json fixed) : BaseProperty(key), value(std::move(fixed)) {}
    Json Value() override { return value; }
    Json value;
};

TEST_F(Documents, CarryTheFactsOfTheirMomentInAFixedOrder) {
    FixedProperty broken("broken", {});
    FixedProperty hints("hints", 3);
    bool wasToldOfInit = false;
    pipeline->ListenInitializeOrFire([&] { wasToldOfInit = pipeline->Events() != nullptr; });
    // The empty group doesn't replace "b", as the document below shows.
    pipeline->SetAbTestGroup("b").SetAbTestGroup("").SetAppmetricaId("phone-1");
    Move();
    // The second Init has no effect: the document keeps "install-1" and the state keeps "hints".
    // The property with the default Json is left out of the state.
    pipeline->Init({&broken, &hints}, "install-1").Init({}, "other");
    EXPECT_TRUE(wasToldOfInit);
    Wait(2);
    // Events may come from another thread; the Step that follows lets the document arrive.
    std::thread([&] { pipeline->SendEvent("move"); }).join();
    Step(0);

    ASSERT_EQ(Arrived().size(), 1) << "what came before the start is dropped";
    Json document = Arrived()[0];
    // The id differs from run to run, so its length is checked and a fixed text takes its place.
    // The time zone depends on the machine and is replaced as well.
    EXPECT_EQ(std::exchange(document["main_data"]["event_id"], "id").As<std::string>().size(), 36);
    document["main_data"]["time_zone"] = "zone";
    EXPECT_EQ(document, Json::Parse(R"({
        "main_data": {"event_id": "id", "build_version": "1.40.0", "build_number": 140,
            "device_time": 1741770002000, "platform": "android", "time_zone": "zone", "app_id": "sudoku",
            "install_build_version": "1.40.0", "ab_test_group": "b", "install_build_number": 140,
            "active_day": 1, "first_launch": 1741770000000, "appmetrica_id": "phone-1",
            "appsflyer_id": "install-1", "is_valid_install": true, "is_test": false, "playtime": 2,
            "session_number": 1, "country": "DE",
            "device_info": {"device_model": "Example Phone 7", "gpu": "Example Graphics 2",
                "cpu_type": "Example Octa 8", "system_memory_size": 6144, "graphics_memory_size": 2048,
                "os_version": "13", "resolution": "1080x2400"},
            "install_package": "com.android.vending"},
        "state": {"hints": 3},
        "event_data": {"event_name": "move"}})"));
    EXPECT_EQ(faults, 1);

    Wait(0.5);
    device.versionCode = 141;
    Restart();
    EXPECT_EQ(Fact("build_number"), "141");
    EXPECT_EQ(Fact("install_build_number"), "140");
    EXPECT_EQ(Fact("first_launch"), "1741770000000");
    EXPECT_EQ(Fact("active_day"), "1");
    // The steps add up to days +3, +1, +3 and +4. A jump of three days counts as one active day,
    // going back and returning to the day already counted adds none, and the next new day makes 3.
    for (const auto& [days, activeDay] : {std::pair{3, "2"}, {-2, "2"}, {2, "2"}, {1, "3"}}) {
        StopClocks(DateTime::UtcNow().AddDays(days).Ticks());
        EXPECT_EQ(Fact("active_day"), activeDay);
    }
}

TEST_F(Documents, SpellTheirValuesAsTheCollectorExpects) {
    const Json values = Json::Object{{"a\n", "\"ü\x7f😀"}, {"b", Json::Array{1.5, 2.0, true, nullptr}}};
    EXPECT_EQ(EventJsonConverter::ConvertDataToJSon(values),
              R"({"a\n":"\"\u00fc\u007f\ud83d\ude00","b":[1.5,2,true,null]})");
    for (const auto& [hours, text] :
         {std::pair{3.0, "+03:00"}, {0, "00:00"}, {-5, "-05:00"}, {5.5, "+05:30"}, {-3.5, "-03:30"}}) {
        EXPECT_EQ(TimeZoneText(TimeSpan::FromHours(hours)), text);
    }
    EXPECT_EQ(GetDeviceOsVersion("Android OS 13"), "");
    EXPECT_EQ(GetDeviceOsVersion("iOS 17.2"), "17.2");
    EXPECT_EQ(BiEventsEnums::ToString(CurrencyTypes::HintOpenFirstLetter), "hint_open_first_letter");
    // A value without a name is written as its number.
    EXPECT_EQ(BiEventsEnums::ToString(static_cast<CurrencyTypes>(40)), "40");
}

TEST_F(Documents, TellOfSessionsWithTheirFocusedSeconds) {
    pipeline->SetConfig(R"({"EventList": ["first_launch", "new_session", "end_session", "move"]})");
    pipeline->OnAppFocus(false);  // while the game loads
    Init();
    pipeline->OnAppFocus(true);
    EXPECT_THAT(Sessions(), ElementsAre("first_launch 1", "new_session 1 default"));
    // With the 0.3 seconds that Sessions waits, this makes 10 focused seconds. Exactly 600 seconds
    // away don't end the session.
    Wait(9.7);
    Away(600);
    EXPECT_THAT(Sessions(), ElementsAre());
    Wait(4.7);
    // One second more than 600 ends it. The focused time is 0.3 + 9.7 + 0.3 + 4.7 = 15 seconds,
    // without the time away.
    Away(601);
    EXPECT_THAT(Sessions(), ElementsAre("end_session 1 15", "new_session 2 background"));

    Wait(6.7);
    pipeline->OnAppFocus(false);
    AdvanceStoppedClocks(100);
    // The session is closed without regaining focus, and its end is seen after the restart. It
    // counts 0.3 + 6.7 = 7 seconds and leaves out the 100 in the background.
    pipeline->OnAppQuit();
    Restart();
    EXPECT_THAT(Sessions(), ElementsAre("end_session 2 7", "new_session 3 default"));
    Restart();
    EXPECT_THAT(Sessions(), ElementsAre("new_session 4 default")) << "a crash leaves no end";
    Wait(0.7);
    // The ended sessions give 15 + 7 and the current one 0.3 + 0.7, which makes 23. The 0.3
    // seconds of the crashed session are too few to show.
    EXPECT_EQ(Fact("playtime"), "23");
}

TEST_F(Documents, CountNoTimeForAGameThatWasLeftWhileItLoaded) {
    pipeline->OnAppFocus(false);
    Init();
    // Focus was lost before Init and didn't return, so none of these seconds may count as play
    // time.
    AdvanceStoppedClocks(3000);
    pipeline->OnAppQuit();
    Restart();
    EXPECT_EQ(Fact("playtime"), "0");
}

TEST_F(Documents, FollowTheLastUsableConfiguration) {
    Init();
    // A text is refused as a whole: the first one has a usable list without "move", but its bad
    // size keeps that list from taking effect, and "move" still arrives.
    for (const char* refused :
         {R"({"EventList": ["x"], "BatchSize": "many"})", R"({"EventsCacheSize": 51200})",
          R"({"EventsSendingTimeout": 0})", R"({"BatchRequestUrl": "nowhere"})", "[", ""}) {
        pipeline->SetConfig(refused);
        pipeline->SendEvent("move");
        EXPECT_EQ(News(), R"({"event_name":"move"})") << refused;
    }
    // Six texts were refused, but one of them is passed over without a fault.
    EXPECT_EQ(faults, 5);

    pipeline->SetConfig(R"({"SingleRequestUrl": "", "EventMap": {"earned": "currency_income"}})");
    Wait(0.3);
    Restart();
    pipeline->SendEvent("move");
    pipeline->SendEvent("earned");
    // The accepted settings outlive the restart: "earned" goes out under its mapped name, and
    // "move", which they don't mention, is not sent.
    EXPECT_EQ(News(), R"({"event_name":"currency_income","event_version":1})");
}

TEST_F(Documents, NameTheCountryAsSoonAsItIsKnown) {
    Owner listener;
    int lookups = 0;
    http.Sent.Subscribe(&listener,
                        [&](const HttpRequest& request) { lookups += request.address.contains("geo"); });
    AnswerCountry("no JSON");
    Init();
    // Init has started the first lookup, which gets the answer that isn't JSON; this one is for
    // the next lookup.
    AnswerCountry("{}");
    EXPECT_EQ(Fact("country"), "\"Unknown\"");
    EXPECT_EQ(lookups, 1) << "one at a time";
    EXPECT_EQ(Fact("country"), "\"Unknown\"");
    AnswerCountry(R"({"country": "FR"})");
    // The event that sets off a lookup leaves before the answer comes, so "FR" appears one event
    // later.
    EXPECT_EQ(Fact("country"), "\"Unknown\"");
    EXPECT_EQ(Fact("country"), "\"FR\"");
    EXPECT_EQ(lookups, 3);

    AnswerCountry(R"({"country": ""})");
    Restart();
    // The restart looks the country up again, but an empty answer doesn't replace the saved one,
    // and further events cause no more lookups.
    EXPECT_EQ(Fact("country"), "\"FR\"");
    EXPECT_EQ(Fact("country"), "\"FR\"");
    EXPECT_EQ(lookups, 4);
}

TEST_F(Documents, TellTheLifeOfAnAd) {
    pipeline->SetConfig(R"({"EventList": ["ad_started", "ad_finished", "ad_freezed"]})");
    Init();
    BiEvents& events = *pipeline->Events();
    const Json info = Json::Object{{"a", 1}};
    // A failed ad is reported as started with status "failed" and has no "ad_finished" event. The
    // last argument supplies its additional info.
    events.SendAdFinishedEvent("video", "hint", false, 0, info, Json::Object{{"a", 2}, {"b", 3}});
    EXPECT_EQ(News(), R"({"event_name":"ad_started","event_data":{"ad_type":"video","placement":"hint",)"
                      R"("status":"failed","additional_info":{"a":2,"b":3}}})");
    events.SendAdFreezedEvent("video", "hint", false);
    EXPECT_TRUE(News().contains(R"("is_reward_received":false,"additional_info":null)"));
    events.SendAdFinishedEvent("video", "hint", true, 0.7F, info);
    // 0.7F is really 0.69999998..., which would print as 0.69999999 with eight decimals. The
    // expected text requires rounding to the precision of a float first.
    EXPECT_THAT(News(), testing::ContainsRegex(R"("status":"success".*ad_finished.*"revenue":"0.70000000")"));
    events.SendAdFreezedEvent("video", "hint", true);
    // The call passes no info itself; it comes from the ad that finished before. After the failed
    // ad above it was null.
    EXPECT_TRUE(News().contains(R"("additional_info":{"a":1})"));
}

TEST_F(Documents, KeepTheirMemoryAsTextsInOneEntry) {
    InternalDataContainer data(preferences);
    data.SetBool("flag", true);
    data.SetDouble("share", 0.123456);
    // The container still returns the full value, while the saved text is rounded to five
    // decimals.
    EXPECT_EQ(data.GetDouble("share"), 0.123456);
    EXPECT_EQ(preferences.GetString(InternalDataContainer::Key),
              R"({"Data":{"flag":"True","share":"0.12346"}})");

    preferences.SetString(InternalDataContainer::Key, R"({"Data": {"flag": " TRUE ", "none": null,
        "SessionNumber": "9223372036854775807", "TotalPlayTimeSeconds": "9223372036854775807",
        "LastSessionPlayTimeSeconds": "5", "FirstLaunchDate": "9223372036854775807", "LastSessionDate": "-9"}})");
    const InternalDataContainer read(preferences);
    EXPECT_TRUE(read.GetBool("flag"));
    // Text that is no number gives 0, not the default; the default 7 is for an entry that is null.
    EXPECT_EQ(read.GetInt("flag", 7), 0);
    EXPECT_EQ(read.GetInt("none", 7), 7);
    // The counters hold the largest signed 64-bit value, so adding to them would overflow. The
    // start must cope with that, and the impossible first launch gives way to the current time.
    Restart();
    EXPECT_EQ(Fact("first_launch"), "1741770000000");
}

}  // namespace
}  // namespace bi
