#pragma once

#include <cstdint>
#include <stdexcept>
#include <string>
#include <utility>
#include <vector>

namespace engine {

struct HttpRequest {
    enum class Method { Get, Head, Post };

    std::string address;
    Method method = Method::Get;
    std::vector<std::pair<std::string, std::string>> headers;
    std::string body;
    int timeout = 60;  // in whole seconds; 0 waits as long as it takes

    static HttpRequest Post(std::string address, std::string contentType, std::string body);
    // Makes a request that posts a form with one field.
    static HttpRequest PostForm(std::string address, const std::string& field, const std::string& value);
};

// ConnectionError: no answer or not all of it, in time. ProtocolError: the status is 400 or above. DataError:
// an answer that cannot be taken.
enum class HttpResult { Success, ConnectionError, ProtocolError, DataError };

struct HttpResponse {
    HttpResult result = HttpResult::Success;
    std::int64_t status = 0;  // 0 when no answer arrived
    std::string body;         // the bytes, decompressed
    std::string error;        // empty on success
};

// Awaiting a failed request throws this. It need not be logged, since a phone is often without a network.
class HttpError : public std::runtime_error {
public:
    explicit HttpError(HttpResponse response)
        : std::runtime_error(response.error), _response(std::move(response)) {}
    const HttpResponse& Response() const { return _response; }

private:
    HttpResponse _response;
};

}  // namespace engine
