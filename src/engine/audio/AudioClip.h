#pragma once

#include <atomic>
#include <cstdint>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// A sound of the game, `assets/sounds/NAME.ogg`. It is decoded when it is first heard.
class AudioClip {
public:
    static constexpr int SampleRate = 44100;

    static bool Exists(std::string_view name);
    // Returns null if there is no such sound. All who ask for a clip share it.
    static std::shared_ptr<const AudioClip> Find(std::string_view name);
    // Throws `std::runtime_error` when this is no sound of our sample rate in one or two channels.
    AudioClip(std::string name, std::string bytes);

    const std::string& Name() const { return _name; }
    double Length() const { return _length; }  // in seconds

    // Decoding takes a few milliseconds and happens once. Any thread may call.
    void Decode() const;
    bool IsDecoded() const { return _isDecoded.load(std::memory_order_acquire); }

    // One stereo sample of a decoded clip, each side from -1 to 1. Samples past the clip's end are silent.
    struct Sample {
        float left = 0;
        float right = 0;
    };
    Sample At(std::size_t index) const;
    std::size_t Count() const { return _samples.size() / static_cast<std::size_t>(_channels); }

private:
    std::string _name;
    int _channels = 1;
    double _length = 0;

    mutable std::once_flag _decoding;
    mutable std::string _bytes;  // until it is decoded
    mutable std::vector<std::int16_t> _samples;
    mutable std::atomic<bool> _isDecoded = false;
};

// Reads a clip's name in a field of a view or an asset. An empty name means no clip.
bool FromText(std::string_view name, std::shared_ptr<const AudioClip>& clip);

}  // namespace engine
