#pragma once

#include <string>

namespace sdk {

class Simulation;

// What the system tells about the build and the phone. The settings "device" change any of it.
struct DeviceFacts {
    std::string version = "1.40.0";  // whole numbers with dots only: others compare its parts
    int versionCode = 140;
    std::string packageName = "com.example.sudoku";
    std::string installer = "com.android.vending";  // the store that installed the game
    int apiLevel = 33;
    std::string brand = "Example";
    std::string model = "Example Phone 7";
    std::string processor = "Example Octa 8";
    std::string gpu = "Example Graphics 2";
    int systemMemory = 6144;  // in megabytes
    int graphicsMemory = 2048;
    std::string operatingSystem = "Android OS 13 / API-33 (TP1A.220624.014)";  // the version ends at the "/"
    int screenWidth = 1080;
    int screenHeight = 2400;
    float dotsPerInch = 420;
    std::string language = "English";  // the system's language by its English name
    std::string localeTag = "en-US";

    // The locale is that of the desktop, if it has one; a language in the settings goes before it.
    static DeviceFacts Read(const Simulation& simulation, const std::string& locale = {});

    static void Fields(auto& f) {
        f("version", &DeviceFacts::version);
        f("versionCode", &DeviceFacts::versionCode);
        f("packageName", &DeviceFacts::packageName);
        f("installer", &DeviceFacts::installer);
        f("apiLevel", &DeviceFacts::apiLevel);
        f("brand", &DeviceFacts::brand);
        f("model", &DeviceFacts::model);
        f("processor", &DeviceFacts::processor);
        f("gpu", &DeviceFacts::gpu);
        f("systemMemory", &DeviceFacts::systemMemory);
        f("graphicsMemory", &DeviceFacts::graphicsMemory);
        f("operatingSystem", &DeviceFacts::operatingSystem);
        f("screenWidth", &DeviceFacts::screenWidth);
        f("screenHeight", &DeviceFacts::screenHeight);
        f("dotsPerInch", &DeviceFacts::dotsPerInch);
        f("language", &DeviceFacts::language);
        f("localeTag", &DeviceFacts::localeTag);
    }
};

}  // namespace sdk
