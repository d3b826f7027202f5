/*
 * Decides who answers a request: an immediate failure, the answer book or the network. `Request`
 * is the single way through and reports failures inside the response; `Send` waits for it and
 * turns all but a success into an `HttpError`. Failures and book answers both run through
 * `AnswerFromBook`, and the rest goes to `HttpTransfers`.
 */
#include "engine/data/http/HttpClient.h"

#include "engine/async/Combine.h"
#include "engine/data/Files.h"
#include "engine/data/http/Address.h"
#include "engine/data/http/HttpTransfers.h"

namespace engine {

HttpRequest HttpRequest::Post(std::string address, std::string contentType, std::string body) {
    return {.address = std::move(address),
            .method = Method::Post,
            .headers = {{"Content-Type", std::move(contentType)}},
            .body = std::move(body)};
}

HttpRequest HttpRequest::PostForm(std::string address, const std::string& field, const std::string& value) {
    // Both parts are encoded, so that a "&" or "=" in them does not split the form: the value
    // "1&2" is sent as "1%262".
    return Post(std::move(address), "application/x-www-form-urlencoded",
                UrlEncode(field) + "=" + UrlEncode(value));
}

HttpClient::HttpClient(AnswerBook answers) : _answers(std::move(answers)) {}
HttpClient::~HttpClient() = default;

Task<HttpResponse> HttpClient::Send(HttpRequest request) {
    const Completion<HttpResponse> answer = Request(std::move(request));
    co_await answer.End();
    HttpResponse response = answer.Take();
    if (response.result != HttpResult::Success) throw HttpError(std::move(response));
    co_return response;
}

Completion<HttpResponse> HttpClient::Request(HttpRequest request) {
    // Comes before the checks, so listeners also see requests that then fail for a bad address or
    // for being offline.
    Sent.RaiseAll(request);
    const std::optional<Address> address = Address::Parse(request.address);
    if (!address || !address->IsWeb()) return Fail("not a web address: " + request.address);
    // Stands before the answer book, so being offline cuts off prepared answers, too.
    if (_isOffline) return Fail("no network");
    if (std::optional<BookAnswer> answer = _answers.Find(request)) {
        // With a delay of 90 and a time-out of 60, the request fails after 60 seconds. A time-out
        // of 0 accepts any delay.
        if (request.timeout > 0 && answer->delay > request.timeout) return Fail("timed out", request.timeout);
        if (request.method == HttpRequest::Method::Head) {
            // An answer to `Head` keeps its status but has no body, and without the file name none
            // is loaded later.
            answer->response.body.clear();
            answer->file.clear();
        }
        return Share(*this, AnswerFromBook(std::move(*answer)));
    }
    if (!_transfers) _transfers = std::make_unique<HttpTransfers>();
    Completion<HttpResponse> response;
    _transfers->Start(std::move(request), response);
    return response;
}

Completion<HttpResponse> HttpClient::Fail(std::string error, double delay) {
    BookAnswer answer{.response = {.result = HttpResult::ConnectionError, .error = std::move(error)},
                      .delay = delay};
    return Share(*this, AnswerFromBook(std::move(answer)));
}

// The answer never comes inside the call, just as with a real server.
Task<HttpResponse> HttpClient::AnswerFromBook(BookAnswer answer) {
    co_await Delay(answer.delay, {.clock = Clock::Real});
    // If the file has gone since the book found it, the body is empty and the status stays.
    if (!answer.file.empty()) answer.response.body = (co_await ReadFileAsync(answer.file)).value_or("");
    co_return std::move(answer.response);
}

}  // namespace engine
