/*
 * Tests how XML views and settings, written to a temporary folder, become live node trees with
 * filled components. The types at the top name their members in a static Fields function, which
 * hands name and member pointer to whatever visitor it is given. TemplateTest enters the classes,
 * and each test writes its files before it asks the library for a template and creates nodes from
 * it. The tests go from single fields to views built on other views, error texts, services bound
 * by a view, and copies of live nodes.
 */
#include <filesystem>
#include <gtest/gtest.h>
#include <map>

#include "Recorder.h"
#include "TempFolder.h"
#include "engine/container/Installer.h"
#include "engine/data/Files.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "engine/scene/Template.h"
#include "engine/tween/Curve.h"

namespace engine {
namespace {

enum class Pace { Slow, Fast };

// A plain value without an Owner base. Dialog keeps notes by value in a vector, and an <entry>
// names just the fields it sets, so the defaults here stand for the rest.
struct Note {
    std::string _text;
    float _size = 1;
    static void Fields(auto& f) {
        f("_text", &Note::_text);
        f("_size", &Note::_size);
    }
};

struct IShape {
    virtual ~IShape() = default;
    virtual int Corners() const = 0;
};
struct Triangle final : Owner, IShape {
    static void Fields(auto&) {}
    int Corners() const override { return 3; }
};
// An object that is no component but still refers to a node of the view, so references have to be
// resolved inside the elements of _shapes too. Corners counts two for each point: _points="6"
// gives 12.
struct Star final : Owner, IShape {
    int _points = 5;
    Ref<Node> _center;
    static void Fields(auto& f) {
        f("_points", &Star::_points);
        f("_center", &Star::_center);
    }
    int Corners() const override { return 2 * _points; }
};

struct ISpeaker {
    virtual ~ISpeaker() = default;
    virtual std::string Greet() = 0;
};

// Has two bases so that a Ref<ISpeaker> can be filled from the node that carries it. The text "-"
// tells a caption that no file has filled from one with a text.
struct Caption : Recorder, ISpeaker {
    std::string _text = "-";
    static void Fields(auto& f) {
        // A static Fields hides that of the base, so it must pass the visitor on itself; without
        // this call, whatever the base lists would stay unknown for this class.
        Recorder::Fields(f);
        f("_text", &Caption::_text);
    }
    std::string Greet() override { return _text; }
};

// Adds one field to Caption, so that a test can put it in the place of a Caption and see that the
// inherited _text survives.
struct Sign final : Caption {
    int _height = 0;
    static void Fields(auto& f) {
        Caption::Fields(f);
        f("_height", &Sign::_height);
    }
};

// Can refer to another Settings file, even in a circle. What Validate throws ends up as an error
// text behind the place of the faulty element.
struct Settings final : Owner, IValidated {
    int _days = 0;
    Ref<Settings> _next;
    static void Fields(auto& f) {
        f("_days", &Settings::_days);
        f("_next", &Settings::_next);
    }
    void Validate() override {
        if (_days < 0) throw std::runtime_error("there are no negative days");
    }
};

// Holds one field for each kind of value a file can fill: references to a node, a component and an
// interface, lists, a map with enum keys, values, objects made by class name, an optional, a
// curve, a colour, a view and shared settings. The order in Fields also sets the order in which
// errors about the fields are reported.
struct Dialog : Component {
    Ref<Node> _close;
    Ref<Caption> _title;
    Ref<ISpeaker> _greeter;
    std::vector<Ref<Caption>> _labels;
    std::map<Pace, float> _times;
    std::vector<Note> _notes;
    std::vector<std::shared_ptr<IShape>> _shapes;
    std::optional<Vector2> _place;
    Pace _pace = Pace::Slow;
    Curve _curve;
    Color _color;
    TemplateOf<Caption> _row;
    Ref<Settings> _settings;

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_close", &Dialog::_close);
        f("_title", &Dialog::_title);
        f("_greeter", &Dialog::_greeter);
        f("_labels", &Dialog::_labels);
        f("_times", &Dialog::_times);
        f("_notes", &Dialog::_notes);
        f("_shapes", &Dialog::_shapes);
        f("_place", &Dialog::_place);
        f("_pace", &Dialog::_pace);
        f("_curve", &Dialog::_curve);
        f("_color", &Dialog::_color);
        f("_row", &Dialog::_row);
        f("_settings", &Dialog::_settings);
    }
};

// The order of the members counts: folder refers to the path inside temporary, and library is
// built from folder, so both must come after what they use.
struct TemplateTest : testing::Test {
    const TempFolder temporary;
    const std::string& folder = temporary.Path();
    Stage stage;
    Library library{folder};
    Container container;

