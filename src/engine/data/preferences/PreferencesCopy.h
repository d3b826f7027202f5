#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/data/preferences/PreferencesStamp.h"

namespace engine {

// A backup of all preferences, in a plain file that is replaced as a whole. It takes the place of a database
// that is damaged or cannot be opened.
class PreferencesCopy {
public:
    struct Content {
        PreferenceValues values;
        std::uint64_t revision = 0;
    };

    explicit PreferencesCopy(std::string path);

    // Returns nothing if the copy is missing or damaged. Damage is logged.
    std::optional<Content> Read();
    // Returns the revision that the file holds, as far as it is known.
    std::uint64_t Revision() const;

    // Adds a value to the bytes of a copy. The stamp is one of them.
    static void Append(std::string& bytes, std::string_view key, const PreferenceValue& value);
    // Neither way of writing replaces a newer copy. A failure is logged once.
    void Write(std::string_view bytes, std::uint64_t revision);
    void WriteInBackground(std::string bytes, std::uint64_t revision);

private:
    struct File;
    std::shared_ptr<File> _file;
};

}  // namespace engine
