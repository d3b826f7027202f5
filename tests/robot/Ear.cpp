/*
 * Finds new sounds by comparing the active players with those of the call before, and vibrations
 * by reading the captured log's new lines. Both are noted under a clock that sums the frame
 * durations.
 */
#include "robot/Ear.h"

#include <algorithm>
#include <fmt/format.h>

#include "core/audio/Sound.h"
#include "engine/base/EnumExtensions.h"
#include "engine/scene/World.h"

namespace robot {

using namespace engine;
using core::SoundType;

void Ear::Listen(double seconds) {
    _time += seconds;
    const std::vector<Sounding> before = std::exchange(_sounding, {});
    if (const auto* any = World::Current().Find<core::Sound>()) {
        for (const auto* player : any->GetNode().Parent()->FindAllDown<core::Sound>(Node::Among::Active)) {
            const Sounding sound = _sounding.emplace_back(player, player->Settings().SoundType);
            // A player that changes its sound type counts as a new start.
            if (std::ranges::count(before, sound) == 0)
                Note(EnumExtensions<SoundType>::ToString(sound.second));
        }
    }
    constexpr std::string_view Mark = "[Taptic]";
    for (const std::vector<LogLine> lines = _log.Lines(); _linesRead < lines.size(); ++_linesRead) {
        const std::string& line = lines[_linesRead].text;
        // The space after the mark stays: "[Taptic] light" becomes "vibration light".
        if (line.starts_with(Mark)) Note("vibration" + line.substr(Mark.size()));
    }
}

void Ear::Note(const std::string& what) {
    _heard += fmt::format("{:.2f} {}\n", _time, what);
}

}  // namespace robot
