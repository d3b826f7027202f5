#pragma once

#include <cstdint>
#include <string>

#include "engine/async/Task.h"
#include "engine/data/http/HttpRequest.h"
#include "services/analytics/pipeline/Surroundings.h"

namespace bi {

enum class RequestStatusCode {
    Success,
    ConnectionError,     // the documents are sent again
    UndefinedException,  // the documents are dropped
};

// How a request to the collector went.
struct RequestResultInfo {
    static constexpr int SuccessCode = 201;

    RequestStatusCode StatusCode;
    std::int64_t ResponseCode;  // 0 when no answer arrived

    static RequestResultInfo Of(const engine::HttpResponse& response);
    std::string ToString() const;
};

// Speaks the collector's protocol. No fault of the network is thrown.
class RequestAdapter {
public:
    explicit RequestAdapter(const Surroundings& around) : _around(around) {}

    engine::Task<RequestResultInfo> SendEventJson(const std::string& document) const;
    // The body is a JSON list of documents.
    engine::Task<RequestResultInfo> SendEventsBatch(const std::string& body) const;

private:
    engine::Task<RequestResultInfo> SendWebRequest(engine::HttpRequest request,
                                                   const char* sentMessage) const;

    const Surroundings& _around;
};

}  // namespace bi
