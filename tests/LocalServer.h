#pragma once

#include <atomic>
#include <functional>
#include <list>
#include <mutex>
#include <string>
#include <thread>

// A web server on this machine that sends exactly the bytes a test wants, however odd they are.
class LocalServer {
public:
    // A handler gets the whole request and sends through `send`, which returns false once the client is gone.
    // After the handler the connection is closed.
    using Send = std::function<bool(std::string_view bytes)>;
    using Handler = std::function<void(const std::string& request, const Send& send)>;

    explicit LocalServer(Handler handler);
    ~LocalServer();
    LocalServer(const LocalServer&) = delete;
    LocalServer& operator=(const LocalServer&) = delete;

    // Returns "http://127.0.0.1:1234" followed by the path.
    std::string Address(const std::string& path) const;
    int Requests() const { return _requests; }

private:
    void Serve();
    void Answer(int connection);

    Handler _handler;
    int _socket;
    int _port = 0;
    std::atomic<int> _requests = 0;
    std::mutex _guard;
    std::list<std::thread> _answers;
    std::thread _thread;
};
