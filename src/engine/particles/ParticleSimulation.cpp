/*
 * Moves particles through time and adds new ones. Each step first moves the old particles and
 * removes the dead, then adds bursts and the steady stream, and stops playing once neither has
 * more to give; what is alive moves on regardless. Between steps `_births` keeps the fraction of a
 * particle still owed and `_bursts` the number of bursts already given, and `Play` resets both.
 * The emitter's transform counts only at birth.
 */
#include "engine/particles/ParticleSimulation.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <numbers>
#include <sstream>

namespace engine {
namespace {

constexpr float WarmingStep = 1 / 30.0F;
constexpr int MostWarmingSteps = 600;

// Turns from the x axis towards the y axis: {1, 0} by 90 degrees gives {0, 1}.
Vector2 Turned(Vector2 direction, float degrees) {
    const float angle = degrees * std::numbers::pi_v<float> / 180;
    const float c = std::cos(angle);
    const float s = std::sin(angle);
    return {direction.x * c - direction.y * s, direction.x * s + direction.y * c};
}

Vector2 Unit(Vector2 direction) {
    const float length = direction.Length();
    return length > 0 ? direction / length : Vector2{0, 1};
}

}  // namespace

bool FromText(std::string_view text, ParticleSettings::Range& range) {
    std::istringstream words{std::string(text)};
    std::string word;
    std::vector<float> values;
    while (words >> word) {
        float& value = values.emplace_back();
        const char* end = word.data() + word.size();
        // The whole word must be a number: "3x" stops at the x and is refused. `range` then stays
        // as it was.
        if (std::from_chars(word.data(), end, value).ptr != end) return false;
    }
    if (values.empty() || values.size() > 2) return false;
    // A single "3" is both first and last and gives {3, 3}.
    range = {values.front(), values.back()};
    return true;
}

void ParticleSimulation::Play(const Affine& emitter) {
    _isPlaying = true;
    _time = 0;
    _births = 0;
    _bursts = 0;
    const float lifetime = _settings.lifetime.max;
    // An endless lifetime cannot be played through in advance.
    if (!_settings.prewarm || !std::isfinite(lifetime)) return;
    // A lifetime of 40 seconds is held to 600 steps of 1/15 second each. One shorter than a step
    // gives 0 steps, and the division below is not reached.
    const int steps = std::min(static_cast<int>(lifetime / WarmingStep), MostWarmingSteps);
    for (int i = 0; i < steps; ++i) Step(lifetime / static_cast<float>(steps), emitter);
}

void ParticleSimulation::Emit(int count, const Affine& emitter) {
    GiveBirth(count, emitter, 0);
}

void ParticleSimulation::Step(float seconds, const Affine& emitter) {
    for (Particle& particle : _particles) Move(particle, seconds);
    std::erase_if(_particles, [](const Particle& particle) { return particle.remainingLifetime <= 0; });
    if (!_isPlaying) return;

    _time += seconds;
    const int bursts = BurstsUntil(_time);
    // A long step may span several bursts: if 1 was given and 4 are due, three come now.
    GiveBirth((bursts - _bursts) * _settings.burst.count, emitter, 0);
    _bursts = bursts;

    // At 50 a second and steps of 1/60, the first step owes 0.83 and bears none; the second
    // reaches 1.67, bears one and keeps 0.67.
    _births += _settings.emissionRate * seconds;
    const float born = std::floor(_births);
    _births -= born;
    GiveBirth(static_cast<int>(born), emitter, seconds);

    const bool isBurstOver = _settings.burst.count <= 0 || _bursts >= std::max(_settings.burst.cycles, 1);
    if (_settings.emissionRate <= 0 && isBurstOver) _isPlaying = false;
}

int ParticleSimulation::BurstsUntil(float time) const {
    const ParticleSettings::Burst& burst = _settings.burst;
    if (burst.count <= 0 || time < burst.time) return 0;
    const int cycles = std::max(burst.cycles, 1);
    if (cycles == 1 || burst.interval <= 0) return cycles;
    // With a start at 1, an interval of 0.5 and 5 cycles, time 2.2 gives 1 + 2 = 3 bursts.
    return std::min(cycles, 1 + static_cast<int>((time - burst.time) / burst.interval));
}

// `seconds` is the time over which the new particles are spread: without that a steady stream would come in
// lumps, one for each frame.
void ParticleSimulation::GiveBirth(int count, const Affine& emitter, float seconds) {
    // Whatever exceeds the room is dropped, not put off to a later step.
    const int room = std::max(0, _settings.maxParticles - static_cast<int>(_particles.size()));
    for (int i = 0; i < std::min(count, room); ++i) {
        Particle& particle = _particles.emplace_back(MakeParticle(emitter));
        if (seconds > 0) Move(particle, Random({0, seconds}));
    }
}

Particle ParticleSimulation::MakeParticle(const Affine& emitter) {
    Vector2 place{Random({-_settings.radius, _settings.radius}), 0};
    Vector2 direction{0, 1};
    if (_settings.shape == ParticleSettings::Shape::Disc) {
        direction = Turned({1, 0}, Random({0, 360}));
        // The root spreads places evenly over the area: 0.25 leads to half the radius, and that
        // inner disc has a quarter of the area.
        place = direction * (_settings.radius * std::sqrt(Random({0, 1})));
    }
    direction = Turned(direction, Random({-_settings.spread / 2, _settings.spread / 2}));

    Particle particle;
    particle.position = emitter * place;
    // The emitter's transform also shifts, so its origin is taken off again to leave a pure
    // direction. `Unit` then removes its scale, which would otherwise change the speed.
    particle.velocity = Unit(emitter * direction - emitter.origin) * Random(_settings.startSpeed);
    particle.startSize = Random(_settings.startSize);
    particle.startLifetime = particle.remainingLifetime = Random(_settings.lifetime);
    particle.rotation = Random(_settings.rotation);
    particle.spin = Random(_settings.spin);
    particle.tumbleSpeed = Random(_settings.tumble);
    if (!_settings.colors.empty()) particle.color = _settings.colors[_random() % _settings.colors.size()];
    return particle;
}

void ParticleSimulation::Move(Particle& particle, float seconds) const {
    particle.remainingLifetime -= seconds;
    particle.rotation += particle.spin * seconds;
    particle.tumble += particle.tumbleSpeed * seconds;
    particle.velocity += Vector3(_settings.gravity * seconds);
    // The exponential makes the loss independent of the frame rate: two half steps slow a particle
    // by the same factor as a whole one.
    particle.velocity = particle.velocity * std::exp(-_settings.drag * seconds);
    particle.position += particle.velocity * seconds;
}

void ParticleSimulation::Replace(std::span<const Particle> particles) {
    // Cleared first, so `particles` must not be a view of `_particles` itself.
    _particles.clear();
    std::ranges::copy_if(particles, std::back_inserter(_particles),
                         [](const Particle& particle) { return particle.remainingLifetime > 0; });
}

float ParticleSimulation::Random(ParticleSettings::Range range) {
    if (range.min == range.max) return range.min;  // also when both are endless
    // The distribution needs its lower bound first, so a range such as "5 2" is put in order here.
    return std::uniform_real_distribution<float>(std::min(range.min, range.max),
                                                 std::max(range.min, range.max))(_random);
}

}  // namespace engine
