/*
 * Compiles one pair of GLSL sources into a program, either plain or with extras, and sets its
 * uniforms. The vertex stage hands on each point's offset from the middle of its shape, and the
 * fragment stage turns that into a distance to the edge, which fades the colour. NeedsExtras tells
 * from a clip and a material which build they need; Use then takes the same two. All but
 * NeedsExtras calls OpenGL and needs a current context.
 */
#include "engine/render/Shader.h"

#include <GLES3/gl3.h>
#include <algorithm>
#include <array>
#include <stdexcept>
#include <string>

#include "engine/render/DrawList.h"

namespace engine {
namespace {

// In a frame 800 wide, pixel 0 lands on -1, 400 on 0 and 800 on 1. Colours leave multiplied by
// their alpha, so scaling all four channels fades them.
constexpr const char* VertexShader = R"(
uniform vec2 frameSize;
layout(location = 0) in vec2 pixel;
layout(location = 1) in vec2 texel;
layout(location = 2) in vec4 shape;  // offset, half size
layout(location = 3) in vec3 look;   // radius, line, whether there is a texture
layout(location = 4) in vec4 color;
out vec2 vTexel;
out vec2 vOffset;
flat out vec2 vHalfSize;
flat out vec3 vLook;
out vec4 vColor;
void main() {
    vTexel = texel;
    vOffset = shape.xy;
    vHalfSize = shape.zw;
    vLook = look;
    vColor = vec4(color.rgb * color.a, color.a);
    gl_Position = vec4(pixel / frameSize * 2.0 - 1.0, 0.0, 1.0);
}
)";

// distanceTo is negative inside the rounded rectangle, 0 on its edge and positive outside. With
// half size (50, 20) and radius 10, the offset (50, 0) gives the corner (10, -10), so 0 + 10 - 10
// = 0, which is half covered. For a line of 3, the distances 0 and -3 both become 0, the two edges
// of the ring, and -1.5 between them stays full. A half width of 0 skips this.
constexpr const char* FragmentShader = R"(
precision highp float;
uniform sampler2D picture;
uniform sampler2D gradientMap;
uniform int effect;       // 1: shades of a colour, 2: gradient map
uniform vec4 themeColor;
uniform vec4 clip;        // centre and half size of the clip
uniform float clipRadius;
uniform bool cutsShape;   // writes the stencil, so only what can be seen may count
in vec2 vTexel;
in vec2 vOffset;
flat in vec2 vHalfSize;
flat in vec3 vLook;
in vec4 vColor;
out vec4 result;

float distanceTo(vec2 offset, vec2 halfSize, float radius) {
    vec2 corner = abs(offset) - halfSize + radius;
    return min(max(corner.x, corner.y), 0.0) + length(max(corner, 0.0)) - radius;
}

void main() {
    vec4 texel = vLook.z > 0.5 ? texture(picture, vTexel) : vec4(1.0);
    if (Extras && effect != 0 && texel.a > 0.0) {
        float light = dot(texel.rgb / texel.a, vec3(0.299, 0.587, 0.114));
        vec4 shade = effect == 1
            ? vec4(mix(themeColor.rgb * 0.5, mix(themeColor.rgb, vec3(1.0), 0.25), light), 1.0) * themeColor.a
            : textureLod(gradientMap, vec2(light, 0.5), 0.0);
        texel = shade * texel.a;
    }
    result = texel * vColor;
    if (vHalfSize.x > 0.0) {
        float away = distanceTo(vOffset, vHalfSize, vLook.x);
        if (vLook.y > 0.0) away = abs(away + vLook.y * 0.5) - vLook.y * 0.5;
        result *= clamp(0.5 - away, 0.0, 1.0);
    }
    if (Extras && clipRadius > 0.0) {
        result *= clamp(0.5 - distanceTo(gl_FragCoord.xy - clip.xy, clip.zw, clipRadius), 0.0, 1.0);
    }
    if (Extras && cutsShape && result.a < 0.5) discard;
}
)";

GLuint Compile(GLenum kind, const char* source, bool hasExtras) {
    // GLSL wants the version before anything else, so the source cannot name it itself. Extras is
    // a constant, which lets the compiler drop the branches behind it.
    const std::array parts = {"#version 300 es\nconst bool Extras = ", hasExtras ? "true;" : "false;",
                              source};
    const GLuint shader = glCreateShader(kind);
    glShaderSource(shader, parts.size(), parts.data(), nullptr);
    glCompileShader(shader);
    GLint isGood = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &isGood);
    if (!isGood) {
        char log[2000] = "";
        glGetShaderInfoLog(shader, sizeof(log), nullptr, log);
        throw std::runtime_error(std::string("A shader is wrong: ") + log);
    }
    return shader;
}

bool CutsShape(const Material& material) {
    return material.stencil.operation != StencilOperation::Keep;
}

}  // namespace

Shader::Shader(bool hasExtras) : _program(glCreateProgram()) {
    for (const GLuint shader : {Compile(GL_VERTEX_SHADER, VertexShader, hasExtras),
                                Compile(GL_FRAGMENT_SHADER, FragmentShader, hasExtras)}) {
        glAttachShader(_program, shader);
        glDeleteShader(shader);  // with the program
    }
    glLinkProgram(_program);
    _frameSize = glGetUniformLocation(_program, "frameSize");
    _effect = glGetUniformLocation(_program, "effect");
    _themeColor = glGetUniformLocation(_program, "themeColor");
    _clip = glGetUniformLocation(_program, "clip");
    _clipRadius = glGetUniformLocation(_program, "clipRadius");
    _cutsShape = glGetUniformLocation(_program, "cutsShape");
    // glUniform1i writes to the program in use, so this must come first. The sampler "picture"
    // keeps its default, unit 0.
    glUseProgram(_program);
    glUniform1i(glGetUniformLocation(_program, "gradientMap"), 1);
}

Shader::~Shader() {
    glDeleteProgram(_program);
}

bool Shader::NeedsExtras(const Clip& clip, const Material& material) {
    return clip.radius > 0 || material.gradientMap || material.themeColor || CutsShape(material);
}

// OpenGL ignores the uniforms that the plain shader does not have.
void Shader::Use(Vector2 frameSize, const Clip& clip, const Material& material) const {
    glUseProgram(_program);
    glUniform2f(_frameSize, frameSize.x, frameSize.y);
    const Vector2 center = clip.pixels.Center();
    const Vector2 half = clip.pixels.Size() / 2;
    glUniform4f(_clip, center.x, center.y, half.x, half.y);
    // A radius beyond half the shorter side would bend the distance formula: a clip of 40 x 30
    // with radius 24 gets 15.
    glUniform1f(_clipRadius, std::min({clip.radius, half.x, half.y}));
    glUniform1i(_cutsShape, CutsShape(material));
    // A gradient map wins if the material has a theme colour too.
    glUniform1i(_effect, material.gradientMap ? 2 : material.themeColor ? 1 : 0);
    // Without a theme colour the uniform keeps its old value, which effects 0 and 2 do not read.
    if (const auto& color = material.themeColor)
        glUniform4f(_themeColor, color->r, color->g, color->b, color->a);
}

}  // namespace engine
