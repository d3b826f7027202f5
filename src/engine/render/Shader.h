#pragma once

#include "engine/base/Geometry.h"

namespace engine {

struct Clip;
struct Material;

// Gives the triangles of a draw list their colours.
//
// The extras are clips with round corners, masks and recoloured pictures. Few graphics have any, but a shader
// that knows them takes nearly twice as long for every pixel where OpenGL runs in software.
class Shader {
public:
    explicit Shader(bool hasExtras);
    ~Shader();
    Shader(const Shader&) = delete;
    Shader& operator=(const Shader&) = delete;

    static bool NeedsExtras(const Clip& clip, const Material& material);
    // Sets the shader up for what is drawn next. The picture is in the first texture unit, a gradient map in
    // the second.
    void Use(Vector2 frameSize, const Clip& clip, const Material& material) const;

private:
    unsigned _program;
    // The locations of the shader's uniforms.
    int _frameSize, _effect, _themeColor, _clip, _clipRadius, _cutsShape;
};

}  // namespace engine
