/*
 * Runs scenes and view pools on templates written into a temporary folder, with a Recorder on each
 * scene to show the order of events. The template's id becomes the node's name, which is how
 * scenes are told apart in the log.
 */
#include <gtest/gtest.h>

#include "Recorder.h"
#include "TempFolder.h"
#include "engine/data/Files.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/ViewPool.h"

namespace engine {
namespace {

struct ScenesTest : testing::Test {
    const TempFolder folder;
    Stage stage;
    Library library{folder.Path()};
    Container project;
    Scenes scenes{library, project};

    ScenesTest() {
        EnterClass<Recorder>();
        CreateFolder(folder / "views/scenes");
        for (const std::string name : {"Loading", "Game"}) {
            WriteFile(folder / "views/scenes/" + name + ".xml",
                      "<template><node id=\"" + name + "\"><Recorder/></node></template>");
        }
    }
    // This runs before any member is destroyed, so the nodes go while the scenes, the project and
    // the library still exist.
    ~ScenesTest() override { stage.world.Clear(); }
};

TEST_F(ScenesTest, TheNewSceneStandsBeforeTheOldOneEnds) {
    scenes.Open("Loading");
    Node& overlay = Node::Create("overlay", stage.world.FindNode("Loading"));
    // The overlay was made below the old scene, so surviving means becoming a root itself. The
    // other node made here goes with the scene.
    overlay.SurviveScenes();
    Node::Create("made by the old scene");
    scenes.Prepare("Game");
    EXPECT_EQ(Recorder::TakeLog(), "Loading.created Loading.enabled");

    scenes.Open("Game");
    EXPECT_EQ(Recorder::TakeLog(), "Game.created Game.enabled Loading.disabled Loading.destroyed");
    EXPECT_EQ(stage.world.Roots().size(), 2u);
    EXPECT_EQ(stage.world.Roots()[0], &overlay);
    stage.Frame();
    EXPECT_NEAR(scenes.SecondsOpen(), 0.02, 0.0001);

    // The failure comes before anything is closed, so the present scene stays open.
    EXPECT_THROW(scenes.Open("None"), TemplateError);
    EXPECT_EQ(stage.world.Roots().size(), 2u);
}

TEST_F(ScenesTest, PoolsHandOutTheLastViewThatCameBack) {
    const TemplateOf<Recorder> view = {library.GetTemplate("scenes/Game")};
    Node& parent = Node::Create("parent");
    using Pool = ViewPool<Recorder>;
    project.Bind<Pool>().With(view, Ref<Node>(&parent), 2);
    Pool& pool = project.Resolve<Pool>();
    std::vector<Recorder*> views;
    for (int i = 0; i < 3; ++i) views.push_back(&pool.Spawn());
    EXPECT_EQ(parent.ChildCount(), 3);
    EXPECT_FALSE(views[0]->GetNode().IsActiveInItself());
    for (Recorder* returned : views) pool.Despawn(*returned);
    // The pool keeps two views, so the third to come back is destroyed and views[1] is the last
    // one kept.
    EXPECT_EQ(parent.ChildCount(), 2);
    EXPECT_EQ(&pool.Spawn(), views[1]);
    // This view is destroyed while it waits in the pool, which must not hand it out afterwards.
    views[0]->GetNode().Destroy();
    EXPECT_NE(&pool.Spawn(), views[0]);
}

}  // namespace
}  // namespace engine
