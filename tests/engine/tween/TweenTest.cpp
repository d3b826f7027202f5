/*
 * Tests tweens and sequences by running a frame loop by hand and reading either the moved value or
 * a log of hook calls. Most tests move the x of a Dot, which owns its tweens and is their target
 * unless SetTarget names another. The last tests call easings and curves directly, without a loop.
 */
#include <fmt/format.h>
#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "engine/scene/World.h"
#include "engine/tween/Curve.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"

namespace engine {
namespace {

// Moves in a straight line unless told otherwise, so that expected values can be worked out in the
// head: half the time is half the way. The start is read through a function because a tween may
// begin long after the call.
struct Dot : Owner {
    float x = 0;
    ValueTween<float> MoveTo(float to, double duration) {
        return Animate(
                   this, [this] { return x; }, [this](float value) { x = value; }, to, duration)
            .SetEase(Ease::Linear);
    }
};

class TweenTest : public testing::Test {
protected:
    // Each frame lasts 0.1 s.
    void Frames(int count) {
        for (int i = 0; i < count; ++i) loop.RunFrame(0.1);
    }
    // Makes two parts of 0.1 s that move the dot to where it already stands, since just their
    // hooks matter, then a callback and the hooks of the sequence itself.
    Sequence LoggedSequence() {
        Sequence sequence(&dot);
        for (const char* name : {"a", "b"}) {
            sequence.Append(dot.MoveTo(dot.x, 0.1)
                                .OnStart(&dot, [this, name] { log += fmt::format("{}start ", name); })
                                .OnComplete(&dot, [this, name] { log += fmt::format("{}end ", name); })
                                .OnKill(&dot, [this, name] { log += fmt::format("{}kill ", name); }));
        }
        sequence.AppendCallback(&dot, [this] { log += "call "; });
        sequence.OnComplete(&dot, [this] { log += "end "; }).OnKill(&dot, [this] { log += "kill "; });
        return sequence;
    }

