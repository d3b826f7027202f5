/*
 * Steps the particle simulation without a stage, in frames of a sixtieth of a second, and counts
 * the living particles. Expected counts follow from rate, lifetime and burst times, with some
 * tolerance for the stream.
 */
#include <algorithm>
#include <cmath>
#include <gtest/gtest.h>

#include "engine/particles/ParticleSimulation.h"

namespace engine {
namespace {

constexpr float FrameLength = 1 / 60.0F;

int Alive(const ParticleSimulation& effect) {
    return static_cast<int>(effect.Particles().size());
}

void Pass(ParticleSimulation& effect, float seconds) {
    // Half a frame is taken off so that rounding in the sum cannot add a step: 0.05 seconds gives
    // exactly 3.
    for (float time = 0; time < seconds - FrameLength / 2; time += FrameLength) effect.Step(FrameLength, {});
}

TEST(ParticleSimulation, AStreamFillsItsAreaEvenlyAndStopsBySteps) {
    const ParticleSettings settings = {.shape = ParticleSettings::Shape::Line,
                                       .radius = 320,
                                       .lifetime = {10, 10},
                                       .startSpeed = {100, 100},
                                       .emissionRate = 20,
                                       .prewarm = true};
    // At 20 a second and 10 seconds of life, 200 particles are alive at once, and prewarm has them
    // there from the start. They rise from -500 at 100 a second, so half of them are above 0.
    ParticleSimulation stars(settings);
    stars.Play({.origin = {0, -500}});
    EXPECT_NEAR(Alive(stars), 200, 4);
    const auto inUpperHalf = std::ranges::count_if(stars.Particles(), [](const Particle& star) {
        EXPECT_LE(std::abs(star.position.x), 320);
        return star.position.y > 0;
    });
    EXPECT_NEAR(inUpperHalf, 100, 4);

    // Stopping ends the emission but not the particles: after 5 seconds the older half is gone,
    // and after 10 the rest.
    stars.Stop();
    EXPECT_FALSE(stars.IsStopped());
    Pass(stars, 5);
    EXPECT_NEAR(Alive(stars), 100, 4);
    Pass(stars, 5.1F);
    EXPECT_TRUE(stars.IsStopped());
}

TEST(ParticleSimulation, ABurstComesOnceAtItsTimeAndThenRests) {
    ParticleSettings settings = {.lifetime = {0.5F, 0.5F},
                                 .burst = {.time = 0.1F, .count = 40, .cycles = -1}};
    ParticleSimulation confetti(settings);
    // The second pass shows that Play starts the burst's time anew. Even with cycles at -1, the 40
    // particles come once.
    for (int play = 0; play < 2; ++play) {
        confetti.Play({});
        Pass(confetti, 0.05F);
        EXPECT_EQ(Alive(confetti), 0);
        EXPECT_FALSE(confetti.IsStopped());
        Pass(confetti, 0.1F);
        EXPECT_EQ(Alive(confetti), 40);
        Pass(confetti, 0.6F);
        EXPECT_TRUE(confetti.IsStopped());
    }

    // The simulation reads the caller's settings and keeps no copy, so these changes count from
    // the next Play. Bursts at 0 and 0.1 seconds give 20 particles, and the third at 0.2 is cut
    // from 30 to 25.
    settings.burst = {.count = 10, .cycles = 3, .interval = 0.1F};
    settings.maxParticles = 25;
    confetti.Play({});
    Pass(confetti, 0.15F);
    EXPECT_EQ(Alive(confetti), 20);
    Pass(confetti, 0.2F);
    EXPECT_EQ(Alive(confetti), 25) << "no more than allowed";
}

TEST(ParticleSimulation, OthersMayMoveAndRemoveParticles) {
    const ParticleSettings settings = {.lifetime = {Particle::Endless, Particle::Endless}};
    ParticleSimulation effect(settings);
    effect.Emit(3, {.origin = {7, 8}});
    std::vector<Particle> particles(effect.Particles().begin(), effect.Particles().end());
    EXPECT_EQ(particles[2].position, Vector3(7, 8));
    // A particle with no lifetime left is dropped, so the one at index 2 moves up to 1. The
    // endless ones outlast even a step of 1000 seconds.
    particles[0].remainingLifetime = 0;
    particles[2].position = {1, 2, 3};
    effect.Replace(particles);
    effect.Step(1000, {});
    ASSERT_EQ(Alive(effect), 2);
    EXPECT_EQ(effect.Particles()[1].position, Vector3(1, 2, 3));
    effect.Clear();
    EXPECT_TRUE(effect.IsStopped());
}

}  // namespace
}  // namespace engine
