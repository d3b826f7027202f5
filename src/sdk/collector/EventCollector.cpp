/*
 * Registers a handler for the collector's address and answers each post from there. Take parses
 * the body, lets a prepared answer override the status, records the request, and records the
 * documents one by one only if they were accepted.
 */
#include "sdk/collector/EventCollector.h"

#include <limits>

#include "engine/data/http/Address.h"
#include "engine/data/http/HttpClient.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

using namespace engine;

namespace {

constexpr int Accepted = 201;
constexpr int BadRequest = 400;

// A single document comes as a form, several come as a list.
std::optional<Json::Array> DocumentsOf(const std::string& body) {
    constexpr std::string_view Field = "event=";
    try {
        // For example, "event=%7B%7D" is decoded to "{}" and gives a list of one empty object.
        if (body.starts_with(Field)) return Json::Array{Json::Parse(UrlDecode(body.substr(Field.size())))};
        return Json::Parse(body).Items();
    } catch (const JsonError&) {
        return std::nullopt;
    }
}

}  // namespace

EventCollector::EventCollector(Simulation& simulation, HttpClient& http) : _simulation(simulation) {
    http.Answers().AddServer("https://events.example/",
                             [this](const HttpRequest& request) { return Take(request); });
}

BookAnswer EventCollector::Take(const HttpRequest& request) {
    const std::optional<Json::Array> documents = DocumentsOf(request.body);
    const Answer answer = _simulation.TakeAnswer("collector.post");
    const bool isLost = answer.Is("never") || answer.Error() != 0;
    // Without a prepared status the body decides between 201 and 400. A lost request is recorded
    // with status 0.
    const int status = isLost ? 0 : answer.Value(documents ? Accepted : BadRequest);
    _simulation.Record("collector.post", Json::Object{{"address", request.address},
                                                      {"documents", documents ? documents->size() : 0},
                                                      {"status", status}});
    // A prepared 201 can meet a body that could not be parsed, and then there is nothing to
    // record.
    if (status == Accepted && documents) {
        for (const Json& document : *documents) _simulation.Record("collector.event", document);
    }
    if (!isLost) return {.response = BookAnswer::ResponseOf(status), .delay = answer.Delay(0)};
    // An infinite delay stands for "never", while an error fails after its prepared delay.
    return {.response = {.result = HttpResult::ConnectionError, .error = "the collector does not answer"},
            .delay = answer.Is("never") ? std::numeric_limits<double>::infinity() : answer.Delay(0)};
}

}  // namespace sdk
