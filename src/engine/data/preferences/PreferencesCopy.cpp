/*
 * Turns preference values into a flat row of bytes and back, and keeps such a row in a file.
 * `Read` hands values out only if their stamp matches them, and remembers the revision it found.
 * Both ways of writing end in one locked function, which drops bytes that are no newer than the
 * revision it knows. Path, lock and revision live in a shared object, so a write that waits on a
 * worker keeps them alive after its owner is gone.
 */
#include "engine/data/preferences/PreferencesCopy.h"

#include <atomic>
#include <mutex>
#include <utility>

#include "engine/async/FrameLoop.h"
#include "engine/async/WorkerPool.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"

namespace engine {

namespace {

// The file is a row of key, kind and value. Numbers have four bytes, a text begins with its length.
enum class Kind : std::int32_t { Text = 1, Integer, Float };

template <class Number>
void Put(std::string& bytes, Number number) {
    bytes.append(reinterpret_cast<const char*>(&number), sizeof(number));
}

// "ab" takes six bytes: the length 2 in four of them, then the letters. Nothing ends a text, so it
// may contain zeros.
void PutText(std::string& bytes, std::string_view text) {
    Put(bytes, static_cast<std::uint32_t>(text.size()));
    bytes += text;
}

std::string_view TakeBytes(std::string_view& bytes, std::size_t count) {
    // The count may come from a damaged file, so it is compared before anything is cut or
    // allocated.
    if (count > bytes.size()) throw std::runtime_error("it ends too early");
    // With "abcdef" and 2, `bytes` becomes "cdef" and the old view, cut to two, gives "ab".
    return std::exchange(bytes, bytes.substr(count)).substr(0, count);
}

template <class Number>
Number Take(std::string_view& bytes) {
    Number number;
    TakeBytes(bytes, sizeof(number)).copy(reinterpret_cast<char*>(&number), sizeof(number));
    return number;
}

std::string TakeText(std::string_view& bytes) {
    return std::string(TakeBytes(bytes, Take<std::uint32_t>(bytes)));
}

PreferenceValue TakeValue(std::string_view& bytes) {
    switch (Take<Kind>(bytes)) {
        case Kind::Text:
            return TakeText(bytes);
        case Kind::Integer:
            return Take<std::int32_t>(bytes);
        case Kind::Float:
            return Take<float>(bytes);
    }
    throw std::runtime_error("a value is of no known kind");
}

}  // namespace

// This state is shared with the worker that writes.
struct PreferencesCopy::File {
    void Write(std::string_view bytes, std::uint64_t newRevision) {
        const std::lock_guard lock(guard);
        // Workers may finish in another order than they began: once 7 is written, a late 6 is
        // dropped.
        if (newRevision <= revision) return;
        try {
            WriteFile(path, bytes);
            // Set only after a write that worked, so after a failure the same revision can be
            // tried again.
            revision = newRevision;
            if (std::exchange(hasFailed, false)) LogInfo(path + " is written again");
        } catch (const FileError& error) {
            if (!std::exchange(hasFailed, true)) LogException(error, "will try again");
        }
    }

    const std::string path;
    std::mutex guard;
    // Atomic because `Revision` reads it without the lock.
    std::atomic<std::uint64_t> revision = 0;
    bool hasFailed = false;
};

PreferencesCopy::PreferencesCopy(std::string path) : _file(new File{std::move(path)}) {}

std::optional<PreferencesCopy::Content> PreferencesCopy::Read() {
    try {
        const std::optional<std::string> bytes = ReadFile(_file->path);
        if (!bytes) return std::nullopt;
        PreferenceValues values;
        for (std::string_view rest = *bytes; !rest.empty();) {
            // The key needs a statement of its own: the order in which arguments are evaluated is
            // not fixed, and the key's bytes come first.
            std::string key = TakeText(rest);
            values.emplace(std::move(key), TakeValue(rest));
        }
        const std::optional<std::uint64_t> revision = PreferencesStamp::Verify(values);
        if (!revision) throw std::runtime_error("it is not what was written");
        _file->revision = *revision;
        return Content{std::move(values), *revision};
    } catch (const std::exception& error) {
        LogError(_file->path + " is damaged: " + error.what());
        return std::nullopt;
    }
}

std::uint64_t PreferencesCopy::Revision() const {
    return _file->revision;
}

void PreferencesCopy::Append(std::string& bytes, std::string_view key, const PreferenceValue& value) {
    // A deleted value leaves no bytes: a copy expresses deletion by the key's absence.
    if (std::holds_alternative<std::monostate>(value)) return;
    PutText(bytes, key);
    if (const auto* text = std::get_if<std::string>(&value)) {
        Put(bytes, Kind::Text);
        PutText(bytes, *text);
    } else if (const auto* integer = std::get_if<std::int32_t>(&value)) {
        Put(bytes, Kind::Integer);
        Put(bytes, *integer);
    } else {
        Put(bytes, Kind::Float);
        Put(bytes, std::get<float>(value));
    }
}

void PreferencesCopy::Write(std::string_view bytes, std::uint64_t revision) {
    _file->Write(bytes, revision);
}

void PreferencesCopy::WriteInBackground(std::string bytes, std::uint64_t revision) {
    FrameLoop::Current().Workers().Run(
        [file = _file, bytes = std::move(bytes), revision] { file->Write(bytes, revision); });
}

}  // namespace engine
