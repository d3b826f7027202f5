#pragma once

#include <string>

namespace engine {

// The one folder that holds all that the game keeps, side by side. Deleting the account empties `Data` and
// the preferences, so whatever belongs to the outside services lies beside them.
class RunFolder {
public:
    // Creates the folders that are missing, where it has the right to.
    explicit RunFolder(std::string root = UsersOwn());

    const std::string& Root() const { return _root; }
    std::string Data() const { return _root + "/data"; }
    std::string Preferences() const { return _root + "/prefs.db"; }
    std::string Cloud() const { return _root + "/cloud.db"; }
    std::string Services() const { return _root + "/services"; }
    std::string Gallery() const { return _root + "/gallery"; }
    std::string Shared() const { return _root + "/shared"; }
    std::string Logs() const { return _root + "/logs"; }

    // Empties `Data` for good: it takes no more files in this run. Spares a folder that the game did not
    // make.
    void EmptyData() const;

    // Returns the default folder, which lies in the user's data home.
    static std::string UsersOwn();

private:
    std::string _root;
};

}  // namespace engine