    // Runs anew for each test, so the same classes are entered repeatedly within one process.
    TemplateTest() {
        EnterClass<Caption>();
        EnterClass<Dialog>();
        EnterClass<Triangle>();
        EnterClass<Star>();
        EnterClass<Settings>();
        EnterClass<Sign>();
        EnterClass<Recorder>();
    }
    // The body runs before the members are destroyed, so the nodes go while the container and the
    // library they were made with still exist.
    ~TemplateTest() override { stage.world.Clear(); }

    // Takes the path without its ending and creates the folders above it first: "views/rows/Row"
    // becomes views/rows/Row.xml below the temporary folder.
    void Write(const std::string& path, std::string_view text) {
        CreateFolder(std::filesystem::path(folder + "/" + path).parent_path());
        WriteFile(folder + "/" + path + ".xml", text);
    }
    // Returns the error text of a view, or an empty string if its model can be built. The path of
    // the temporary folder differs between runs, so it is cut out wherever it occurs, with its
    // slash, and the expected texts can begin with "views/". Any other kind of exception passes
    // through and fails the test.
    std::string ErrorsOf(std::string_view view) {
        try {
            library.GetTemplate(view).Model();
            return "";
        } catch (const TemplateError& error) {
            std::string text = error.what();
            for (std::size_t at; (at = text.find(folder + "/")) != std::string::npos;) {
                text.erase(at, folder.size() + 1);
            }
            return text;
        }
    }
};

TEST_F(TemplateTest, FillsFieldsOfAllKinds) {
    // The two settings refer to each other, so loading must cope with a circle instead of
    // following it for ever.
    Write("settings/Week", R"(<Settings _days="7" _next="settings/Month"/>)");
    Write("settings/Month", R"(<Settings _days="30" _next="settings/Week"/>)");
    Write("views/rows/Row", R"(<template><node id="row"><Caption _text="a row"/></node></template>)");
    // References such as #close name nodes that come further down, so they can be resolved only
    // once the tree is known. Values come in several spellings: a map entry has its value as an
    // attribute or as its text, and _text of the second note is an element of its own.
    Write("views/Dialog", R"(
        <template>
          <node id="root" size="400 300">
            <Dialog _close="#close" _title="#title" _greeter="#title" _labels="#title #close" _pace="Fast"
                    _place="3 4" _curve="0 1, 1 5 0 0 0.3" _color="#FF000080" _row="rows/Row" _settings="settings/Week">
              <_times> <entry key="Slow" value="2.5"/> <entry key="Fast">0.5</entry> </_times>
              <_notes> <entry _text="one"/> <entry _size="3"><_text>two words</_text></entry> </_notes>
              <_shapes> <Triangle/> <Star _points="6" _center="#title"/> </_shapes>
            </Dialog>
            <node id="title" anchors="0 1 1 1" size="-20 50"><Caption _text="Hello"/></node>
            <node id="close" rect="10 20 30 40" active="false"><Caption enabled="false"/></node>
          </node>
        </template>)");

    const TemplateOf<Dialog> view = {library.GetTemplate("Dialog")};
    // The first copy is left unused on purpose. The references checked below must lead into the
    // second copy, not into the template or the copy made before.
    view.Create(container);
    Dialog& dialog = view.Create(container);
    Node& root = dialog.GetNode();
    EXPECT_EQ(dialog._close.Get(), &root.Child(1));
    EXPECT_EQ(&dialog._title->GetNode(), &root.Child(0));
    EXPECT_EQ(dialog._greeter->Greet(), "Hello");
    ASSERT_EQ(dialog._labels.size(), 2u);
    // The caption on the node "close" is disabled and its node inactive, yet the reference finds
    // it. Its file gives no text, so the default remains.
    EXPECT_EQ(dialog._labels[1]->_text, "-");
    EXPECT_EQ(dialog._times, (std::map<Pace, float>{{Pace::Slow, 2.5f}, {Pace::Fast, 0.5f}}));
    ASSERT_EQ(dialog._notes.size(), 2u);
    EXPECT_EQ(dialog._notes[1]._text, "two words");
    ASSERT_EQ(dialog._shapes.size(), 2u);
    EXPECT_EQ(dialog._shapes[1]->Corners(), 12);
    EXPECT_EQ(dynamic_cast<Star&>(*dialog._shapes[1])._center.Get(), &root.Child(0));
    EXPECT_EQ(dialog._place, (Vector2{3, 4}));
    EXPECT_EQ(dialog._pace, Pace::Fast);
    // The last key lies at time 1 with the value 5, which holds for later times as well. The fifth
    // number of a key is its inWeight.
    EXPECT_EQ(dialog._curve.Evaluate(2), 5);
    EXPECT_EQ(dialog._curve.Keys()[1].inWeight, 0.3f);
    // The last two hex digits are the alpha: 80 is 128 of 255.
    EXPECT_EQ(dialog._color, (Color{1, 0, 0, 128 / 255.0f}));
    EXPECT_EQ(dialog._row.Create(container, &root)._text, "a row");
    EXPECT_EQ(dialog._settings->_next->_days, 30);
    // Compares the objects, not their contents: the way from Week over Month leads back to the
    // same Week.
    EXPECT_EQ(dialog._settings->_next->_next, dialog._settings);

    // The anchors span the whole width of the root, so the size is added to it: 400 - 20 = 380.
    // They meet in height, where 50 stands as it is.
    EXPECT_EQ(root.Child(0).Size(), (Vector2{380, 50}));
    // A rect is counted from the upper left corner of the parent, downwards. The root reaches from
    // -200 to 200 and from -150 to 150, so the corner lies at -200 + 10 = -190 and 150 - 20 = 130.
    EXPECT_EQ(root.Child(1).WorldCorners()[1], (Vector2{-190, 130}));
    EXPECT_FALSE(root.Child(1).IsActiveInItself());
}

TEST_F(TemplateTest, BuildsOnOtherTemplates) {
    Write("views/Button", R"(
        <template>
          <node id="button" size="100 50">
            <Dialog _title="#label"/>
            <node id="label"><Caption _text="?"/></node>
          </node>
        </template>)");
    // A <use> takes over a view under a name of its own, and paths such as #play/label lead into
    // it. An <at> changes a node that the used view brings along, while a plain <node> adds one.
    Write("views/Menu", R"(
        <template>
          <node id="menu">
            <Dialog _title="#play/label" _labels="#play/label #quit/label"/>
            <use id="play" template="Button" pos="0 30">
              <at id="label" size="20 20"><Caption _text="Play"/><Recorder/></at>
              <node id="badge"/>
            </use>
            <use id="quit" template="Button"/>
          </node>
        </template>)");
    // Reaches through two levels: the label belongs to Button, which Menu uses as "quit".
    Write("views/Screen", R"(
        <template>
          <use id="screen" template="Menu"><at id="quit/label"><Caption _text="Leave"/></at></use>
        </template>)");
    Node& screen = library.GetTemplate("Screen").Create(container);
    EXPECT_EQ(screen.FindNode("play/label")->Find<Caption>()->_text, "Play");
    EXPECT_EQ(screen.FindNode("quit/label")->Find<Caption>()->_text, "Leave");
    // A Menu made on its own must not show the change that Screen made to it, so its second label
    // is still "?" below.
    Node& menu = library.GetTemplate("Menu").Create(container);
    const Dialog& dialog = *menu.Find<Dialog>();
    Node& play = menu.Child(0);
    EXPECT_EQ(play.Name(), "play");
    EXPECT_EQ(play.Size(), (Vector2{100, 50}));
    EXPECT_EQ(play.LocalPosition(), (Vector2{0, 30}));
    EXPECT_EQ(play.ChildCount(), 2);
    // Button set this reference as #label and Menu set its own as #play/label; both must arrive at
    // the same caption.
    EXPECT_EQ(play.Find<Dialog>()->_title, dialog._title);
    EXPECT_EQ(dialog._title->_text, "Play");
    // The <Caption> in the <at> fills the caption already there instead of adding another, so with
    // the new Recorder there are two components.
    EXPECT_EQ(play.Child(0).Components().size(), 2u);
    EXPECT_EQ(dialog._labels[1]->_text, "?");
}

TEST_F(TemplateTest, ADerivedComponentTakesThePlaceOfItsBase) {
    Write("views/Shop", R"(
        <template>
          <node id="shop">
            <Dialog _title="#shop" _labels="#shop"/> <Caption _text="Open"/> <Recorder/>
          </node>
        </template>)");
    // Sign derives from both Caption and Recorder, and the node has one of each. It must replace
    // the Caption, its nearer base.
    Write("views/Street", R"(
        <template> <node id="street"><use id="corner" template="Shop"><Sign _height="3"/></use></node> </template>)");
    EXPECT_EQ(ErrorsOf("Street"), "");
    const Node& shop = library.GetTemplate("Street").Create(container).Child(0);
    const auto signs = shop.FindAll<Caption>();
    ASSERT_EQ(signs.size(), 1u);
    EXPECT_EQ(signs[0]->_text, "Open");
    EXPECT_EQ(dynamic_cast<Sign&>(*signs[0])._height, 3);
    // The replacement keeps the place in the order of components, right after the Dialog, and
    // references made by Shop now lead to it.
    EXPECT_EQ(shop.Components()[1], signs[0]);
    EXPECT_EQ(shop.Find<Dialog>()->_title.Get(), signs[0]);
    EXPECT_EQ(shop.Find<Dialog>()->_labels[0].Get(), signs[0]);
}

TEST_F(TemplateTest, NamesFileAndLineOfEveryError) {
    Write("views/Self", "<template><node><use template=\"Self\"/></node></template>");
    // The inner <node> is never closed. What the parser says about it is left open below; just the
    // file and line are compared.
    Write("views/Broken", "<template>\n<node>\n</template>");
    Write("settings/Bad", "\n<Settings _days=\"-1\"/>");
    Write("views/Wrong",
          "<template>\n"
          "<node id=\"root\" colour=\"red\">\n"
          "  <Buton/>\n"
          "  <Dialog _close=\"#cloze\" _title=\"#empty\" _pace=\"Quick\" _curve=\"0 1 x\" _titel=\"x\"/>\n"
          "  <Dialog _row=\"rows/None\">\n"
          "    <_times> <entry value=\"1\"/>\n"
          "      <entry key=\"Fast\" value=\"1s\"/> </_times>\n"
          "    <_shapes> <Caption/> </_shapes>\n"
          "  </Dialog>\n"
          "  <node id=\"empty\"/> <node id=\"empty\"/>\n"
          "  <use template=\"None\"/>\n"
          "  <Dialog _settings=\"settings/Bad\"/>\n"
          "</node>\n"
          "</template>");
    EXPECT_EQ(ErrorsOf("Wrong"),
              "views/Wrong.xml:2: <node> has no 'colour'\n"
              "views/Wrong.xml:3: there is no component <Buton>\n"
              "views/Wrong.xml:10: there are two nodes 'empty'\n"
              "views/Wrong.xml:11: there is no view 'None'\n"
              "views/Wrong.xml:4: there is no node '#cloze'\n"
              "views/Wrong.xml:4: '#empty' is no Caption\n"
              "views/Wrong.xml:4: 'Quick' makes no sense for '_pace'\n"
              "views/Wrong.xml:4: '0 1 x' makes no sense for '_curve'\n"
              "views/Wrong.xml:4: <Dialog> has no '_titel'\n"
              "views/Wrong.xml:6: the entry has no key\n"
              "views/Wrong.xml:7: '1s' makes no sense for 'entry'\n"
              "views/Wrong.xml:8: the class is no IShape\n"
              "views/Wrong.xml:5: there is no view 'rows/None'\n"
              "views/Wrong.xml:12: settings/Bad.xml:2: there are no negative days");
    Write("views/Inner", "<template><node><node id=\"title\"/></node></template>");
    Write("views/Outer",
          "<template><use id=\"outer\" template=\"Inner\"><Dialog _title=\"#title\"/></use></template>");
    // A name inside a used view is not found without the id of the <use> before it, and the error
    // offers the full path.
    EXPECT_EQ(ErrorsOf("Outer"), "views/Outer.xml:1: there is no node '#title', but there is '#outer/title'");
    EXPECT_EQ(ErrorsOf("Self"), "views/Self.xml:1: the view 'Self' contains itself");
    EXPECT_TRUE(ErrorsOf("Broken").starts_with("views/Broken.xml:3: "));
    // Fits one entry for each failing file, however many errors it has: Self, Broken, Wrong, Outer
    // and the settings Bad. Inner is in order.
    EXPECT_EQ(library.CheckAll().size(), 5u);
}

// Keeps references to the dialog and the log, so both must outlive it. The log shows when the
// container makes, ticks and disposes of it.
struct Service final : IDisposable, ITickable {
    Service(Dialog& dialog, std::string& log) : dialog(dialog), log(log) { log += "made "; }
    void Tick() override { log += "tick "; }
    void Dispose() override { log += "disposed "; }
    Dialog& dialog;
    std::string& log;
};

struct BaseUser : Recorder {
    static void Fields(auto& f) {
        Recorder::Fields(f);
        f.Inject(&BaseUser::Construct);
    }
    void Construct(std::string& text) { text += "base "; }
};
struct User final : BaseUser {
    static void Fields(auto& f) {
        BaseUser::Fields(f);
        f.Inject(&User::Construct);
    }
    // Hides the Construct of the base rather than overriding it. Both are passed to Inject, the
    // base's first, so both run in that order.
    void Construct(Service& service, std::string& text) {
        text += "user ";
        dialog = &service.dialog;
    }
    Dialog* dialog = nullptr;
};

struct DialogInstaller final : Component, IInstaller {
    Ref<Dialog> _dialog;
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_dialog", &DialogInstaller::_dialog);
    }
    // The dialog must be bound as well, since the constructor of Service asks for it.
    void InstallBindings(Container& container) override {
        container.BindInstance(*_dialog);
        container.Bind<Service>();
    }
};

