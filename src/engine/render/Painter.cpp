#include "engine/render/Painter.h"

#include <GLES3/gl3.h>
#include <stdexcept>
#include <string>

#include "engine/render/Atlas.h"
#include "engine/render/Texture.h"
#include "engine/render/Window.h"

namespace engine {
namespace {

constexpr const char* VertexShader = R"(#version 300 es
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

constexpr const char* FragmentShader = R"(#version 300 es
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
    if (effect != 0 && texel.a > 0.0) {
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
    if (clipRadius > 0.0) {
        result *= clamp(0.5 - distanceTo(gl_FragCoord.xy - clip.xy, clip.zw, clipRadius), 0.0, 1.0);
    }
    if (cutsShape && result.a < 0.5) discard;
}
)";

GLuint Compile(GLenum kind, const char* source) {
    const GLuint shader = glCreateShader(kind);
    glShaderSource(shader, 1, &source, nullptr);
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

GLenum CompareOf(StencilCompare compare) {
    // Both follow the same order.
    return GL_NEVER + static_cast<GLenum>(compare);
}

GLenum OperationOf(StencilOperation operation) {
    switch (operation) {
        case StencilOperation::Zero:
            return GL_ZERO;
        case StencilOperation::Replace:
            return GL_REPLACE;
        default:
            return GL_KEEP;
    }
}

}  // namespace

struct Painter::State : std::enable_shared_from_this<Painter::State> {
    GLuint program = 0;
    GLuint layout = 0;
    GLuint points = 0;
    GLuint indices = 0;
    GLint frameSize, effect, themeColor, clip, clipRadius, cutsShape;

    // A texture's copy in the graphics memory; it goes with the texture or with the painter.
    struct Copy {
        std::weak_ptr<State> painter;
        GLuint id = 0;
        ~Copy() {
            if (!painter.expired()) glDeleteTextures(1, &id);
        }
    };

    State() {
        const GLuint vertexShader = Compile(GL_VERTEX_SHADER, VertexShader);
        const GLuint fragmentShader = Compile(GL_FRAGMENT_SHADER, FragmentShader);
        program = glCreateProgram();
        glAttachShader(program, vertexShader);
        glAttachShader(program, fragmentShader);
        glLinkProgram(program);
        glDeleteShader(vertexShader);
        glDeleteShader(fragmentShader);
        frameSize = glGetUniformLocation(program, "frameSize");
        effect = glGetUniformLocation(program, "effect");
        themeColor = glGetUniformLocation(program, "themeColor");
        clip = glGetUniformLocation(program, "clip");
        clipRadius = glGetUniformLocation(program, "clipRadius");
        cutsShape = glGetUniformLocation(program, "cutsShape");
        glUseProgram(program);
        glUniform1i(glGetUniformLocation(program, "gradientMap"), 1);
        DescribePoints();
    }
    ~State() {
        glDeleteProgram(program);
        glDeleteVertexArrays(1, &layout);
        glDeleteBuffers(1, &points);
        glDeleteBuffers(1, &indices);
    }
    State(const State&) = delete;
    State& operator=(const State&) = delete;

    void DescribePoints() {
        using Point = DrawList::Point;
        glGenVertexArrays(1, &layout);
        glBindVertexArray(layout);
        glGenBuffers(1, &points);
        glGenBuffers(1, &indices);
        glBindBuffer(GL_ARRAY_BUFFER, points);
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices);
        const auto describe = [](GLuint place, GLint count, GLenum type, std::size_t offset) {
            glEnableVertexAttribArray(place);
            glVertexAttribPointer(place, count, type, type == GL_UNSIGNED_BYTE, sizeof(Point),
                                  reinterpret_cast<const void*>(offset));
        };
        describe(0, 2, GL_FLOAT, offsetof(Point, pixel));
        describe(1, 2, GL_FLOAT, offsetof(Point, texel));
        describe(2, 4, GL_FLOAT, offsetof(Point, offset));
        describe(3, 3, GL_FLOAT, offsetof(Point, radius));
        describe(4, 4, GL_UNSIGNED_BYTE, offsetof(Point, color));
    }

