#pragma once

#include <memory>
#include <mutex>
#include <thread>
#include <unordered_map>
#include <vector>

#include "engine/async/Completion.h"
#include "engine/data/http/HttpRequest.h"

namespace engine {

// The network side of the HTTP client: one thread that carries all running requests.
class HttpTransfers {
public:
    HttpTransfers();
    // Requests that still run end with a connection error.
    ~HttpTransfers();
    HttpTransfers(const HttpTransfers&) = delete;
    HttpTransfers& operator=(const HttpTransfers&) = delete;

    void Start(HttpRequest request, Completion<HttpResponse> response);

private:
    class Transfer;

    void Serve();
    void TakeNew();
    void EndFinished();

    void* _multi;
    std::mutex _guard;
    std::vector<std::unique_ptr<Transfer>> _new;
    bool _isEnding = false;
    std::unordered_map<void*, std::unique_ptr<Transfer>> _running;  // only the network thread touches this
    std::thread _thread;
};

}  // namespace engine
