/*
 * Keeps each sound as compressed bytes until someone needs its samples, then swaps them for 16-bit
 * samples. The constructor opens the bytes just to check the format and learn the length, while
 * `Decode` reads them to the end, once. `Find` keeps what it has looked up, so the mixer, the
 * views and the assets share one clip per name. The file library reads from memory through
 * callbacks that move a position in the bytes.
 */
#include "engine/audio/AudioClip.h"

#include <algorithm>
#include <cstring>
#include <map>
#include <stdexcept>
#include <vorbis/vorbisfile.h>

#include "engine/base/Log.h"
#include "engine/data/Files.h"

namespace engine {

namespace {

// An Ogg Vorbis file in memory.
class VorbisReader {
public:
    // The library keeps `this` for its callbacks and the reader refers to the caller's string, so
    // the reader cannot be copied and the string must outlive it.
    explicit VorbisReader(const std::string& bytes) : _bytes(bytes) {
        const ov_callbacks callbacks{
            .read_func = Read, .seek_func = Seek, .close_func = nullptr, .tell_func = Tell};
        if (ov_open_callbacks(this, &_file, nullptr, 0, callbacks) != 0)
            throw std::runtime_error("is no sound");
    }
    ~VorbisReader() { ov_clear(&_file); }
    VorbisReader(const VorbisReader&) = delete;
    VorbisReader& operator=(const VorbisReader&) = delete;

    const vorbis_info& Info() { return *ov_info(&_file, -1); }
    double Length() { return ov_time_total(&_file, -1); }

    std::vector<std::int16_t> ReadAll() {
        std::vector<std::int16_t> samples;
        char part[16384];
        int stream = 0;
        // Asks for little-endian, signed values of 2 bytes. The size is in bytes over all
        // channels: 4096 bytes are 2048 values, or 1024 stereo samples.
        for (long size = 0; (size = ov_read(&_file, part, sizeof(part), 0, 2, 1, &stream)) > 0;) {
            const std::size_t count = samples.size();
            samples.resize(count + static_cast<std::size_t>(size) / 2);
            std::memcpy(&samples[count], part, static_cast<std::size_t>(size));
        }
        return samples;
    }

private:
    static std::size_t Read(void* target, std::size_t size, std::size_t count, void* self) {
        auto& reader = *static_cast<VorbisReader*>(self);
        const std::size_t part = std::min(size * count, reader._bytes.size() - reader._at);
        std::memcpy(target, reader._bytes.data() + reader._at, part);
        reader._at += part;
        return part / size;
    }
    static int Seek(void* self, ogg_int64_t offset, int from) {
        auto& reader = *static_cast<VorbisReader*>(self);
        // A negative offset works by unsigned wraparound: 20 back from 100 gives 80. A target
        // before the start wraps to a huge number, which the check below refuses.
        const std::size_t base = from == SEEK_SET ? 0 : from == SEEK_CUR ? reader._at : reader._bytes.size();
        const std::size_t at = base + static_cast<std::size_t>(offset);
        if (at > reader._bytes.size()) return -1;
        reader._at = at;
        return 0;
    }
    static long Tell(void* self) { return static_cast<long>(static_cast<VorbisReader*>(self)->_at); }

    const std::string& _bytes;
    std::size_t _at = 0;
    OggVorbis_File _file{};
};

std::string FileOf(std::string_view name) {
    return JoinPath({"assets/sounds", std::string(name) + ".ogg"});
}

}  // namespace

AudioClip::AudioClip(std::string name, std::string bytes) : _name(std::move(name)), _bytes(std::move(bytes)) {
    VorbisReader reader(_bytes);
    _channels = reader.Info().channels;
    _length = reader.Length();
    if (reader.Info().rate != SampleRate || _channels < 1 || _channels > 2) {
        throw std::runtime_error("needs 44100 samples a second in one or two channels");
    }
}

bool AudioClip::Exists(std::string_view name) {
    return FileExists(FileOf(name));
}

std::shared_ptr<const AudioClip> AudioClip::Find(std::string_view name) {
    static std::map<std::string, std::shared_ptr<const AudioClip>, std::less<>> clips;
    if (const auto known = clips.find(name); known != clips.end()) return known->second;
    std::shared_ptr<const AudioClip> clip;
    try {
        auto bytes = ReadFile(FileOf(name));
        if (bytes) clip = std::make_shared<const AudioClip>(std::string(name), std::move(*bytes));
    } catch (const std::exception& error) {
        LogError("the sound '" + std::string(name) + "' " + error.what());
    }
    // Null is kept too, so a missing or broken sound is read and logged once, not at each request.
    return clips.emplace(name, std::move(clip)).first->second;
}

void AudioClip::Decode() const {
    std::call_once(_decoding, [this] {
        _samples = VorbisReader(_bytes).ReadAll();
        _bytes = {};
        // Set last, with release order: a thread that sees true in `IsDecoded` also sees the
        // finished samples.
        _isDecoded.store(true, std::memory_order_release);
    });
}

AudioClip::Sample AudioClip::At(std::size_t index) const {
    if (index >= Count()) return {};
    constexpr float Full = 1.0f / 32768;
    const std::int16_t* sample = &_samples[index * static_cast<std::size_t>(_channels)];
    // In a stereo clip index 3 takes values 6 and 7. In a mono clip both sides take value 3, as
    // `_channels - 1` is 0.
    return {static_cast<float>(sample[0]) * Full, static_cast<float>(sample[_channels - 1]) * Full};
}

// Returns false just when a name was given and no clip was found.
bool FromText(std::string_view name, std::shared_ptr<const AudioClip>& clip) {
    clip = name.empty() ? nullptr : AudioClip::Find(name);
    return name.empty() || clip;
}

}  // namespace engine