    void Start(const DrawList& list) {
        glUseProgram(program);
        glBindVertexArray(layout);
        glBindBuffer(GL_ARRAY_BUFFER, points);
        const auto fill = [](GLenum buffer, const auto& values) {
            glBufferData(buffer, static_cast<GLsizeiptr>(values.size() * sizeof(values[0])), values.data(),
                         GL_STREAM_DRAW);
        };
        fill(GL_ARRAY_BUFFER, list.Points());
        fill(GL_ELEMENT_ARRAY_BUFFER, list.Indices());
        glUniform2f(frameSize, list.PixelSize().x, list.PixelSize().y);
        glEnable(GL_BLEND);
        glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
        glDisable(GL_SCISSOR_TEST);
        glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
        glStencilMask(0xFF);
        const Color& background = list.Background();
        glClearColor(background.r, background.g, background.b, 1);
        glClear(GL_COLOR_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
        glEnable(GL_SCISSOR_TEST);
    }

    void Use(const Clip& area) const {
        const auto pixel = [](float value) { return static_cast<GLint>(std::lround(value)); };
        const GLint x = pixel(area.pixels.x), y = pixel(area.pixels.y);
        glScissor(x, y, std::max(0, pixel(area.pixels.Right()) - x),
                  std::max(0, pixel(area.pixels.Top()) - y));
        const Vector2 center = area.pixels.Center();
        glUniform4f(clip, center.x, center.y, area.pixels.width / 2, area.pixels.height / 2);
        glUniform1f(clipRadius, std::min({area.radius, area.pixels.width / 2, area.pixels.height / 2}));
    }

    void Use(const Material& material) const {
        const Stencil& stencil = material.stencil;
        if (stencil == Stencil()) {
            glDisable(GL_STENCIL_TEST);
        } else {
            glEnable(GL_STENCIL_TEST);
            glStencilFunc(CompareOf(stencil.compare), stencil.reference, stencil.readMask);
            glStencilOp(GL_KEEP, GL_KEEP, OperationOf(stencil.operation));
            glStencilMask(stencil.writeMask);
        }
        const GLboolean writes = material.writesColor ? GL_TRUE : GL_FALSE;
        glColorMask(writes, writes, writes, writes);
        glUniform1i(cutsShape, stencil.operation != StencilOperation::Keep);
        glUniform1i(effect, material.gradientMap ? 2 : material.themeColor ? 1 : 0);
        if (material.themeColor) {
            const Color& color = *material.themeColor;
            glUniform4f(themeColor, color.r, color.g, color.b, color.a);
        }
    }

    // Makes the graphics memory hold what the texture shows now.
    void Bind(GLenum unit, Texture& texture);
    static bool HasNews(const Texture& texture) { return texture._changedTo > texture._changedFrom; }
};

void Painter::State::Bind(GLenum unit, Texture& texture) {
    glActiveTexture(unit);
    auto copy = std::static_pointer_cast<Copy>(texture._inGraphicsMemory);
    const bool isNew = !copy || copy->painter.lock().get() != this;
    if (isNew) {
        copy = std::make_shared<Copy>();
        copy->painter = weak_from_this();
        glGenTextures(1, &copy->id);
        texture._inGraphicsMemory = copy;
        // An earlier window has taken the pixels with it.
        if (!texture._pixels) texture._pixels = DecodePicture(texture._encoded);
        texture._changedFrom = 0;
        texture._changedTo = texture._pixels ? texture._height : 0;
    }
    glBindTexture(GL_TEXTURE_2D, copy->id);
    if (!HasNews(texture)) return;
    if (isNew) {
        const bool isShrunk = !texture._keepsPixels;
        glTexStorage2D(
            GL_TEXTURE_2D,
            isShrunk ? 1 + static_cast<int>(std::log2(std::max(texture._width, texture._height))) : 1,
            GL_RGBA8, texture._width, texture._height);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, isShrunk ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    }
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, texture._changedFrom, texture._width,
                    texture._changedTo - texture._changedFrom, GL_RGBA, GL_UNSIGNED_BYTE,
                    texture._pixels->At(0, texture._changedFrom));
    texture._changedFrom = texture._changedTo = 0;
    if (texture._keepsPixels) return;
    glGenerateMipmap(GL_TEXTURE_2D);
    texture._pixels.reset();
}

Painter::Painter(Window& window) : _window(window), _state(std::make_shared<State>()) {
    Atlas::Shared().Renew();
}

Painter::~Painter() = default;

DrawList& Painter::Begin(const Color& background) {
    _next.Begin(_window.PixelSize(), background);
    return _next;
}

bool Painter::End() {
    bool hasNews = !_next.Shows(_shown);
    for (const DrawList::Batch& batch : _next.Batches()) {
        hasNews = hasNews || (batch.texture && State::HasNews(*batch.texture));
    }
    if (!hasNews) return false;
    std::swap(_next, _shown);

    _window.BindFrame();
    _state->Start(_shown);
    std::uint32_t start = 0;
    const DrawList::Batch* last = nullptr;
    for (const DrawList::Batch& batch : _shown.Batches()) {
        if (!last || last->clip != batch.clip) _state->Use(batch.clip);
        if (!last || last->material != batch.material) _state->Use(batch.material);
        if (batch.material.gradientMap) _state->Bind(GL_TEXTURE1, *batch.material.gradientMap);
        if (batch.texture) _state->Bind(GL_TEXTURE0, *batch.texture);
        glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(batch.end - start), GL_UNSIGNED_INT,
                       reinterpret_cast<const void*>(start * sizeof(std::uint32_t)));
        start = batch.end;
        last = &batch;
    }
    return true;
}

}  // namespace engine
