/*
 * Draws a list of batches with OpenGL into the window's frame, limited to the rectangle that
 * differs from the list drawn last. `Begin` hands out the list to fill; `End` compares it, swaps
 * it in, uploads its points and draws batch after batch. `State` owns the shaders, the buffers and
 * the frame for layers, and brings textures into graphics memory when a batch needs them.
 */
#include "engine/render/Painter.h"

#include <GLES3/gl3.h>
#include <cmath>
#include <optional>

#include "engine/render/Atlas.h"
#include "engine/render/ChangedArea.h"
#include "engine/render/Frame.h"
#include "engine/render/Shader.h"
#include "engine/render/Texture.h"
#include "engine/render/Window.h"

namespace engine {
namespace {

GLenum CompareOf(StencilCompare compare) {
    // Our comparisons are listed in the same order as OpenGL's.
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

void DrawOnlyIn(const Rect& pixels) {
    // Rounds the edges and not the size, so neighbours that share an edge neither overlap nor
    // leave a gap. An area from 0.4 to 2.6 covers pixels 0 up to 3, while its width of 2.2 would
    // round to 2.
    const auto pixel = [](float value) { return static_cast<GLint>(std::lround(value)); };
    const GLint x = pixel(pixels.x), y = pixel(pixels.y);
    glScissor(x, y, std::max(0, pixel(pixels.Right()) - x), std::max(0, pixel(pixels.Top()) - y));
}

void SetStencil(const Material& material) {
    const Stencil& stencil = material.stencil;
    if (stencil == Stencil()) {
        glDisable(GL_STENCIL_TEST);
    } else {
        glEnable(GL_STENCIL_TEST);
        glStencilFunc(CompareOf(stencil.compare), stencil.reference, stencil.readMask);
        // Pixels that fail the test leave the stencil as it is; only those that pass apply the
        // operation.
        glStencilOp(GL_KEEP, GL_KEEP, OperationOf(stencil.operation));
        glStencilMask(stencil.writeMask);
    }
    const GLboolean writes = material.writesColor ? GL_TRUE : GL_FALSE;
    glColorMask(writes, writes, writes, writes);
}

// Allocates graphics memory for the bound texture.
void MakeRoom(int width, int height, bool isShrunk) {
    // A full chain halves the longer side down to 1: 256 by 64 pixels need 1 + 8 = 9 levels.
    const int levels = isShrunk ? 1 + static_cast<int>(std::log2(std::max(width, height))) : 1;
    glTexStorage2D(GL_TEXTURE_2D, levels, GL_RGBA8, width, height);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, isShrunk ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
}

}  // namespace

struct Painter::State : std::enable_shared_from_this<Painter::State> {
    Shader plain{false};
    Shader withExtras{true};
    GLuint layout = 0;
    GLuint points = 0;
    GLuint indices = 0;
    std::optional<Frame> layer;

    // A texture's copy in the graphics memory; it goes with the texture or with the painter.
    struct Copy {
        std::weak_ptr<State> painter;
        GLuint id = 0;
        ~Copy() {
            // A texture may outlive the painter. Its id is then left alone, because it has a
            // meaning only in the context it was made in.
            if (!painter.expired()) glDeleteTextures(1, &id);
        }
    };

    State() { DescribePoints(); }
    ~State() {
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
        // The vertex array remembers this binding, so `Start` gets the index buffer back with the
        // layout. It has to bind the point buffer itself.
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices);
        const auto describe = [](GLuint place, GLint count, GLenum type, std::size_t offset) {
            glEnableVertexAttribArray(place);
            // Bytes are normalised, so a colour channel of 255 reaches the shader as 1.
            glVertexAttribPointer(place, count, type, type == GL_UNSIGNED_BYTE, sizeof(Point),
                                  reinterpret_cast<const void*>(offset));
        };
        describe(0, 2, GL_FLOAT, offsetof(Point, pixel));
        describe(1, 2, GL_FLOAT, offsetof(Point, texel));
        // One attribute spans `offset` and `halfSize`, and the next spans `radius`, `line` and
        // `hasTexture`. These fields must stay next to each other and in this order in `Point`.
        describe(2, 4, GL_FLOAT, offsetof(Point, offset));
        describe(3, 3, GL_FLOAT, offsetof(Point, radius));
        describe(4, 4, GL_UNSIGNED_BYTE, offsetof(Point, color));
    }

    void Start(const DrawList& list, const Rect& changed) {
        glBindVertexArray(layout);
        glBindBuffer(GL_ARRAY_BUFFER, points);
        const auto fill = [](GLenum buffer, const auto& values) {
            glBufferData(buffer, static_cast<GLsizeiptr>(values.size() * sizeof(values[0])), values.data(),
                         GL_STREAM_DRAW);
        };
        fill(GL_ARRAY_BUFFER, list.Points());
        fill(GL_ELEMENT_ARRAY_BUFFER, list.Indices());
        glEnable(GL_BLEND);
        // Takes colours as already multiplied by alpha: red (0.5, 0, 0, 0.5) over white gives (1,
        // 0.5, 0.5).
        glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
        glEnable(GL_SCISSOR_TEST);
        Clear(list.Background(), changed);
    }