TEST_F(TemplateTest, AnInstallerGivesItsViewServicesOfItsOwn) {
    EnterClass<User>();
    EnterClass<DialogInstaller>();
    // The User stands before the installer on the same node and still gets the Service, so
    // bindings must be installed before anything is injected.
    Write("views/Screen", R"(
        <template>
          <node id="screen">
            <User/> <DialogInstaller _dialog="#inner"/>
            <node id="inner"><Dialog/></node>
            <node id="off" active="false"><User/></node>
          </node>
        </template>)");
    std::string log;
    container.BindInstance(log);
    Node& screen = library.GetTemplate("Screen").Create(container);
    // The Service is made when the first User::Construct asks for it, after the base's turn. The
    // second user gets the same one, so "made" occurs once, and it is served although its node is
    // inactive.
    EXPECT_EQ(log, "base made user base user ");
    EXPECT_EQ(screen.Find<User>()->dialog, screen.Child(0).Find<Dialog>());
    EXPECT_EQ(Recorder::TakeLog(), "screen.created screen.enabled");
    // The bindings belong to a scope of the view, and the container it was created with does not
    // learn of them.
    EXPECT_EQ(container.TryResolve<Service>(), nullptr);
    EXPECT_EQ(&screen.Child(0).Scope()->Resolve<Dialog>(), screen.Child(0).Find<Dialog>());

    log.clear();
    stage.Frame();
    screen.Destroy();
    stage.Frame();
    EXPECT_EQ(log, "tick disposed ");
    // The user on the inactive node was never created, enabled or started, but is still told of
    // its end.
    EXPECT_EQ(Recorder::TakeLog(),
              "screen.started screen.update screen.late screen.disabled screen.destroyed off.destroyed");
}

TEST_F(TemplateTest, ALiveViewCanBeCloned) {
    Node& root = Node::Create("root");
    Node& inner = Node::Create("inner", &root);
    // Lies outside the tree to be cloned, and also becomes the parent of the copy.
    Node& outside = Node::Create("outside");
    inner.SetSizeDelta({30, 40});
    inner.Add<Caption>()._text = "changed";
    auto& dialog = root.Add<Dialog>();
    dialog._title = inner.Find<Caption>();
    dialog._close = &outside;

    Node& copy = root.Clone(container, &outside);
    const auto& copied = *copy.Find<Dialog>();
    // A reference into the cloned tree is turned to the copy's own node, while _close, which leads
    // outside, stays as it was.
    EXPECT_EQ(copied._title.Get(), copy.Child(0).Find<Caption>());
    EXPECT_EQ(copied._title->_text, "changed");
    EXPECT_EQ(copied._close.Get(), &outside);
    EXPECT_EQ(copy.Child(0).Size(), (Vector2{30, 40}));
    EXPECT_TRUE(copied.IsActive());
}

}  // namespace
}  // namespace engine
