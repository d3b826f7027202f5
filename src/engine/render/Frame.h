#pragma once

namespace engine {

// A picture in the graphics memory that can be drawn on. Its stencil holds the shapes of masks.
class Frame {
public:
    // A frame may borrow the stencil of another of the same size, as long as no mask is drawn on both at
    // once.
    Frame(int width, int height, const Frame* lender = nullptr);
    ~Frame();
    Frame(const Frame&) = delete;
    Frame& operator=(const Frame&) = delete;

    int Width() const { return _width; }
    int Height() const { return _height; }
    // From here on, OpenGL draws into this frame.
    void Bind() const;
    unsigned Id() const { return _frame; }
    // Returns the texture that holds the colours; its lowest row is the first.
    unsigned Colors() const { return _colors; }

private:
    int _width;
    int _height;
    unsigned _frame = 0;
    unsigned _colors = 0;
    unsigned _stencil = 0;  // 0 if it is borrowed
};

}  // namespace engine
