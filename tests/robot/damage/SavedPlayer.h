#pragma once

#include <map>
#include <string>

#include "engine/data/json/Json.h"
#include "engine/data/preferences/PreferencesStamp.h"
#include "robot/Session.h"

namespace robot {

// All that is kept of a player who has used every feature: he has a history and trophies of each, last year's
// recap and friends, all events run, and a classic, a daily and a set level wait for him. Playing that takes
// long, so it is written down in player.json. `robot 'damage record'` plays and writes it anew.
struct SavedPlayer {
    using Values = std::map<std::string, engine::PreferenceValue>;

    static const SavedPlayer& Get();
    static void Record();

    // Replaces the folder with his run folder and returns the options that start a game on it.
    SessionOptions WriteTo(const std::string& folder) const;

    engine::Json& Settings() { return services["remote.json"]; }
    engine::Json& Cloud() { return services["cloud.json"]; }
    // Returns the path of the document with his progress.
    std::string Document() const;

    Values stored;
    // These values were stored only for a moment during his play: a battle in progress, a result not yet
    // shown.
    Values passing;
    engine::Json services;  // the files of the folder `services`, by their paths
};

// Stores the values the way the game itself would, so that the file still passes its integrity checks.
void StoreIn(const std::string& folder, const SavedPlayer::Values& values);
// Returns all preferences in the folder of a game that has ended.
SavedPlayer::Values StoredIn(const std::string& folder);

// Returns the defaults of the remote settings that are JSON, by their keys.
std::map<std::string, std::string> ShippedSettings();

// Returns the value as text; a number is written in digits.
std::string TextOf(const engine::PreferenceValue& value);

}  // namespace robot
