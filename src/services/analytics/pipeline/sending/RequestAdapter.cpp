/*
 * Builds the collector's requests and reduces each answer to one of three outcomes, by which the
 * caller confirms, repeats or drops the documents. Both public methods log what they send and pass
 * a finished request to SendWebRequest, which sets the timeout, waits for the answer and sorts it
 * with RequestResultInfo::Of.
 */
#include "services/analytics/pipeline/sending/RequestAdapter.h"

#include "engine/base/EnumExtensions.h"
#include "engine/base/Format.h"
#include "engine/data/http/HttpClient.h"
#include "services/analytics/pipeline/IInternalLogger.h"
#include "services/analytics/pipeline/settings/BiConfig.h"

namespace bi {

using namespace engine;

namespace {

// With 400 and 500 the collector says that it will never take these documents.
bool CanResend(std::int64_t status) {
    return (status >= 401 && status <= 499) || (status >= 501 && status <= 599);
}

}  // namespace

RequestResultInfo RequestResultInfo::Of(const HttpResponse& response) {
    // Only 201 confirms the documents. Another answer such as 200 is no success, and since
    // CanResend refuses it too, it ends as UndefinedException.
    if (response.result == HttpResult::Success && response.status == SuccessCode) {
        return {RequestStatusCode::Success, response.status};
    }
    if (response.result == HttpResult::ConnectionError || CanResend(response.status)) {
        return {RequestStatusCode::ConnectionError, response.status};
    }
    return {RequestStatusCode::UndefinedException, response.status};
}

std::string RequestResultInfo::ToString() const {
    return FormatText("status code = {0}, response code = {1}",
                      {EnumExtensions<RequestStatusCode>::ToString(StatusCode), ResponseCode});
}

Task<RequestResultInfo> RequestAdapter::SendEventJson(const std::string& document) const {
    _around.logger.Log(LogTag::Event, "Sending event :\n" + document);
    return SendWebRequest(HttpRequest::PostForm(_around.config.SingleRequestUrl, "event", document),
                          "Sent event: ");
}

Task<RequestResultInfo> RequestAdapter::SendEventsBatch(const std::string& body) const {
    _around.logger.Log(LogTag::Event, "Sending events batch:\n" + body);
    return SendWebRequest(HttpRequest::Post(_around.config.BatchRequestUrl, "application/json", body),
                          "Sent events batch: ");
}

// The request is taken by value because the coroutine outlives the call that starts it. The
// message is only a pointer and must stay valid until the answer arrives, as a literal does.
Task<RequestResultInfo> RequestAdapter::SendWebRequest(HttpRequest request, const char* sentMessage) const {
    request.timeout = _around.config.EventsSendingTimeout;
    const HttpResponse response = co_await _around.http.Request(std::move(request)).Wait();
    // The error is logged but not thrown, so callers learn of a failure from the StatusCode alone.
    if (response.result != HttpResult::Success) _around.logger.LogException(HttpError(response));
    const RequestResultInfo result = RequestResultInfo::Of(response);
    _around.logger.Log(LogTag::System, sentMessage + result.ToString());
    co_return result;
}

}  // namespace bi
