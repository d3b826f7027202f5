#pragma once

#include "engine/data/http/AnswerBook.h"

namespace engine {
class HttpClient;
}

namespace sdk {

class Simulation;

// Simulates the server that collects our own events, under https://events.example/. It records each request
// as "collector.post" and each document that it accepts as "collector.event". It answers 201, or 400 to a
// body that is no JSON, unless "collector.post" is told to answer with a status, an "error" or "never".
class EventCollector final {
public:
    EventCollector(Simulation& simulation, engine::HttpClient& http);

private:
    engine::BookAnswer Take(const engine::HttpRequest& request);

    Simulation& _simulation;
};

}  // namespace sdk
