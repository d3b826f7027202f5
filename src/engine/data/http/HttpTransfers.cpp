/*
 * Runs all network transfers on one background thread with libcurl's multi interface. `Start` only
 * puts a transfer into `_new` and wakes the thread; `Serve` moves it to `_running`, drives it and
 * ends it when libcurl reports it done. `_guard` protects just `_new` and `_isEnding`. The rest
 * belongs to the thread until it is joined, except that `curl_multi_wakeup` may be called from
 * elsewhere.
 */
#include "engine/data/http/HttpTransfers.h"

#include <curl/curl.h>

namespace engine {

namespace {

constexpr long MostRedirects = 5;
// 64 MiB, which is 67,108,864 bytes, counted after decompression.
constexpr std::size_t LargestBody = 64 << 20;  // an endless answer must not fill the memory

}  // namespace

// One request with its libcurl handle. It must stay at its address, since libcurl keeps pointers
// to the object, its error buffer and its body; hence it cannot be copied and lives behind a
// `unique_ptr`.
class HttpTransfers::Transfer {
public:
    Transfer(HttpRequest request, Completion<HttpResponse> response)
        : _request(std::move(request)), _completion(std::move(response)), _easy(curl_easy_init()) {
        Set(CURLOPT_URL, _request.address.c_str());
        Set(CURLOPT_PROTOCOLS_STR, "http,https");
        // Redirects are held to the same two schemes as the first address.
        Set(CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
        Set(CURLOPT_FOLLOWLOCATION, 1L);
        Set(CURLOPT_MAXREDIRS, MostRedirects);
        // Keeps libcurl from using signals for time-outs, which does not go together with several
        // threads.
        Set(CURLOPT_NOSIGNAL, 1L);
        Set(CURLOPT_ACCEPT_ENCODING, "");  // every encoding that the library can decompress
        // For libcurl 0 means no limit, and a negative time-out is treated the same way.
        Set(CURLOPT_TIMEOUT, static_cast<long>(std::max(_request.timeout, 0)));
        Set(CURLOPT_ERRORBUFFER, _errorText);
        Set(CURLOPT_WRITEFUNCTION, &Transfer::Take);
        Set(CURLOPT_WRITEDATA, this);
        if (_request.method == HttpRequest::Method::Head) Set(CURLOPT_NOBODY, 1L);
        if (_request.method == HttpRequest::Method::Post) {
            Set(CURLOPT_POST, 1L);
            // libcurl does not copy the body, so `_request` must stay unchanged until the transfer
            // is over. The size is given because the body may contain zero bytes.
            Set(CURLOPT_POSTFIELDS, _request.body.data());
            Set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(_request.body.size()));
            AddHeader("Expect:");  // sends the body without asking first
        }
        for (const auto& [name, value] : _request.headers) AddHeader(name + ": " + value);
        Set(CURLOPT_HTTPHEADER, _headers);
    }
    ~Transfer() {
        // Whoever still waits gets a connection error. This comes first because `End` reads the
        // status from the handle; the header list is freed last, as the handle refers to it.
        End(CURLE_ABORTED_BY_CALLBACK);
        curl_easy_cleanup(_easy);
        curl_slist_free_all(_headers);
    }
    Transfer(const Transfer&) = delete;
    Transfer& operator=(const Transfer&) = delete;

    CURL* Easy() const { return _easy; }

    void End(CURLcode code) {
        // Lets the destructor call this again after a normal end without effect.
        if (_completion.IsDone()) return;
        long status = 0;
        curl_easy_getinfo(_easy, CURLINFO_RESPONSE_CODE, &status);
        _response.status = status;
        if (code != CURLE_OK) {
            // `Take` causes the write error when a body grows too large, so that counts as
            // unusable data, like a broken compression.
            const bool isUnusable = code == CURLE_WRITE_ERROR || code == CURLE_BAD_CONTENT_ENCODING;
            _response.result = isUnusable ? HttpResult::DataError : HttpResult::ConnectionError;
            _response.error = *_errorText ? _errorText : curl_easy_strerror(code);
        } else if (status >= 400) {
            _response.result = HttpResult::ProtocolError;
            _response.error = "HTTP status " + std::to_string(status);
        }
        _completion.TrySet(std::move(_response));
    }

private:
    template <class Value>
    void Set(CURLoption option, Value value) {
        // The function takes variable arguments and cannot convert them, so the callers must pass
        // the exact type, such as `1L` and not `1`.
        curl_easy_setopt(_easy, option, value);
    }
    void AddHeader(const std::string& line) { _headers = curl_slist_append(_headers, line.c_str()); }

