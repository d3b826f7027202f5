/*
 * Pins down the life of nodes: which hooks run, and in what order, when a tree is switched on,
 * changed, moved or destroyed. Recorders write their hooks into one shared log, and TakeLog
 * returns and empties it, so a comparison sees only what has happened since the last call. A Stage
 * comes first in each test because it clears that log and provides the world and the frame loop.
 */
#include <gtest/gtest.h>

#include "Recorder.h"
#include "engine/async/Waits.h"
#include "engine/base/Log.h"

namespace engine {
namespace {

TEST(Node, CallsTheHooksOfATreeInOrder) {
    Stage stage;
    Node& root = Node::Create("root");
    // Switched off before anything is added, the tree can be built completely without a hook being
    // called; they follow parent first when it is switched on.
    root.SetActive(false);
    root.Add<Recorder>();
    Node& child = Node::Create("child", &root);
    child.Add<Recorder>();
    EXPECT_EQ(Recorder::TakeLog(), "");

    root.SetActive(true);
    // Switching on what is already on calls nothing, so each hook appears once below.
    root.SetActive(true);
    EXPECT_EQ(Recorder::TakeLog(), "root.created root.enabled child.created child.enabled");
    stage.Frame();
    EXPECT_EQ(Recorder::TakeLog(),
              "root.started child.started root.update child.update root.late child.late");

    root.SetActive(false);
    stage.Frame();
    root.SetActive(true);
    EXPECT_EQ(Recorder::TakeLog(), "root.disabled child.disabled root.enabled child.enabled");
    // Only the component is switched off here. It gets its disabled hook but no updates, while its
    // node stays active.
    child.Find<Recorder>()->SetEnabled(false);
    stage.Frame();
    EXPECT_EQ(Recorder::TakeLog(), "child.disabled root.update root.late");

    // The child's recorder is disabled already, so it goes straight to destroyed.
    root.Destroy();
    EXPECT_EQ(Recorder::TakeLog(), "root.disabled root.destroyed child.destroyed");
    stage.Frame();
    EXPECT_EQ(Recorder::TakeLog(), "");
}

TEST(Node, IsGoneAtOnceButItsRunningCodeMayFinish) {
    Stage stage;
    Node& root = Node::Create("root");
    Node& child = Node::Create("child", &root);
    Recorder& recorder = child.Add<Recorder>();
    // Its recorder never gets created or enabled, yet destroyed is still called when the parent
    // goes.
    Node::Create("never active", &child).SetActive(false);
    child.Child(0).Add<Recorder>();
    const Ref<Recorder> reference = &recorder;
    std::string seen;
    recorder.inside = [&](std::string_view hook) {
        if (hook != "update") return;
        // The node leaves the tree and its hooks run during this call, but the object stays until
        // the running update returns, so its name can still be read. The late update no longer
        // comes.
        recorder.GetNode().Destroy();
        seen = recorder.GetNode().Name();
    };
    Recorder::TakeLog();

    stage.Frame();
    EXPECT_EQ(seen, "child");
    EXPECT_EQ(Recorder::TakeLog(),
              "child.started child.update child.disabled child.destroyed never active.destroyed");
    EXPECT_FALSE(reference);
    EXPECT_EQ(root.ChildCount(), 0);
}

TEST(Node, KeepsEverybodyInStepWhenHooksChangeTheTree) {
    Stage stage;
    Node& root = Node::Create("root");
    root.SetActive(false);
    for (const char* name : {"a", "b", "c"}) Node::Create(name, &root).Add<Recorder>();
    Recorder& first = *root.Child(0).Find<Recorder>();
    first.inside = [&](std::string_view hook) {
        // The first child goes while the root is still switching on its children. The others move
        // up one place, and b must be neither skipped nor called twice.
        if (hook == "enabled") first.GetNode().Destroy();
    };
    Recorder& last = *root.Child(2).Find<Recorder>();
    last.inside = [&](std::string_view hook) {
        if (hook == "enabled") last.GetNode().SetActive(false);
    };

    root.SetActive(true);
    EXPECT_EQ(
        Recorder::TakeLog(),
        "a.created a.enabled a.disabled a.destroyed b.created b.enabled c.created c.enabled c.disabled");
    stage.Frame();
    EXPECT_EQ(Recorder::TakeLog(), "b.started b.update b.late");
}

TEST(Node, GoesOnWhenAHookFails) {
    Stage stage;
    const LogCapture log;
    Node& root = Node::Create("root");
    root.SetActive(false);
    root.Add<Recorder>().inside = [](std::string_view) { throw std::runtime_error("broken"); };
    root.Add<Recorder>();
    root.SetActive(true);
    EXPECT_EQ(Recorder::TakeLog(), "root.created root.created root.enabled root.enabled");
    // The first recorder notes each hook and then throws, once in created and once in enabled.
    // Both are logged, and the second recorder still gets its hooks.
    EXPECT_EQ(log.Count(LogKind::Exception), 2);
}

TEST(Node, MovesToAnotherParentInThreeWays) {
    Stage stage;
    Node& big = Node::Create("big");
    big.SetLocalScale(2);
    big.SetLocalRotation(90);
    big.SetPosition({100, 0});
    Node& node = Node::Create("node");
    node.SetPosition({10, 20});
    node.Add<Recorder>();
    Recorder::TakeLog();

    // Keeping the pose means countering the new parent: under a scale of 2 the local scale becomes
    // 0.5, so the node still appears at 1.
    node.SetParent(&big, Node::Keep::Pose);
    EXPECT_EQ(Recorder::TakeLog(), "node.moved");
    EXPECT_NEAR(node.Position().x, 10, 0.001);
    EXPECT_NEAR(node.Position().y, 20, 0.001);
    EXPECT_EQ(node.Scale(), (Vector2{1, 1}));
    EXPECT_EQ(node.Rotation(), 0);
    EXPECT_EQ(node.LocalScale(), (Vector2{0.5f, 0.5f}));

    // Only the position is kept now. The local scale of 0.5 stays as it is, and without the
    // parent's 2 the node really is half as large.
    node.SetParent(nullptr, Node::Keep::Position);
    EXPECT_NEAR(node.Position().y, 20, 0.001);
    EXPECT_EQ(node.Scale(), (Vector2{0.5f, 0.5f}));

    const Vector2 before = node.AnchoredPosition();
    // By default the anchored position keeps its numbers, so the node may appear elsewhere.
    node.SetParent(&big);
    EXPECT_EQ(node.AnchoredPosition(), before);
    EXPECT_THROW(big.SetParent(&node), std::logic_error);

    Node& hidden = Node::Create("hidden");
    hidden.SetActive(false);
    Recorder::TakeLog();
    node.SetParent(&hidden);
    EXPECT_EQ(Recorder::TakeLog(), "node.disabled");
}

TEST(Node, FindsComponentsAroundIt) {
    Stage stage;
    Node& root = Node::Create("root");
    Node& middle = Node::Create("middle", &root);
    Node& low = Node::Create("low", &middle);
    Recorder& high = root.Add<Recorder>();
    Recorder& deep = low.Add<Recorder>();
    EXPECT_EQ(middle.Find<Recorder>(), nullptr);
    EXPECT_EQ(middle.FindUp<Recorder>(), &high);
    EXPECT_EQ(middle.FindDown<Recorder>(), &deep);
    low.SetActive(false);
    EXPECT_EQ(middle.FindDown<Recorder>(Node::Among::Active), nullptr);
    EXPECT_EQ(root.FindAllDown<Recorder>().size(), 2u);
    high.Destroy();
    // The recorder on low still exists, but its node is inactive, and this search passes over it.
    EXPECT_EQ(stage.world.Find<Recorder>(), nullptr);
    EXPECT_EQ(stage.world.FindNode("low", Node::Among::All), &low);
}

TEST(Node, FreesItsTasksWithIt) {
    Stage stage;
    Node& node = Node::Create("node");
    Recorder& recorder = node.Add<Recorder>();
    int steps = 0;
    // The counter is a parameter because a coroutine keeps its parameters itself, while captures
    // stay in the lambda object.
    const auto count = [](int& steps) -> Task<> {
        for (;; ++steps) co_await NextFrame();
    };
    recorder.Start(count(steps));
    stage.Frame();
    node.Destroy();
    stage.Frame();
    // Start already runs to the first wait, so the frame before Destroy adds one step and the
    // frame after it adds none.
    EXPECT_EQ(steps, 1);
}

}  // namespace
}  // namespace engine