    void Clear(const Color& color, const Rect& changed) {
        // Clearing obeys the scissor and the write masks. The scissor keeps the picture outside
        // the changed area, and the masks are opened because an earlier batch may have closed
        // them.
        DrawOnlyIn(changed);
        glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
        glStencilMask(0xFF);
        glClearColor(color.r, color.g, color.b, color.a);
        glClear(GL_COLOR_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
    }

    void StartLayer(const Frame& frame, const Rect& changed) {
        const bool fits = layer && layer->Width() == frame.Width() && layer->Height() == frame.Height();
        // The size must match because the layer borrows the frame's stencil. Clearing the layer
        // below therefore clears that stencil too.
        if (!fits) layer.emplace(frame.Width(), frame.Height(), &frame);
        layer->Bind();
        glActiveTexture(GL_TEXTURE0);
        glBindTexture(GL_TEXTURE_2D, 0);  // no picture may be read while it is drawn on
        Clear({0, 0, 0, 0}, changed);
    }

    // Makes the graphics memory hold what the texture shows now.
    void Bind(GLenum unit, Texture& texture);
};

void Painter::State::Bind(GLenum unit, Texture& texture) {
    glActiveTexture(unit);
    auto copy = std::static_pointer_cast<Copy>(texture._inGraphicsMemory);
    // If the painter that made the copy is gone, the lock gives null, which also differs from
    // `this`, so the copy is made anew.
    const bool isNew = !copy || copy->painter.lock().get() != this;
    if (isNew) {
        // The pixels were lost with an earlier window, so the file is decoded again.
        auto picture = texture._patches.empty() ? DecodePicture(texture._encoded) : std::nullopt;
        if (picture) texture.Hold(std::move(*picture));
        copy = std::make_shared<Copy>();
        copy->painter = weak_from_this();
        glGenTextures(1, &copy->id);
        texture._inGraphicsMemory = copy;
    }
    glBindTexture(GL_TEXTURE_2D, copy->id);
    // This storage cannot be resized, so it is made once per copy, and before any patch is written
    // into it.
    if (isNew) MakeRoom(texture._heldWidth, texture._heldHeight, !texture._isAtlasPage);
    // Taking the patches out leaves the list empty, so each is uploaded once and later calls
    // merely bind the texture.
    for (const auto& [x, y, picture] : std::exchange(texture._patches, {})) {
        glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, picture.width, picture.height, GL_RGBA, GL_UNSIGNED_BYTE,
                        picture.pixels.data());
    }
    // The smaller levels are computed from the first, which the patches have just filled.
    if (isNew && !texture._isAtlasPage) glGenerateMipmap(GL_TEXTURE_2D);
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
    const Rect changed = ChangedArea(_shown, _next);
    // Returns before the swap, so `_shown` still describes what was drawn last and the next
    // comparison starts from it.
    if (changed.width * changed.height == 0) return false;
    std::swap(_next, _shown);

    _window.GetFrame().Bind();
    _state->Start(_shown, changed);
    // A batch starts where the one before it ended. With ends at 6 and 18, the second draws 12
    // indices from byte 24.
    std::uint32_t start = 0;
    auto place = DrawList::Place::Frame;
    bool hasLayers = false;
    for (const DrawList::Batch& batch : _shown.Batches()) {
        if (batch.place != place) {
            place = batch.place;
            hasLayers = true;
            if (place == DrawList::Place::Layer) {
                // All layers share one frame, which is cleared here, so a layer's picture has to
                // be drawn before the next layer starts.
                _state->StartLayer(_window.GetFrame(), changed);
            } else {
                _window.GetFrame().Bind();
            }
        }
        DrawOnlyIn(Intersection(batch.clip.pixels, changed));
        SetStencil(batch.material);
        const bool needsExtras = Shader::NeedsExtras(batch.clip, batch.material);
        (needsExtras ? _state->withExtras : _state->plain)
            .Use(_shown.PixelSize(), batch.clip, batch.material);
        if (batch.material.gradientMap) _state->Bind(GL_TEXTURE1, *batch.material.gradientMap);
        if (batch.texture) _state->Bind(GL_TEXTURE0, *batch.texture);
        if (batch.showsLayer) {
            glActiveTexture(GL_TEXTURE0);
            glBindTexture(GL_TEXTURE_2D, _state->layer->Colors());
        }
        glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(batch.end - start), GL_UNSIGNED_INT,
                       reinterpret_cast<const void*>(start * sizeof(std::uint32_t)));
        start = batch.end;
    }
    // Gives the layer's memory back as soon as a drawn list does without layers.
    if (!hasLayers) _state->layer.reset();
    glDisable(GL_SCISSOR_TEST);  // otherwise the scissor test would also cut what the window presents
    return true;
}

}  // namespace engine
