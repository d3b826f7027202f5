#pragma once

#include <cstdint>
#include <string>

namespace bi {

class FinalEventFormHandler;
class RequestService;

// The three events that the pipeline sends by itself.
class BiInternalEvents {
public:
    BiInternalEvents(RequestService& requestService, const FinalEventFormHandler& documents)
        : _requestService(requestService), _documents(documents) {}

    void SendFirstLaunch();
    void SendNewSession(bool fromBackground);
    // The end of a session is known only when the next one begins. So its document is made ahead, with the
    // values of this moment, and sent later.
    std::string GetEndSessionEvent(std::int64_t seconds) const;
    void SendEndSession(const std::string& document);

private:
    RequestService& _requestService;
    const FinalEventFormHandler& _documents;
};

}  // namespace bi