    static std::size_t Take(const char* data, std::size_t size, std::size_t count, void* self) {
        std::string& body = static_cast<Transfer*>(self)->_response.body;
        // Any number other than the size of the piece makes libcurl stop with a write error. A
        // body of exactly the limit still passes.
        if (body.size() + size * count > LargestBody) return 0;
        body.append(data, size * count);
        return size * count;
    }

    HttpRequest _request;
    Completion<HttpResponse> _completion;
    HttpResponse _response;
    CURL* _easy;
    curl_slist* _headers = nullptr;
    char _errorText[CURL_ERROR_SIZE] = {};
};

HttpTransfers::HttpTransfers() {
    // The static variable makes this run once per process, even if several objects are created at
    // the same time.
    static const CURLcode once = curl_global_init(CURL_GLOBAL_DEFAULT);
    static_cast<void>(once);
    _multi = curl_multi_init();
    // Started last, since `Serve` uses `_multi` at once.
    _thread = std::thread(&HttpTransfers::Serve, this);
}

HttpTransfers::~HttpTransfers() {
    {
        const std::lock_guard lock(_guard);
        _isEnding = true;
    }
    curl_multi_wakeup(_multi);
    _thread.join();
    // The thread has ended, so its data may be used here. Handles leave `_multi` before they are
    // destroyed, and clearing both containers ends the open requests through the destructor of
    // `Transfer`.
    for (const auto& [easy, transfer] : _running) curl_multi_remove_handle(_multi, easy);
    _running.clear();
    _new.clear();
    curl_multi_cleanup(_multi);
}

void HttpTransfers::Start(HttpRequest request, Completion<HttpResponse> response) {
    auto transfer = std::make_unique<Transfer>(std::move(request), std::move(response));
    {
        const std::lock_guard lock(_guard);
        _new.push_back(std::move(transfer));
    }
    // If the thread is not asleep yet, libcurl remembers the call and the next poll returns at
    // once, so no new transfer is left lying.
    curl_multi_wakeup(_multi);
}

void HttpTransfers::Serve() {
    while (true) {
        {
            const std::lock_guard lock(_guard);
            if (_isEnding) return;
        }
        TakeNew();
        int running = 0;
        curl_multi_perform(_multi, &running);
        // Follows `curl_multi_perform`, which may just have completed transfers; otherwise they
        // could wait until the next wake-up.
        EndFinished();
        // Sleeps until the network, a time-out or a wake-up call says that there is something to do.
        curl_multi_poll(_multi, nullptr, 0, 60'000, nullptr);
    }
}

void HttpTransfers::TakeNew() {
    std::vector<std::unique_ptr<Transfer>> started;
    {
        const std::lock_guard lock(_guard);
        // Only the swap needs the lock, so `Start` never waits for libcurl's work.
        started.swap(_new);
    }
    for (auto& transfer : started) {
        // Read before the move below, which empties `transfer`.
        CURL* easy = transfer->Easy();
        curl_multi_add_handle(_multi, easy);
        _running.emplace(easy, std::move(transfer));
    }
}

void HttpTransfers::EndFinished() {
    int left = 0;
    while (const CURLMsg* message = curl_multi_info_read(_multi, &left)) {
        if (message->msg != CURLMSG_DONE) continue;
        // Both values are copied first because the message is no longer valid once its handle is
        // removed.
        CURL* easy = message->easy_handle;
        const CURLcode code = message->data.result;
        curl_multi_remove_handle(_multi, easy);
        // Must precede the erasing, whose destructor would report the transfer as aborted.
        _running.at(easy)->End(code);
        _running.erase(easy);
    }
}

}  // namespace engine
