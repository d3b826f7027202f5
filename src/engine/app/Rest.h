#pragma once

namespace engine {

// Tells when the loop may wait longer for the next frame: nobody has touched the game for a second, and
// nothing has moved. Times are seconds of the real clock.
class Rest {
public:
    // Call this for whatever the player does, and in each frame in which something moves.
    void Disturb(double now) { _begin = now + 1; }

    void EndFrame(double now, bool isDrawn) {
        // A clock that shows seconds draws a picture or two and stands still again.
        constexpr int MostForAClock = 3;
        _picturesInARow = isDrawn ? _picturesInARow + 1 : 0;
        if (_picturesInARow > MostForAClock) Disturb(now);
    }

    bool HasBegun(double now) const { return now >= _begin && _picturesInARow == 0; }

private:
    double _begin = 0;
    int _picturesInARow = 0;
};

}  // namespace engine
