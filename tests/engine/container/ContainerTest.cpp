/*
 * Tests a dependency container that reads what a constructor needs and supplies it from bindings,
 * explicit arguments and a parent container. Small greeter, clock and party types supply the
 * needs, and a further set provokes missing and circular ones. The last test records in a string
 * when the container calls its lifecycle hooks.
 */
#include <gtest/gtest.h>

#include "engine/container/Container.h"

namespace engine {
namespace {

struct IClock {
    virtual ~IClock() = default;
    virtual int Hour() const = 0;
};
struct IGreeter {
    virtual ~IGreeter() = default;
    virtual std::string Greet() const = 0;
};

struct WallClock final : IClock {
    explicit WallClock(int hour) : hour(hour) {}
    int Hour() const override { return hour; }
    int hour;
};
struct Polite final : IGreeter, Owner {
    // Polite is itself an IGreeter and asks for one; the need is Lazy, so it does not count as a
    // circle.
    explicit Polite(IClock& clock, const Lazy<IGreeter>&) : clock(clock) {}
    std::string Greet() const override { return clock.Hour() < 12 ? "good morning" : "good evening"; }
    IClock& clock;
};
struct Short final : IGreeter {
    std::string Greet() const override { return "hi"; }
};
struct Party {
    // Mixes three sources: a number passed to Create, every bound greeter, and the container that
    // does the creating.
    Party(int guests, const All<IGreeter>& greeters, Container& scope)
        : guests(guests), greeters(greeters), scope(scope) {}
    int guests;
    All<IGreeter> greeters;
    Container& scope;
};

struct A;
// A and B need each other by reference, so neither can be built first.
struct B {
    explicit B(A&) {}
};
struct A {
    explicit A(B&) {}
};

TEST(Container, ReadsTheNeedsOfAConstructorAndKeepsBindingOrder) {
    Container project;
    project.Bind<WallClock>().As<IClock>().With(9);
    project.Bind<Polite>().As<IGreeter>();
    // The scene falls back on the project, which is declared first and so outlives it.
    Container scene(&project);
    scene.Bind<Short>().As<IGreeter>().AsSelf();

    const auto party = scene.Create<Party>(3);
    EXPECT_EQ(party->guests, 3);
    EXPECT_EQ(&party->scope, &scene);
    // The scene's own greeters come before those of its parent.
    ASSERT_EQ(party->greeters.size(), 2u);
    EXPECT_EQ(party->greeters[0], &scene.Resolve<Short>());
    EXPECT_EQ(party->greeters[1]->Greet(), "good morning");
    EXPECT_EQ(&project.Resolve<IGreeter>(), party->greeters[1]);
    // Create builds a Party without binding it, so it cannot be resolved afterwards.
    EXPECT_EQ(scene.TryResolve<Party>(), nullptr);
}

struct Patient {
    // A lazy need for an unbound type still counts as missing when the wiring is checked.
    explicit Patient(const Lazy<Party>&) {}
};

TEST(Container, ShowsTheChainOfAMissingOrCircularNeed) {
    Container container;
    container.Bind<Patient>();
    container.Bind<Polite>();
    container.Bind<A>();
    container.Bind<B>();
    try {
        // One call gathers all the problems into a single error, so the text must name the missing
        // clock, the circle and the missing Party together.
        container.CheckWiring();
        FAIL();
    } catch (const WiringError& error) {
        const std::string text = error.what();
        EXPECT_TRUE(text.contains("missing: engine::(anonymous namespace)::Polite -> ")) << text;
        EXPECT_TRUE(text.contains("circular: ")) << text;
        EXPECT_TRUE(text.contains("missing: engine::(anonymous namespace)::Party\n")) << text;
    }
}

struct Hooked final : IInitializable, IDisposable, ITickable {
    Hooked(std::string* log, char name) : log(*log), name(name) {}
    void Initialize() override { log += name; }
    void Tick() override { log += '.'; }
    void Dispose() override { log += name; }
    std::string& log;
    char name;
};
struct Second final : IInitializable, IDisposable {
    explicit Second(std::string* log, Hooked&) : log(*log) {}
    void Initialize() override { log += '2'; }
    void Dispose() override { log += '2'; }
    std::string& log;
};

TEST(Container, RunsHooksInBindingOrderAndDisposesInReverse) {
    // Declared outside the block, because the container still writes to it through Dispose while
    // being destroyed.
    std::string log;
    {
        Container container;
        container.Bind<Second>().With(&log);
        container.Bind<Hooked>().With(&log, '1');
        container.Start();
        container.Tick();
    }
    // Second needs Hooked, yet it is initialized first because it was bound first: "21". The tick
    // adds ".", and disposal in reverse adds "12".
    EXPECT_EQ(log, "21.12");
}

}  // namespace
}  // namespace engine
