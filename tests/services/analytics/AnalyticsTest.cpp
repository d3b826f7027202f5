/*
 * Checks how analytic records travel from an event through the manager to the sinks and the log.
 * The fixture binds a fake Firebase and a sink that takes records at once, installs the analytics
 * and keeps the real FirebaseAnalyticsManager at hand. That manager holds its records until
 * Firebase is active and a frame has run, so tests set isActive and then call Received, which runs
 * one frame and empties the fake's notes.
 */
#include <gtest/gtest.h>
#include <thread>

#include "core/WrittenLog.h"
#include "data/firebase/IFirebaseManager.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/Log.h"
#include "sdk/firebase/FirebaseAnalytics.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/analytics/AnalyticsInstaller.h"
#include "services/analytics/FirebaseAnalyticsManager.h"

namespace analytics {
namespace {

using namespace engine;

// Plays both the manager that tells whether Firebase has started and the service that receives the
// records. It writes events as name and JSON, and properties as name=value, each followed by a
// space, so that one string shows content and order.
struct Firebase final : data::IFirebaseManager, sdk::IFirebaseAnalytics {
    bool IsActive() const override { return isActive; }
    Task<core::LoadingResult> Load() override { co_return core::LoadingResult::Succeeded; }
    void LogEvent(std::string_view name, const Json::Object& parameters) override {
        Write(std::string(name) + Json(parameters).ToText());
    }
    void LogEvent(std::string_view name) override { Write(std::string(name)); }
    void SetUserProperty(std::string_view name, std::string_view value) override {
        Write(std::string(name) + "=" + std::string(value));
    }
    void Write(const std::string& record) { received += record + " "; }

    bool isActive = false;
    std::string received;
};

// A destination that takes all at once.
struct Immediate final : IAnalyticsSink {
    AnalyticsType Type() const override { return AnalyticsType::BI; }
    void ReportEvent(const EventData& event) override { received += event.Key + " "; }
    void ReportUserProperty(const UserPropertyData& property) override { received += property.Key + " "; }
    std::string received;
};

class MoveEvent final : public AnalyticEvent {
public:
    explicit MoveEvent(IAnalyticsManager& analyticsManager) : AnalyticEvent(analyticsManager) {}
    // The group nests the parameter: the log shows {"cell":{"row":3}}, while Firebase gets the
    // flat name cell_row.
    void Send(AnalyticsType type) const { Report(EventData("move", type).StartGroup("cell").Add("row", 3)); }
    // The third argument marks the value as a change to be added, which the log shows as
    // "(Delta)".
    void SendProperty(AnalyticsType type) const { Report(UserPropertyData("moves", 7, true, type)); }
};

class AnalyticsTest : public testing::Test {
protected:
    AnalyticsTest() {
        // All bindings must be made before Start. The Firebase manager is bound as itself too, so
        // that it can be resolved by its own type below.
        scope.BindInstance(log).As<core::ILoggerManager>();
        scope.BindInstance(firebase).As<data::IFirebaseManager, sdk::IFirebaseAnalytics>();
        scope.Bind<FirebaseAnalyticsManager>().AsSelf().As<IAnalyticsSink>();
        scope.BindInstance(immediate).As<IAnalyticsSink>();
        AnalyticsInstaller().InstallBindings(scope);
        scope.Start();
        sink = &scope.Resolve<FirebaseAnalyticsManager>();
    }
    // Returns what Firebase got since the last call.
    std::string Received() {
        loop.RunFrame(0.01);
        return std::exchange(firebase.received, {});
    }

