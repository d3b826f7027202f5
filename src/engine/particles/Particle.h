#pragma once

#include <limits>
#include <string_view>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"

namespace engine {

struct Particle {
    static constexpr float Endless = std::numeric_limits<float>::infinity();

    Vector3 position;
    Vector3 velocity;
    float startSize = 1;
    float startLifetime = 1;
    float remainingLifetime = 1;  // seconds; 0 removes it
    float rotation = 0;           // degrees
    float spin = 0;               // degrees a second
    float tumble = 0;             // degrees by which it has turned over, towards the eye
    float tumbleSpeed = 0;
    Color color;
};

// How an effect emits its particles and what becomes of them. Lengths are world units, times seconds.
struct ParticleSettings {
    // Each particle gets its own value between the two.
    struct Range {
        float min = 0;
        float max = 0;
        friend bool operator==(const Range&, const Range&) = default;
    };
    // `Line` lies along the emitter's x axis and sends particles up its y axis; `Disc` sends them outwards.
    enum class Shape { Line, Disc };
    struct Burst {
        float time = 0;
        int count = 0;
        int cycles = 1;  // below 1 it still comes once
        float interval = 0.01F;

        static void Fields(auto& f) {
            f("time", &Burst::time);
            f("count", &Burst::count);
            f("cycles", &Burst::cycles);
            f("interval", &Burst::interval);
        }
    };

    Shape shape = Shape::Disc;
    float radius = 0;
    float spread = 0;  // degrees by which directions may differ, all in all
    Range lifetime = {1, 1};
    Range startSpeed;
    Range startSize = {10, 10};
    Range rotation;
    Range spin;
    Range tumble;
    float emissionRate = 0;  // a second
    Burst burst;
    int maxParticles = 1000;
    bool prewarm = false;  // starts as if it had played for a lifetime

    Vector2 gravity;
    float drag = 0;     // the share of its speed that a particle loses at first, a second
    float endSize = 1;  // times the size at birth
    float fadeIn = 0;   // shares of the lifetime
    float fadeOut = 0;
    std::vector<Color> colors;  // one is drawn by lot; white without any
};

// Reads a range such as "2 5", or a single value such as "3".
bool FromText(std::string_view text, ParticleSettings::Range& range);

}  // namespace engine
