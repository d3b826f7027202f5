#pragma once

#include <cstdio>
#include <deque>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>
#include <vector>

#include "engine/async/Task.h"
#include "engine/base/Event.h"
#include "engine/data/RunFolder.h"
#include "engine/data/json/Json.h"
#include "sdk/simulation/Answer.h"

namespace sdk {

struct ServiceCall {
    std::string name;  // "ads.show"
    engine::Json arguments;
};

// What the simulated outside services share: the record of all calls to them, the answers that a developer or
// a test prepares, what they remember across runs, and the switch that takes them offline.
//
// No answer ever comes inside the call that asks for it; the earliest is the next frame.
class Simulation {
public:
    explicit Simulation(const engine::RunFolder& folder, std::string shippedSettings = "assets/services");

    // Writes the call down in `logs/services.log`. Tokens, nonces and passwords are left out by the caller.
    // Any thread may call.
    void Record(std::string_view call, const engine::Json& arguments = {});
    // For tests: reads the calls of this run back from the log; all, or those of one name.
    std::vector<ServiceCall> Calls(std::string_view only = {}) const;
    // Returns the arguments of all calls of this name, oldest first.
    std::vector<engine::Json> CallsOf(std::string_view call) const;

    // Prepares answers: {"ads.load": {"default": …, "next": [one, for each, call]}}. "*" stands for all calls
    // that are not named. A run starts with those of the settings "answers".
    void Prepare(const engine::Json& answers);
    void PrepareFile(const std::string& path);
    void PrepareNext(std::string_view call, engine::Json answer);

    // Records the call and gives the prepared answer, at the earliest in the next frame.
    engine::Task<Answer> Ask(std::string call, engine::Json arguments = {}, double usualDelay = 0);
    // Gives only the answer, to a service that records and waits in a way of its own.
    Answer TakeAnswer(std::string_view call);

    // Calls back on the thread that the answer names, or on the usual one of this service. The main thread
    // stands still meanwhile, so that nobody's object ends under the call. An error is logged.
    enum class Thread { Main, Worker };
    static void CallBack(const Answer& answer, Thread usual, const std::function<void()>& callback);

    bool IsOffline() const { return _isOffline; }
    void SetOffline(bool isOffline);
    engine::Event<bool> OfflineChanged;

    // Returns the members of `assets/services/NAME.json`, each replaced by that of `services/NAME.json` in
    // the run's folder, if it is there.
    engine::Json Settings(std::string_view name) const;
    // Returns the paths of both settings files, the shipped one first. They need not exist.
    std::vector<std::string> SettingsFiles(std::string_view name) const;

    // Returns what a service has stored on the device or on its server, which is null at first.
    engine::Json Recall(std::string_view name) const;
    void Remember(std::string_view name, const engine::Json& content) const;

private:
    struct Prepared {
        engine::Json usual;
        std::deque<engine::Json> next;
    };
    struct CloseFile {
        void operator()(std::FILE* file) const { std::fclose(file); }
    };

    engine::RunFolder _folder;
    std::string _shippedSettings;
    std::map<std::string, Prepared, std::less<>> _prepared;
    // The stored values for which the disk had no room.
    mutable std::map<std::string, engine::Json, std::less<>> _unwritten;
    bool _isOffline = false;

    mutable std::mutex _guard;
    std::unique_ptr<std::FILE, CloseFile> _log;
    long _startOfRun;  // in the log
};

}  // namespace sdk