    // The loop, the log and the fakes are declared before the container, so they outlive the
    // services in it that refer to them.
    FrameLoop loop;
    core::WrittenLog log;
    Firebase firebase;
    Immediate immediate;
    Container scope;
    // Belongs to the container.
    FirebaseAnalyticsManager* sink = nullptr;
};

TEST_F(AnalyticsTest, EachRecordGoesToItsDestinationsAndToTheLog) {
    firebase.isActive = true;
    const auto& event = scope.Resolve<AnalyticEvents>().GetEvent<MoveEvent>();
    event.Send(AnalyticsType::BI | AnalyticsType::Firebase);
    // No bound sink is of this type, so the event appears only in the log, where it is the second
    // line.
    event.Send(AnalyticsType::AppsFlyer);
    event.SendProperty(AnalyticsType::BI);
    EXPECT_EQ(immediate.received, "move moves ");
    EXPECT_EQ(log.lines,
              "[Event] Name move: {\"cell\":{\"row\":3}}\n"
              "[Event] Name move: {\"cell\":{\"row\":3}}\n"
              "[UserProperty] (Delta) Name moves: 7\n");
    EXPECT_EQ(Received(), "move{\"cell_row\":3} ");
}

// Four records are reported while Firebase is inactive, and none may pass until it starts. The one
// with a null parameter then fails alone: it is logged as one exception, and those after it are
// still delivered.
TEST_F(AnalyticsTest, RecordsWaitInOrderUntilTheDestinationHasStarted) {
    const LogCapture errors;
    sink->ReportEvent(EventData("first", AnalyticsType::Firebase));
    sink->ReportEvent(EventData("broken", AnalyticsType::Firebase).Add("nothing", nullptr));
    sink->ReportUserProperty({"property", "value", false, AnalyticsType::Firebase});
    // Reports may come from another thread. Joining at once puts this record behind the three
    // before it.
    std::thread([&] { sink->ReportEvent(EventData("last", AnalyticsType::Firebase)); }).join();
    // An event that a listener reports in response to another is delivered in the same pass.
    Owner listener;
    sink->PropertyReceived.Subscribe(&listener, [&](const std::string& key, const std::string& value) {
        sink->ReportEvent(EventData("heard of " + key + " " + value, AnalyticsType::Firebase));
    });
    EXPECT_EQ(Received(), "");
    // A waiting property does not count as set; it can be read only after its delivery.
    EXPECT_FALSE(sink->HasUserProperty("property"));
    firebase.isActive = true;
    EXPECT_EQ(Received(), "first property=value last heard of property value ");
    EXPECT_EQ(errors.Count(LogKind::Exception), 1);
    EXPECT_EQ(*sink->TryGetUserProperty("property"), "value");
    EXPECT_EQ(sink->TryGetUserProperty("other"), nullptr);
}

// The dot in the name becomes an underscore, true becomes the text "True", and numbers stay
// numbers. A text of 100 characters passes, while one of 101 is dropped together with its key.
TEST_F(AnalyticsTest, FirebaseGetsFlatTypedParameters) {
    firebase.isActive = true;
    const std::string longest(100, 'x');
    sink->ReportEvent(EventData("a.b", AnalyticsType::Firebase)
                          .Add("flag", true)
                          .Add("text", longest)
                          .Add("longer", longest + "x")
                          .StartGroup("level")
                          .Add("time", 12)
                          .Add("part", 0.5f));
    EXPECT_EQ(Received(),
              R"(a_b{"flag":"True","text":")" + longest + R"(","level_time":12,"level_part":0.5} )");
    EXPECT_TRUE(log.lines.starts_with("[Firebase] Event a_b\nflag: True\ntext: xxx"));
    // Its only parameter is too long, so nothing remains and the call without parameters is used;
    // the other would have written "bare{}".
    sink->ReportEvent(EventData("bare", AnalyticsType::Firebase).Add("longer", longest + "x"));
    // A change cannot be set as a property in Firebase, so it is neither sent nor remembered.
    sink->ReportUserProperty({"count", 1, true, AnalyticsType::Firebase});
    EXPECT_EQ(Received(), "bare ");
    EXPECT_FALSE(sink->HasUserProperty("count"));
}

}  // namespace
}  // namespace analytics