    FrameLoop loop;
    Tweens tweens{loop};
    Dot dot;
    std::string log;
};

TEST_F(TweenTest, StartsFromWhatItFindsAfterItsDelay) {
    dot.MoveTo(3, 0.2).SetDelay(0.2);
    Frames(1);
    // Changed while the delay still runs. The tween must take 1 as its start, so after the third
    // frame it is halfway from 1 to 3, at 2; a start read in the call would give 1.5.
    dot.x = 1;
    Frames(1);
    EXPECT_FLOAT_EQ(dot.x, 1);
    Frames(1);
    EXPECT_FLOAT_EQ(dot.x, 2);
    Frames(5);
    EXPECT_EQ(dot.x, 3);
}

TEST_F(TweenTest, FromSetsTheStartAtOnceAlsoInsideASequence) {
    Sequence(&dot).AppendInterval(0.3).Append(dot.MoveTo(1, 0.2).From(5));
    EXPECT_EQ(dot.x, 5);
    Frames(10);
    EXPECT_EQ(dot.x, 1);
}

TEST_F(TweenTest, RelativeEndIsTheWayFromTheStart) {
    dot.x = 10;
    // Each frame is one whole round, after which the dot stands at its start again. It is neither
    // at 10 - 360 = -350, nor do the rounds add up.
    dot.MoveTo(-360, 0.1).Relative().SetEndless();
    Frames(2);
    EXPECT_NEAR(dot.x, 10, 0.01);
    Frames(7);
    EXPECT_NEAR(dot.x, 10, 0.01);
}

TEST_F(TweenTest, WithoutDurationItTakesEffectInTheCallAndAwaitingItIsDone) {
    dot.MoveTo(1, 0);
    EXPECT_EQ(dot.x, 1);
    // The coroutine gets the dot as a parameter and captures nothing: the lambda is gone after
    // this statement, but parameters live on with the coroutine.
    dot.Start([](Dot& self) -> Task<> {
        co_await self.MoveTo(2, 0);
        self.x += 1;
    }(dot));
    EXPECT_EQ(dot.x, 3);
    // In a sequence, a tween without duration waits for its turn.
    Sequence(&dot).AppendInterval(0.1).Append(dot.MoveTo(7, 0));
    EXPECT_EQ(dot.x, 3);
    Frames(2);
    EXPECT_EQ(dot.x, 7);
}

TEST_F(TweenTest, WholeNumbersRoundHalfToEven) {
    int value = 0;
    Animate(&dot, 0, 5, 0.2, [&](int now) { value = now; }).SetEase(Ease::Linear);
    Frames(1);
    // Halfway from 0 to 5 is 2.5, which goes to the even 2; rounding up would give 3.
    EXPECT_EQ(value, 2);
}

TEST_F(TweenTest, HooksOfASequenceRunInOrder) {
    // The handle is dropped right away, but the sequence runs on. The kill hooks of the parts wait
    // until the whole sequence has ended.
    EXPECT_DOUBLE_EQ(LoggedSequence().Length(), 0.2);
    Frames(5);
    EXPECT_EQ(log, "astart aend bstart bend call end akill bkill kill ");
}

TEST_F(TweenTest, ThreeWaysToStopByTarget) {
    // A kill also reaches the part that has not started. Completing runs the rest through in
    // order, and Skip leaves out the appended callback but not the hooks of the parts.
    for (const auto& [stop, expected] : std::vector<std::pair<std::function<void()>, std::string>>{
             {[&] { KillTweens(&dot); }, "astart akill bkill kill "},
             {[&] { CompleteTweens(&dot); }, "astart aend bstart bend call end akill bkill kill "},
             {[&] { CompleteTweens(&dot, InnerCallbacks::Skip); },
              "astart aend bstart bend end akill bkill kill "}}) {
        log.clear();
        const Tween sequence = LoggedSequence();
        // Half of the first part, so it has started but not ended when the stop comes.
        loop.RunFrame(0.05);
        stop();
        EXPECT_EQ(log, expected);
        EXPECT_FALSE(sequence.IsActive());
    }
    Dot other;
    // With another target the tween no longer answers to its owner: KillTweens(&dot) passes it by,
    // and completing by the new target brings it to its end.
    dot.MoveTo(1, 1).SetTarget(&other);
    KillTweens(&dot);
    Frames(1);
    CompleteTweens(&other);
    EXPECT_EQ(dot.x, 1);
}

TEST_F(TweenTest, PartsStandWhereTheyWerePut) {
    Dot joined;
    Dot inserted;
    Sequence sequence(&dot);
    sequence.Append(dot.MoveTo(1, 0.2)).Append(dot.MoveTo(3, 0.2)).Join(joined.MoveTo(2, 0.2));
    // The prepended interval shifts what is already there by 0.1 s. The dot then moves from 0.1 to
    // 0.3 and from 0.3 to 0.5, the joined one along with the second move, and the inserted one
    // from 0.2 to 0.3.
    sequence.Insert(0.1, inserted.MoveTo(1, 0.1)).PrependInterval(0.1);
    EXPECT_DOUBLE_EQ(sequence.Length(), 0.5);
    std::string shown;
    for (int i = 0; i < 6; ++i) {
        Frames(1);
        // The x of the dot is doubled so that its halves print as whole digits: at 0.2 s it stands
        // at 0.5 and shows 1.
        shown += fmt::format("{:.0f}{:.0f}{:.0f} ", dot.x * 2, joined.x, inserted.x);
    }
    EXPECT_EQ(shown, "000 100 201 411 621 621 ");
}

TEST_F(TweenTest, EndlessSequenceBeginsAnew) {
    int calls = 0;
    Sequence(&dot)
        .AppendCallback(&dot, [&] { ++calls; })
        .Append(dot.MoveTo(1, 0.1))
        .Append(dot.MoveTo(0, 0.1))
        .SetEndless();
    std::string shown;
    for (int i = 0; i < 6; ++i) {
        Frames(1);
        shown += fmt::format("{:.0f}", dot.x);
    }
    EXPECT_EQ(shown, "101010");
    // A round takes 0.2 s, so rounds begin at 0, 0.2, 0.4 and 0.6 s; the sixth frame already opens
    // the fourth.
    EXPECT_EQ(calls, 4);
}

TEST_F(TweenTest, EaseOfASequenceMapsItsTimeAndPartsKeepTheirs) {
    Sequence(&dot).Append(dot.MoveTo(100, 0.4)).SetEase(Ease::InQuad);
    Frames(2);
    // At half the time the ease gives 0.5 * 0.5 = 0.25, and the part, still linear, is then a
    // quarter of the way to 100.
    EXPECT_NEAR(dot.x, 25, 0.01);
}

TEST_F(TweenTest, EndsWithWhatItMovesAndFreesTheAwaiter) {
    auto mark = MakeOwned<Dot>();
    int hooks = 0;
    // The tween belongs to mark although its target is dot, so it ends with mark. The second hook
    // belongs to mark too and is gone by then, which leaves hooks at 1 instead of 101.
    Tween tween = mark->MoveTo(1, 1).SetTarget(&dot).OnKill(&dot, [&] { ++hooks; }).OnKill(mark.get(), [&] {
        hooks += 100;
    });
    dot.Start([](Tween waited, std::string& text) -> Task<> {
        co_await waited;
        text += "free";
    }(tween, log));
    Frames(1);
    mark.reset();
    EXPECT_EQ(hooks, 1);
    Frames(1);
    EXPECT_EQ(log, "free");
}

TEST_F(TweenTest, CancelledTokenStopsItOrLetsItJump) {
    Dot jumping;
    CancellationSource source;
    // Both ways of waiting go on normally after the cancel, so both write to the log. StoppedBy
    // leaves the value after one frame at 0.1, CompletedBy jumps to the end.
    auto wait = [](Dot& self, CancellationToken token, bool jumps, std::string& text) -> Task<> {
        const auto tween = self.MoveTo(1, 1);
        if (jumps) {
            co_await tween.CompletedBy(token);
        } else {
            co_await tween.StoppedBy(token);
        }
        text += "on ";
    };
    dot.Start(wait(dot, source.Token(), false, log));
    dot.Start(wait(jumping, source.Token(), true, log));
    Frames(1);
    source.Cancel();
    Frames(1);
    EXPECT_EQ(log, "on on ");
    EXPECT_NEAR(dot.x, 0.1, 0.001);
    EXPECT_EQ(jumping.x, 1);
}

TEST_F(TweenTest, StandsStillWithTimeScaleZero) {
    dot.MoveTo(1, 0.2);
    Frames(1);
    tweens.SetTimeScale(0);
    Frames(5);
    EXPECT_FLOAT_EQ(dot.x, 0.5f);
}

TEST_F(TweenTest, FailureStopsOnlyTheTweenThatFails) {
    const LogCapture capture;
    Animate(&dot, 0.0f, 1.0f, 1, [](float) { throw std::runtime_error("oh"); });
    dot.MoveTo(1, 0.1);
    Frames(3);
    // Three frames pass but one exception is logged, so the tween ends with its first failure.
    EXPECT_EQ(capture.Count(LogKind::Exception), 1);
    EXPECT_EQ(dot.x, 1);
}

TEST_F(TweenTest, MovesNodes) {
    World world;
    Node& node = Node::Create("node");
    node.SetAnchoredPosition({10, 20});
    Punch(node, {15, 0}, 0.5);
    Hop(node, 10, 1, 0.4);
    RotateBy(node, -360, 0.4);
    float left = 10;
    // Four steps make 0.2 s, half of the hop and thus its top: 20 + 10 = 30. The punch, meanwhile,
    // must have swung back beyond its start at 10.
    for (int i = 0; i < 4; ++i) {
        loop.RunFrame(0.05);
        left = std::min(left, node.AnchoredPosition().x);
    }
    EXPECT_LT(left, 5);
    EXPECT_FLOAT_EQ(node.AnchoredPosition().y, 30);
    EXPECT_NE(std::fmod(node.LocalRotation(), 360), 0);
    Frames(4);
    EXPECT_EQ(node.AnchoredPosition(), (Vector2{10, 20}));
    MoveXTo(node, 0, 1);
    // Nothing is checked after this: the next frame just has to get by with a tween whose node is
    // destroyed.
    node.Destroy();
    Frames(1);
}

TEST(EaseTest, BeginsAtZeroAndEndsAtOne) {
    // The numbers below are places in the enum, so a value put in between shifts them, and
    // OutBounce has to stay the last. The tolerance of 0.26 admits a quadratic ease, which is at
    // 0.25 in the middle.
    for (int i = 0; i <= static_cast<int>(Ease::OutBounce); ++i) {
        const Easing easing(static_cast<Ease>(i));
        EXPECT_NEAR(easing(0), 0, 1e-6) << i;
        EXPECT_NEAR(easing(1), 1, 1e-6) << i;
        // An in-ease lags behind, an out-ease leads; those between meet in the middle.
        const bool isSymmetric = i == 0 || i == 3 || i == 7;
        const bool isIn = i == 1 || i == 5 || i == 8;
        EXPECT_NEAR(easing(0.5f), isSymmetric ? 0.5f : isIn ? 0.0f : 1.0f, isSymmetric ? 1e-6 : 0.26) << i;
    }
    EXPECT_NEAR(Easing::Punch(7, 1)(1), 0, 1e-6);
    // Without elasticity a punch does not swing to the other side of its start.
    EXPECT_GE(Easing::Punch(7, 0)(0.2f), 0);
    // Each of two hops takes half the time, so the first reaches its top at a quarter.
    EXPECT_FLOAT_EQ(Easing::Hops(2)(0.25f), 1);
    EXPECT_EQ(Easing::Hops(2)(1), 0);
}

TEST(CurveTest, HonoursTheWeightsOfItsKeys) {
    // The shape of a title's ribbon: steep ends that reach only a hundredth of the way.
    const Curve ribbon({{0, 0, 0, 30, 0, 0.01f}, {0.5f, 0.25f}, {1, 0, -30, 0, 0.01f, 0}});
    float peak = 0;
    // The samples include 0.5, where the middle key has the value 0.25. Ignoring the small weights
    // would let the slope of 30 lift the curve far above it.
    for (int i = 0; i <= 100; ++i) peak = std::max(peak, ribbon.Evaluate(static_cast<float>(i) / 100));
    EXPECT_NEAR(peak, 0.25f, 0.001f);
    EXPECT_EQ(ribbon.Evaluate(-1), 0);

    const Curve plain({{0, 0, 0, 1}, {2, 2, 1, 0}});
    // Both slopes are 1 and the keys lie on a line of slope 1, so the curve between them is
    // straight.
    EXPECT_NEAR(plain.Evaluate(0.5f), 0.5f, 1e-5);
}

}  // namespace
}  // namespace engine
