/*
 * Makes a uniquely named folder in the system's temporary directory and deletes it with its
 * contents at the end.
 */
#pragma once

#include <cstdlib>
#include <filesystem>
#include <string>

// An empty folder for one test.
class TempFolder {
public:
    TempFolder() {
        std::string pattern = std::filesystem::temp_directory_path() / "sudoku-XXXXXX";
        _path = mkdtemp(pattern.data());
    }
    ~TempFolder() {
        // With an error code a failed removal is not thrown from the destructor.
        std::error_code error;
        std::filesystem::remove_all(_path, error);
    }
    TempFolder(const TempFolder&) = delete;
    TempFolder& operator=(const TempFolder&) = delete;

    const std::string& Path() const { return _path; }
    std::string operator/(const std::string& name) const { return _path + "/" + name; }

private:
    std::string _path;
};
