/*
 * Decides what the simulated services answer and writes down what they were asked. Ask records a
 * call, takes its prepared answer and waits before giving it; TakeAnswer hands out the same
 * answers without record or wait. Settings and memory are JSON files: the constructor prepares
 * answers from the former, and Remember and Recall carry values from run to run. The lock guards
 * only the log, so the rest must not be used from several threads at once.
 */
#include "sdk/simulation/Simulation.h"

#include <fmt/format.h>
#include <fstream>
#include <thread>

#include "engine/async/Waits.h"
#include "engine/base/DateTime.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"

namespace sdk {

using namespace engine;

namespace {

// Each line of the log has the time, the name of the call and its arguments, with a blank between them.
constexpr std::string_view TimeFormat = "yyyy-MM-dd HH:mm:ss.fff";
constexpr std::string_view AnyCall = "*";
constexpr std::int64_t LongestLog = 1'000'000;  // in bytes

// Returns null for a missing file. A file that cannot be read is logged and counts as missing.
Json ReadJson(const std::string& path) {
    try {
        const auto text = ReadText(path);
        return text ? Json::Parse(*text) : Json();
    } catch (const std::exception& error) {
        LogException(error, path);
        return {};
    }
}

std::string LogPath(const RunFolder& folder) {
    return folder.Logs() + "/services.log";
}

// The log goes on from run to run, until it has become long.
std::FILE* OpenLog(const std::string& path) {
    // The length is checked only here, so a run may take the log past the limit; the next one then
    // starts it afresh.
    const bool isLong = FileExists(path) && FileLength(path) > LongestLog;
    return std::fopen(path.c_str(), isLong ? "w" : "a");
}

}  // namespace

// `_startOfRun` is measured on `_log` and must stay declared after it, since members are
// initialized in the order of their declaration.
Simulation::Simulation(const RunFolder& folder, std::string shippedSettings)
    : _folder(folder),
      _shippedSettings(std::move(shippedSettings)),
      _log(OpenLog(LogPath(folder))),
      _startOfRun(_log ? std::ftell(_log.get()) : 0) {
    Prepare(Settings("answers"));
}

void Simulation::Record(std::string_view call, const Json& arguments) {
    if (!_log) return;
    const std::string line = fmt::format("{} {} {}\n", DateTime::Now().ToText(TimeFormat), call,
                                         arguments.IsNull() ? "" : arguments.ToText());
    const std::lock_guard lock(_guard);
    std::fputs(line.c_str(), _log.get());
    // Calls reads the file through a stream of its own and would miss a line still in the buffer.
    std::fflush(_log.get());
}

std::vector<ServiceCall> Simulation::Calls(std::string_view only) const {
    const std::lock_guard lock(_guard);
    std::ifstream log(LogPath(_folder));
    log.seekg(_startOfRun);
    std::vector<ServiceCall> calls;
    for (std::string line; std::getline(log, line);) {
        // A printed time is as long as its pattern, 23 characters, so the name starts at 24.
        const std::string_view call = std::string_view(line).substr(TimeFormat.size() + 1);
        const std::string_view name = call.substr(0, call.find(' '));
        if (!only.empty() && name != only) continue;
        // Record writes the blank after the name even without arguments: "ads.show " has 9
        // characters, so this starts at 9 and is empty, not out of range.
        const std::string_view arguments = call.substr(name.size() + 1);
        calls.push_back({std::string(name), arguments.empty() ? Json() : Json::Parse(arguments)});
    }
    return calls;
}

std::vector<Json> Simulation::CallsOf(std::string_view name) const {
    std::vector<Json> found;
    for (ServiceCall& call : Calls(name)) found.push_back(std::move(call.arguments));
    return found;
}

void Simulation::Prepare(const Json& answers) {
    for (const auto& [call, answer] : answers.Members()) {
        if (const Json* usual = answer.Find("default")) _prepared[call].usual = *usual;
        // These join the end of the queue, while a new default replaces the old one. With the
        // default "cancelled" and the next answers [1, 2], three calls get 1, 2 and "cancelled".
        const Json* next = answer.Find("next");
        for (const Json& one : next ? next->Items() : Json::Array()) PrepareNext(call, one);
    }
}

void Simulation::PrepareFile(const std::string& path) {
    if (const Json answers = ReadJson(path); answers.IsObject()) Prepare(answers);
}

void Simulation::PrepareNext(std::string_view call, Json answer) {
    _prepared[std::string(call)].next.push_back(std::move(answer));
}

// Looks under the call's own name first, queue before default, and turns to "*" only if neither
// has an answer. A null in the queue is still used up and means the usual answer; a null default
// is passed over.
Answer Simulation::TakeAnswer(std::string_view call) {
    for (const std::string_view name : {call, AnyCall}) {
        const auto found = _prepared.find(name);
        if (found == _prepared.end()) continue;
        auto& [usual, next] = found->second;
        if (!next.empty()) {
            Answer answer(std::move(next.front()));
            next.pop_front();
            return answer;
        }
        if (!usual.IsNull()) return Answer(usual);
    }
    return Answer();
}

Task<Answer> Simulation::Ask(std::string call, Json arguments, double usualDelay) {
    Record(call, arguments);
    // Taken before the wait, so the delay of one call does not change which answer another gets.
    Answer answer = TakeAnswer(call);
    co_await Delay(answer.Delay(usualDelay), {.clock = Clock::Real});
    if (answer.Is("never")) co_await std::suspend_always();
    co_return answer;
}

void Simulation::CallBack(const Answer& answer, Thread usual, const std::function<void()>& callback) {
    const auto call = [&callback] {
        try {
            callback();
        } catch (...) {
            // An exception that left the function of a std::thread would end the program.
            LogException(std::current_exception(), "an outside service called back");
        }
    };
    const auto thread = answer.Get<std::string>("thread", usual == Thread::Worker ? "worker" : "main");
    if (thread == "worker") {
        // The lambda holds `callback` only by reference, and the join keeps that valid until the
        // call is over.
        std::thread(call).join();
    } else {
        call();
    }
}

void Simulation::SetOffline(bool isOffline) {
    if (_isOffline == isOffline) return;
    // Set before the event, so that a listener who asks IsOffline gets the new state.
    _isOffline = isOffline;
    LogInfo(isOffline ? "The outside services are offline" : "The outside services are online");
    OfflineChanged.RaiseAll(isOffline);
}

Json Simulation::Settings(std::string_view name) const {
    Json settings = Json::Object();
    for (const std::string& file : SettingsFiles(name)) {
        const Json found = ReadJson(file);
        if (!found.IsObject()) continue;
        // Members are replaced whole: {"a": {"x": 1, "y": 2}} followed by {"a": {"x": 5}} loses
        // "y".
        for (const auto& [member, value] : found.Members()) settings[member] = value;
    }
    return settings;
}

std::vector<std::string> Simulation::SettingsFiles(std::string_view name) const {
    return {fmt::format("{}/{}.json", _shippedSettings, name),
            fmt::format("{}/{}.json", _folder.Services(), name)};
}

Json Simulation::Recall(std::string_view name) const {
    if (const auto found = _unwritten.find(name); found != _unwritten.end()) return found->second;
    return ReadJson(fmt::format("{}/memory/{}.json", _folder.Services(), name));
}

void Simulation::Remember(std::string_view name, const Json& content) const {
    try {
        CreateFolder(_folder.Services() + "/memory");
        const std::string path = fmt::format("{}/memory/{}.json", _folder.Services(), name);
        // Some services store the same content at every start, and writing waits for the disk, so that write
        // is skipped.
        if (!FileExists(path) || ReadFile(path) != content.ToText()) WriteFile(path, content.ToText());
        // Recall prefers the values kept here to the file, so an old one would hide what was just
        // written.
        _unwritten.erase(std::string(name));
    } catch (const FileError& error) {
        LogException(error, "an outside service remembers it for this run only");
        _unwritten.insert_or_assign(std::string(name), content);
    }
}

}  // namespace sdk
