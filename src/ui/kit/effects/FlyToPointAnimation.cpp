/*
 * Plays a burst of particles by moving them by hand, frame by frame. `Play` ends the last flight,
 * emits new particles and copies them into a `Burst`, which `PlayFlight` takes through the
 * optional ring, the pauses and the flight. Each step changes the copies, and `Burst::Show` hands
 * them to the particle system. All waits share one token, so cancelling it ends the whole flight.
 */
#include "ui/kit/effects/FlyToPointAnimation.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <vector>

#include "engine/async/Waits.h"
#include "engine/base/Random.h"
#include "engine/particles/ParticleSystem.h"

namespace ui {
namespace {

using namespace engine;

// Seconds between the starts of two neighbours. The last of 10 particles starts 0.45 s after the
// first.
constexpr float TimeBetweenStarts = 0.05F;

float FrameTime() {
    return static_cast<float>(FrameLoop::Current().Delta());
}

// The particles of one play.
struct Burst {
    Ref<ParticleSystem> system;  // draws them
    CancellationToken token;
    std::vector<Particle> particles;

    // Draws the particles where they are now and waits for the next frame.
    NextFrame Show() const {
        system->SetParticles(particles);
        return NextFrame({.token = token});
    }
};

// Spreads the particles from the middle outwards, fast at first.
Task<> FormCircle(Burst& burst, Vector2 center, float radius, float duration) {
    constexpr float Circle = 2 * std::numbers::pi_v<float>;
    const float firstAngle = Random::Shared().Range(0.0F, Circle);
    // The particles share the full circle evenly, and the random first angle turns the whole ring.
    const float step = Circle / static_cast<float>(burst.particles.size());
    for (float time = FrameTime();; time += FrameTime()) {
        // Halfway through, `left` is 0.5 and the particles are already at 1 - 0.25 = 0.75 of the
        // radius.
        const float left = 1 - std::clamp(time / duration, 0.0F, 1.0F);
        float angle = firstAngle;
        for (Particle& particle : burst.particles) {
            particle.position =
                center + Vector2{std::cos(angle), std::sin(angle)} * (radius * (1 - left * left));
            angle += step;
        }
        co_await burst.Show();
        // The check comes after drawing, so the full ring is shown for a frame before the task
        // ends.
        if (time >= duration) co_return;
    }
}

// Returns a control point beside the straight path, on its upper side.
Vector2 CalculateControlPoint(Vector2 start, Vector2 end, float pathRatio, float curvature) {
    const Vector2 way = end - start;
    const float length = way.Length();
    if (length == 0) return start;
    const Vector2 side = way.x < 0 ? Vector2{way.y, -way.x} : Vector2{-way.y, way.x};
    // `side` is as long as the path and points upwards. From (0, 0) to (10, 0), with ratio 0.2 and
    // curvature 0.5, the point is at x = 2 and y between 0 and 5. A vertical path has no upper
    // side and stays straight.
    return start + way * pathRatio + side * (way.x == 0 ? 0 : Random::Shared().Range(0.0F, curvature));
}

struct Path {
    // This must stay declared before the control points, which are calculated from it during
    // construction.
    Vector2 start;
    Vector2 control1;
    Vector2 control2;
    Vector2 end;
    float startSize;

    Path(const Particle& particle, Vector2 end)
        : start(particle.position),
          control1(CalculateControlPoint(start, end, 0.2F, 0.5F)),
          control2(CalculateControlPoint(start, end, 0.8F, 0.25F)),
          end(end),
          startSize(particle.startSize) {}

    // A cubic Bézier curve: `t` = 0 gives the start and `t` = 1 the end.
    Vector2 Sample(float t) const {
        const float left = 1 - t;
        return start * (left * left * left) + control1 * (3 * left * left * t) +
               control2 * (3 * left * t * t) + end * (t * t * t);
    }
};

float CalculateProgress(float elapsed, float duration, const Curve& curve) {
    const float share = duration > 0 ? std::clamp(elapsed / duration, 0.0F, 1.0F) : 1;
    // The end of the time counts as arrival whatever the curve says. A curve that ends below 1
    // would otherwise keep `Fly` waiting forever.
    if (share == 1) return 1;
    return curve.Keys().empty() ? share * share * share : curve.Evaluate(share);
}

// Moves each particle along its own path until all have arrived. `paths` and `burst.particles`
// share their indices, so no particle may be removed or reordered meanwhile.
Task<> Fly(Burst& burst, Vector2 finish, float duration, Curve curve, float sizeRatio) {
    std::vector<Path> paths;
    for (const Particle& particle : burst.particles) paths.emplace_back(particle, finish);
    std::size_t arrived = 0;
    for (float elapsed = FrameTime(); arrived < paths.size(); elapsed += FrameTime()) {
        for (std::size_t i = 0; i < paths.size(); ++i) {
            Particle& particle = burst.particles[i];
            const float time = elapsed - static_cast<float>(i) * TimeBetweenStarts;
            // Later particles start later still, so none of them has begun either.
            if (time < 0) break;
            if (particle.remainingLifetime == 0) continue;
            const float progress = CalculateProgress(time, duration, curve);
            if (std::abs(1 - progress) < 0.000001F) {
                // A lifetime of 0 also marks the particle as arrived, so that later frames skip it
                // and it is counted once.
                particle.remainingLifetime = 0;
                ++arrived;
                continue;
            }
            particle.position = paths[i].Sample(progress);
            // With a ratio of 0.5, a particle of size 8 has size 6 halfway and nears 4 at the end.
            particle.startSize = paths[i].startSize * (1 - progress * sizeRatio);
        }
        co_await burst.Show();
    }
}

struct Flight {
    Vector2 center;
    Vector2 finish;
    float circleRadius;
    float duration;
    float delay;
    Curve curve;
    float sizeRatio;
};

// Both arguments are taken by value, so they live in the coroutine while the nested tasks refer to
// them.
Task<> PlayFlight(Burst burst, Flight flight) {
    const bool hasCircle = flight.circleRadius > 0;
    const WaitOptions options{.token = burst.token};
    try {
        if (hasCircle) {
            // With a ring, the duration is split into 0.2 for the ring, 0.05 for a pause and 0.75
            // for each particle's flight. The extra delay and the staggered starts come on top.
            co_await FormCircle(burst, flight.center, flight.circleRadius, flight.duration * 0.2F);
            co_await Delay(flight.duration * 0.05F, options);
        }
        if (flight.delay > 0) co_await Delay(flight.delay, options);
        co_await Fly(burst, flight.finish, flight.duration * (hasCircle ? 0.75F : 1), flight.curve,
                     flight.sizeRatio);
    } catch (const CancelledError&) {
        // The view went away, or the next play has begun.
    }
}

}  // namespace

Task<> FlyToPointAnimation::Play(Vector2 finishPosition, float circleRadius, float duration,
                                 float delayBeforeFly) {
    Dispose();
    // A cancelled source would end the new flight too, so it gets a fresh one.
    _cts = {};
    // Old particles are cleared before emitting, so that the copy below holds only the new burst.
    _particle->SetParticles({});
    _particle->Emit(_count);
    const std::span<const Particle> particles = _particle->Particles();
    return PlayFlight({_particle, _cts.Token(), {particles.begin(), particles.end()}},
                      {GetNode().Position(), finishPosition, circleRadius, duration, delayBeforeFly,
                       _flyCurve, _sizeRatio});
}

void FlyToPointAnimation::Dispose() {
    _cts.Cancel();
}

}  // namespace ui
