/*
 * Builds one event with nested groups and checks its JSON, its flattened keys, its parameter count
 * and the destinations it is meant for.
 */
#include <gtest/gtest.h>

#include "services/analytics/EventData.h"

namespace analytics {
namespace {

TEST(EventData, GroupsNestMergeAndFlatten) {
    EventData event("key", AnalyticsType::Firebase | AnalyticsType::AppsFlyer);
    // EndGroup outside a group does no harm.
    event.EndGroup().Add("a", 1).StartGroup("g").Add("b", 2.5f).StartGroup("h").Add("c", true);
    // Starting "g" again reopens it: "b" is replaced and "h" stays. The count of 4 below comes
    // from a, b, c and the second b; the refused "d" adds nothing.
    event.EndAllGroups().StartGroup("g").Add("b", "x").EndGroup().AddIf(false, "d", 1);
    EXPECT_EQ(event.ToJson(), R"({"a":1,"g":{"b":"x","h":{"c":true}}})");
    EXPECT_EQ(event.ParametersCount(), 4) << "a replaced one counts again";
    std::string flat;
    for (const auto& [key, text] : event.FlattenToStrings()) flat += key + "=" + text + " ";
    EXPECT_EQ(flat, "a=1 g_b=x g_h_c=True ");
    // "a" already holds a value, so it can't become a group.
    EXPECT_THROW(event.StartGroup("a"), std::exception);
    EXPECT_TRUE(event.IsAvailableSendType(AnalyticsType::AppsFlyer));
    EXPECT_FALSE(event.IsAvailableSendType(AnalyticsType::BI));
}

}  // namespace
}  // namespace analytics
