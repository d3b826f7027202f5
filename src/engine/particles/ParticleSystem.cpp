/*
 * Runs a particle effect on a node: each frame it advances the simulation and turns the living
 * particles into the quads of one mesh. Play, Stop and StopAndClear reach down the node tree,
 * while Emit and SetParticles change this effect alone. Emit, SetParticles and LateUpdate mark the
 * mesh after they touch the particles, and BuildMesh reads them afresh. Emitter and AddParticle go
 * by the same flag, as both must agree on the space in which the particles fly.
 */
#include "engine/particles/ParticleSystem.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/async/FrameLoop.h"
#include "engine/render/Sprite.h"
#include "engine/scene/Node.h"

namespace engine {
namespace {

// Each particle has four vertices, and vertex indices have 16 bits.
constexpr std::size_t MostDrawn = 16383;

float Radians(float degrees) {
    return degrees * std::numbers::pi_v<float> / 180;
}

}  // namespace

void ParticleSystem::Play() {
    for (ParticleSystem* effect : GetNode().FindAllDown<ParticleSystem>()) {
        if (effect->IsActive()) effect->_simulation.Play(effect->Emitter());
    }
}

void ParticleSystem::Stop() {
    for (ParticleSystem* effect : GetNode().FindAllDown<ParticleSystem>()) effect->_simulation.Stop();
}

void ParticleSystem::StopAndClear() {
    for (ParticleSystem* effect : GetNode().FindAllDown<ParticleSystem>()) {
        effect->_simulation.Stop();
        // Going through SetParticles also marks the mesh. LateUpdate would not do it any more, as
        // it returns early once the simulation is stopped and empty.
        effect->SetParticles({});
    }
}

bool ParticleSystem::IsStopped() const {
    return std::ranges::all_of(GetNode().FindAllDown<ParticleSystem>(),
                               [](const ParticleSystem* effect) { return effect->_simulation.IsStopped(); });
}

void ParticleSystem::Emit(int count) {
    _simulation.Emit(count, Emitter());
    MarkMesh();
}

void ParticleSystem::SetParticles(std::span<const Particle> particles) {
    _simulation.Replace(particles);
    MarkMesh();
}

Affine ParticleSystem::Emitter() const {
    // Particles that move along live in the node's own space, where the emitter is the identity.
    return _movesAlong ? Affine() : GetNode().WorldMatrix();
}

void ParticleSystem::WhenEnabled() {
    Graphic::WhenEnabled();
    if (_playsAtOnce) _simulation.Play(Emitter());
}

void ParticleSystem::WhenDisabled() {
    _simulation.Stop();
    _simulation.Clear();
}

void ParticleSystem::LateUpdate() {
    // The step that removes the last particle still reaches MarkMesh below; only the frame after
    // it returns here.
    if (_simulation.IsStopped()) return;
    _simulation.Step(static_cast<float>(FrameLoop::Current().Delta()), Emitter());
    MarkMesh();
}

void ParticleSystem::BuildMesh(Mesh& mesh) {
    const std::span<const Particle> particles = Particles();
    if (particles.empty()) return;
    // The sprite is rasterised once for the largest size and shrunk for the others.
    const float largest = std::max(startSize.min, startSize.max);
    Vector2 shape{0.5F, 0.5F};
    if (_sprite && _sprite->isShape) {
        mesh.Use({.size = {largest, largest}, .radius = _sprite->radius, .line = _sprite->line});
    } else if (_sprite) {
        // Size means height, and the width follows the picture: one of 64 by 32 gives half sizes
        // of 1 and 0.5.
        shape.x *= _sprite->size.x / _sprite->size.y;
        const float height = largest * std::max(PixelsPerUnit(), 0.01F);
        const auto pixels = [](float length) { return std::max(1, static_cast<int>(std::ceil(length))); };
        mesh.Use(_sprite->FillFor(pixels(height * shape.x * 2), pixels(height)));
    }
    // Snapping would stretch the whole mesh to its bounds, which change as the particles fly.
    mesh.snap = Snap::None;
    for (const Particle& particle : particles.first(std::min(particles.size(), MostDrawn))) {
        AddParticle(mesh, particle, shape);
    }
}

void ParticleSystem::AddParticle(Mesh& mesh, const Particle& particle, Vector2 halfSize) const {
    // Infinity divided by infinity is not a number, and a lifetime of 0 would divide by zero, so
    // these keep the age 0.
    const bool isEndless = !std::isfinite(particle.startLifetime) || particle.startLifetime <= 0;
    const float age =
        isEndless ? 0 : std::clamp(1 - particle.remainingLifetime / particle.startLifetime, 0.0F, 1.0F);
    float alpha = 1;
    // Age runs from 0 at birth to 1 at death. With a fadeIn of 0.2, an age of 0.05 gives an alpha
    // of 0.25. A fade of 0 fails the comparison, so it is never divided by.
    if (age < fadeIn) alpha = age / fadeIn;
    if (1 - age < fadeOut) alpha = std::min(alpha, (1 - age) / fadeOut);
    Color color = GetColor() * particle.color;
    color.a *= alpha;

    const Vector2 size = halfSize * (particle.startSize * Lerp(1.0F, endSize, age));
    const float turn = Radians(particle.rotation);
    const Vector2 right = Vector2{std::cos(turn), std::sin(turn)} * size.x;
    // Tumbling shortens the height by the cosine: to half at 60 degrees, to nothing at 90, and
    // beyond that the picture is upside down.
    const Vector2 up =
        Vector2{-std::sin(turn), std::cos(turn)} * (size.y * std::cos(Radians(particle.tumble)));
    const Vector2 middle = particle.position;
    const auto place = [&](Vector2 point) { return _movesAlong ? point : GetNode().ToLocal(point); };

    const int first = static_cast<int>(mesh.vertices.size());
    mesh.AddVertex(place(middle - right - up), color, {0, 0});
    mesh.AddVertex(place(middle - right + up), color, {0, 1});
    mesh.AddVertex(place(middle + right + up), color, {1, 1});
    mesh.AddVertex(place(middle + right - up), color, {1, 0});
    mesh.AddTriangle(first, first + 1, first + 2);
    mesh.AddTriangle(first + 2, first + 3, first);
}

}  // namespace engine
