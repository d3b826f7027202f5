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

// Notes which sounds begin and when the phone vibrates, from its making on.
class Ear {
public:
    // After each frame, with its length.
    void Listen(double seconds);
    // What came since the last question, a line for each: "1.25 SfxNumber", "1.25 vibration light".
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
