#pragma once

#include <string>
#include <utility>
#include <vector>

#include "core/audio/SoundType.h"
#include "engine/base/Log.h"

namespace core {
class Sound;
}

namespace robot {

// Records which sounds start and when the phone vibrates, from the moment it is constructed.
class Ear {
public:
    // Call this after each frame, with the frame's duration.
    void Listen(double seconds);
    // Returns what was heard since the last call, a line for each: "1.25 SfxNumber", "1.25 vibration light".
    std::string TakeHeard() { return std::exchange(_heard, {}); }

private:
    using Sounding = std::pair<const core::Sound*, core::SoundType>;

    void Note(const std::string& what);

    double _time = 0;
    std::string _heard;
    std::vector<Sounding> _sounding;
    engine::LogCapture _log;
    std::size_t _linesRead = 0;
};

}  // namespace robot
