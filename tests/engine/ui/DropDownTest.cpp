/*
 * Plays a player's taps on a drop-down field built from a view, and checks the chosen value, the
 * open list and the notices sent.
 */
#include <gtest/gtest.h>

#include "engine/ui/Label.h"
#include "engine/ui/ViewStage.h"
#include "engine/ui/controls/DropDown.h"

namespace engine {
namespace {

// The list starts inactive. Its ground is larger than the screen and lies under the panel, so it
// catches taps beside the entries.
constexpr const char* DropDownView = R"(
    <node id="field" size="200 60">
      <Image/> <DropDown caption="#caption" list="#list" panel="#panel" item="#item"/>
      <node id="caption"><Label/></node>
      <node id="list" active="false">
        <Canvas order="5"/> <Raycaster/>
        <node id="ground" size="4000 4000"><Image/></node>
        <node id="panel" size="200 150">
          <node id="content" anchors="0 1 1 1" pivot="0.5 1" size="0 150">
            <VerticalLayout/>
            <node id="item" size="200 50"><Image/><DropDownItem label="#text"/>
              <node id="text"><Label/></node></node>
          </node>
        </node>
      </node>
    </node>)";

TEST(DropDown, LetsThePlayerChooseOnce) {
    ViewStage stage;
    auto& choice = *stage.Make(DropDownView).Find<DropDown>();
    std::string log;
    choice.ValueChanged.Subscribe(&stage.root, [&](int value) { log += std::to_string(value); });
    EXPECT_EQ(choice.Value(), -1);
    for (const char* text : {"one", "two", "three"}) choice.AddOption(text);
    // An index beyond the end is cut to the last option, 2, and no notice is sent: the log holds
    // nothing but the later "1".
    choice.SetValueWithoutNotice(7);
    EXPECT_EQ(choice.Value(), 2);

    stage.Tap({0, 0});
    EXPECT_TRUE(choice.IsOpen());
    // The field ends at -30 and the panel hangs below it. Entries are 50 high, so the middle of
    // the second is 75 further down.
    stage.Tap({0, -30 - 75});  // the second entry
    EXPECT_EQ(log, "1");
    EXPECT_FALSE(choice.IsOpen());
    EXPECT_EQ(choice.GetNode().FindNode("caption")->Find<Label>()->GetText(), "two");

    stage.Tap({0, 0});
    // Hits the ground above the field, which closes the list without a choice.
    stage.Tap({0, 400});
    EXPECT_FALSE(choice.IsOpen());
    stage.Tap({0, 0});
    // Choosing the value that is already set closes nothing new into the log: it is no change.
    stage.Tap({0, -30 - 75});
    EXPECT_EQ(log, "1");
    choice.ClearOptions();
    EXPECT_EQ(choice.Value(), -1);
}

}  // namespace
}  // namespace engine
