#pragma once

#include <memory>

#include "engine/async/Completion.h"
#include "engine/base/Event.h"
#include "engine/data/http/AnswerBook.h"
#include "engine/data/http/HttpRequest.h"

namespace engine {

class HttpTransfers;

// Sends requests to the web, many at once and none of them on the main thread. Addresses in the answer book
// never reach the network.
class HttpClient final : public Owner {
public:
    explicit HttpClient(AnswerBook answers = {});
    ~HttpClient() override;

    // Throws `HttpError` unless the result is a success.
    Task<HttpResponse> Send(HttpRequest request);
    Task<HttpResponse> Get(std::string address) { return Send({.address = std::move(address)}); }

    // Like `Send`, but never throws: the caller examines the response itself.
    Completion<HttpResponse> Request(HttpRequest request);

    // While offline every request ends with a connection error.
    void SetOffline(bool isOffline) { _isOffline = isOffline; }
    bool IsOffline() const { return _isOffline; }

    AnswerBook& Answers() { return _answers; }
    // This is raised for each request as it is sent, whether the answer book or the network answers it.
    Event<const HttpRequest&> Sent;

private:
    Completion<HttpResponse> Fail(std::string error, double delay = 0);
    static Task<HttpResponse> AnswerFromBook(BookAnswer answer);

    AnswerBook _answers;
    bool _isOffline = false;
    std::unique_ptr<HttpTransfers> _transfers;  // made with the first request that goes out
};

}  // namespace engine
