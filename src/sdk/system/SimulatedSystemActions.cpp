/*
 * Carries out the system's actions inside the run's folder and the clipboard, and reports each to
 * the simulation. Most are only recorded, but saving to the gallery asks first, since the
 * simulation may refuse it. Panels tell the player what a phone would have done, and nothing here
 * waits for their buttons.
 */
#include "sdk/system/SimulatedSystemActions.h"

#include <algorithm>
#include <filesystem>

#include "engine/app/Clipboard.h"
#include "engine/async/Combine.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/http/Address.h"

namespace sdk {

using namespace engine;

namespace {

// Returns in words what stands at the address, or the empty text if no app of a phone opens this kind.
std::string PlaceOf(const std::string& address) {
    const std::size_t colon = address.find(':');
    const std::string scheme = address.substr(0, colon);
    // Skips the colon and two slashes. The cap keeps `substr` from throwing on a short address:
    // for "http:" 4 + 3 is past the length of 5, so the result is empty and `OpenAddress` opens
    // nothing.
    if (scheme == "https" || scheme == "http") return address.substr(std::min(colon + 3, address.size()));
    if (scheme == "mailto") return "a letter to us";
    if (scheme == "market") return "the game's page in the store";
    return "";
}

}  // namespace

void SimulatedSystemActions::Share(std::string text) {
    ShareText(text);
    _panels.Choose("Shared. The text is in the clipboard.", {"OK"});
}

// Has no panel of its own, so that `ShareFile` can use it and still show just one.
void SimulatedSystemActions::ShareText(const std::string& text) {
    _simulation.Record("system.share", Json::Object{{"text", text}});
    WriteClipboard(text);
    WriteFile(JoinName(_folder.Shared(), "text.txt"), text);
}

void SimulatedSystemActions::ShareFile(std::string path, std::string text) {
    const std::string name = std::filesystem::path(path).filename().string();
    ShareText(text);
    _simulation.Record("system.shareFile", Json::Object{{"file", name}});
    CopyFileOver(path, JoinName(_folder.Shared(), name));
    _panels.Choose(
        "Shared. The text is in the clipboard, and " + name + " is in the game's folder \"shared\".", {"OK"});
}

Completion<bool> SimulatedSystemActions::SaveToGallery(std::string jpeg, std::string album,
                                                       std::string fileName) {
    // The qualifier is needed: inside this class plain `Share` would find the member that takes a
    // text.
    return engine::Share(*this, Save(std::move(jpeg), std::move(album), std::move(fileName)));
}

Task<bool> SimulatedSystemActions::Save(std::string jpeg, std::string album, std::string fileName) {
    const Answer answer =
        co_await _simulation.Ask("system.saveToGallery", Json::Object{{"album", album}, {"file", fileName}});
    // A refusal ends the task before a folder or file is made.
    if (answer.Is("refused")) co_return false;
    const std::string folder = JoinName(_folder.Gallery(), album);
    CreateFolder(folder);
    co_await WriteFileAsync(JoinName(folder, fileName), std::move(jpeg));
    co_return true;
}

void SimulatedSystemActions::OpenAddress(std::string address) {
    const std::string place = PlaceOf(address);
    // Leaves before the record and the panel, so a refused address shows up only in the log.
    if (place.empty()) return LogWarning("An address of this kind is not opened: " + address);
    _simulation.Record("system.openAddress", Json::Object{{"address", address}});
    _panels.Choose("On a phone this opens " + place + ".", {"OK"});
}

void SimulatedSystemActions::SetClipboard(std::string text) {
    _simulation.Record("system.setClipboard", Json::Object{{"text", text}});
    WriteClipboard(text);
}

}  // namespace sdk
