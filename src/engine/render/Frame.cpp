/*
 * Builds an offscreen framebuffer from a colour texture and a depth-stencil renderbuffer, its own
 * or one lent by another frame, and makes it the target of drawing. The constructor leaves the new
 * texture and framebuffer bound, so a caller that was drawing elsewhere has to bind its target
 * again.
 */
#include "engine/render/Frame.h"

#include <GLES3/gl3.h>
#include <stdexcept>

namespace engine {

Frame::Frame(int width, int height, const Frame* lender) : _width(width), _height(height) {
    glGenTextures(1, &_colors);
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, _colors);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, width, height);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
    if (!lender) {
        glGenRenderbuffers(1, &_stencil);
        glBindRenderbuffer(GL_RENDERBUFFER, _stencil);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH24_STENCIL8, width, height);
    }
    glGenFramebuffers(1, &_frame);
    glBindFramebuffer(GL_FRAMEBUFFER, _frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, _colors, 0);
    // With a lender, `_stencil` stays 0. The destructor then leaves the borrowed buffer alone,
    // since OpenGL ignores the name 0 when it deletes.
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER,
                              lender ? lender->_stencil : _stencil);
    if (glCheckFramebufferStatus(GL_FRAMEBUFFER) != GL_FRAMEBUFFER_COMPLETE) {
        throw std::runtime_error("A frame could not be made");
    }
}

Frame::~Frame() {
    glDeleteFramebuffers(1, &_frame);
    glDeleteTextures(1, &_colors);
    glDeleteRenderbuffers(1, &_stencil);
}

void Frame::Bind() const {
    glBindFramebuffer(GL_FRAMEBUFFER, _frame);
    glViewport(0, 0, _width, _height);
}

}  // namespace engine
