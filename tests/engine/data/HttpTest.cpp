/*
 * Runs the HTTP client against a small local server that sends prepared raw answers, including
 * broken ones. A request returns a Completion, which is filled while the FrameLoop runs, so the
 * fixture's Fetch turns frames until the answer is there. Each outcome is sorted into success,
 * protocol error, connection error or data error. Later tests replace the server with an answer
 * book read from JSON, and the last one takes addresses apart without any network.
 */
#include <chrono>
#include <gtest/gtest.h>

#include "LocalServer.h"
#include "TempFolder.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/http/Address.h"
#include "engine/data/http/HttpClient.h"

namespace engine {
namespace {

// Must stand above the table of answers, whose initializer calls it for the 400,000-byte header.
std::string Pad(std::string text, std::size_t size) {
    text.resize(size, 'x');
    return text;
}

// What the server sends for each path; the rest of its behaviour is in the handler below.
const std::map<std::string, std::string> Answers = {
    {"/text", "HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\ntext"},
    {"/created", "HTTP/1.1 201 Created\r\nContent-Length: 0\r\n\r\n"},
    {"/nothing", "HTTP/1.1 204 No Content\r\n\r\n"},
    {"/until-the-end", "HTTP/1.0 200 OK\r\n\r\nall"},
    {"/pieces", "HTTP/1.1 200 OK\r\nTransfer-Encoding: chunked\r\n\r\n3\r\nabc\r\n2\r\nde\r\n0\r\n\r\n"},
    {"/missing", "HTTP/1.1 404 Not Found\r\nContent-Length: 2\r\n\r\nno"},
    {"/broken-server", "HTTP/1.1 500 Oh\r\n\r\n"},
    {"/moved", "HTTP/1.1 302 Found\r\nLocation: /text\r\n\r\n"},
    {"/round", "HTTP/1.1 302 Found\r\nLocation: /round\r\n\r\n"},
    {"/to-a-file", "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\n\r\n"},
    {"/cut", "HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\ncut"},
    {"/not-packed", "HTTP/1.1 200 OK\r\nContent-Encoding: gzip\r\nContent-Length: 5\r\n\r\nplain"},
    {"/no-http", "\x01\x02 this is something else\n\n"},
    {"/silence", ""},
    {"/long-header", "HTTP/1.1 200 OK\r\nX: " + Pad("", 400'000) + "\r\n\r\n"},
};

class HttpTest : public testing::Test {
protected:
    // Keeps a proxy set in the environment from receiving the requests meant for the local server.
    HttpTest() { setenv("no_proxy", "127.0.0.1", 1); }

    static void Handle(const std::string& request, const LocalServer::Send& send) {
        const std::size_t start = request.find(' ') + 1;
        // The path lies between the first two spaces: in "GET /text HTTP/1.1" it starts at 4 and
        // is "/text".
        const std::string path = request.substr(start, request.find(' ', start) - start);
        if (const auto found = Answers.find(path); found != Answers.end()) {
            send(found->second);
        } else if (path == "/echo") {
            // Returns the whole request as the body, so a test can read its headers and content.
            // No length is given, so the body ends with the connection.
            send("HTTP/1.1 200 OK\r\n\r\n" + request);
        } else if (path == "/endless") {
            const std::string block(1 << 20, 'x');
            send("HTTP/1.1 200 OK\r\n\r\n");
            // Goes on until send reports failure, which happens once the client has dropped the
            // connection.
            while (send(block)) {
            }
        } else if (path == "/slow") {
            // Longer than the one-second limit that a test sets for this path.
            std::this_thread::sleep_for(std::chrono::milliseconds(1500));
            send("HTTP/1.1 200 OK\r\n\r\n");
        }
    }

    // Runs frames until the answer is there.
    HttpResponse Finish(const Completion<HttpResponse>& answer) {
        while (!answer.IsDone()) {
            loop.RunFrame(0.001);
            // Gives the transfer real time to proceed between frames, which would otherwise spin.
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return answer.Take();
    }
    HttpResponse Fetch(HttpRequest request) { return Finish(client.Request(std::move(request))); }

    // Members are destroyed in reverse, so the client goes first, then the server, and the loop
    // last.
    FrameLoop loop;
    LocalServer server{Handle};
    HttpClient client;
};

TEST_F(HttpTest, EveryShapeOfAnswerHasItsResult) {
    struct Case {
        std::string path;
        HttpResult result;
        int status;
        std::string body;
    };
    // The status is the last one received, even when the request fails afterwards: both refused
    // redirects keep 302, and the cut answer keeps 200 and its partial body. Answers without a
    // readable status line report 0.
    for (const Case& expected : std::vector<Case>{
             {"/text", HttpResult::Success, 200, "text"},
             {"/created", HttpResult::Success, 201, ""},
             {"/nothing", HttpResult::Success, 204, ""},
             {"/until-the-end", HttpResult::Success, 200, "all"},
             {"/pieces", HttpResult::Success, 200, "abcde"},
             {"/moved", HttpResult::Success, 200, "text"},
             {"/missing", HttpResult::ProtocolError, 404, "no"},
             {"/broken-server", HttpResult::ProtocolError, 500, ""},
             {"/round", HttpResult::ConnectionError, 302, ""},
             {"/to-a-file", HttpResult::ConnectionError, 302, ""},
             {"/cut", HttpResult::ConnectionError, 200, "cut"},
             {"/not-packed", HttpResult::DataError, 200, ""},
             {"/no-http", HttpResult::ConnectionError, 0, ""},
             {"/silence", HttpResult::ConnectionError, 0, ""},
             {"/long-header", HttpResult::ConnectionError, 200, ""},
         }) {
        const HttpResponse response = Fetch({.address = server.Address(expected.path)});
        EXPECT_EQ(response.result, expected.result) << expected.path << ": " << response.error;
        EXPECT_EQ(response.status, expected.status) << expected.path;
        EXPECT_EQ(response.body, expected.body) << expected.path;
        // An error text is present exactly when the result is not a success, even if the server
        // sent a body of its own.
        EXPECT_EQ(response.error.empty(), expected.result == HttpResult::Success) << expected.path;
    }
}

TEST_F(HttpTest, AnEndlessAnswerIsRefusedWhileFramesGoOn) {
    const HttpResponse response = Fetch({.address = server.Address("/endless")});
    EXPECT_EQ(response.result, HttpResult::DataError);
    // A client that blocked while reading would finish within very few frames.
    EXPECT_GT(loop.Frame(), 3);
}

TEST_F(HttpTest, SendsWhatIsAsked) {
    const std::string form =
        Fetch(HttpRequest::PostForm(server.Address("/echo"), "event", "{\"a b\":1}&c=ü")).body;
    EXPECT_TRUE(form.starts_with("POST /echo "));
    EXPECT_TRUE(form.contains("Content-Type: application/x-www-form-urlencoded\r\n"));
    // A space becomes %20 and not a plus sign, the & inside the value becomes %26 so that it
    // cannot start a new field, and ü is written as its two UTF-8 bytes.
    EXPECT_TRUE(form.ends_with("\r\n\r\nevent=%7B%22a%20b%22%3A1%7D%26c%3D%C3%BC"));
    EXPECT_FALSE(form.contains("Expect"));
    // Zero bytes show that the body is sent by its length and not up to the first terminator.
    const std::string bytes(70'000, '\0');
    EXPECT_TRUE(Fetch(HttpRequest::Post(server.Address("/echo"), "a/b", bytes)).body.ends_with(bytes));
    EXPECT_TRUE(Fetch({.address = server.Address("/echo"), .headers = {{"Cache-Control", "no-cache"}}})
                    .body.contains("Cache-Control: no-cache\r\n"));
    // The prepared answer announces 4 bytes, but a HEAD request must not wait for them.
    EXPECT_EQ(Fetch({.address = server.Address("/text"), .method = HttpRequest::Method::Head}).status, 200);
}

TEST_F(HttpTest, ManyRunAtOnceAndATimeLimitEndsOne) {
    // The limit of 1 second ends this request before the server answers at 1.5 seconds.
    const Completion<HttpResponse> slow = client.Request({.address = server.Address("/slow"), .timeout = 1});
    std::vector<Completion<HttpResponse>> answers;
    for (int i = 0; i < 30; ++i) answers.push_back(client.Request({.address = server.Address("/text")}));
    for (const auto& answer : answers) EXPECT_EQ(Finish(answer).body, "text");
    // The 30 quick answers arrived while this one was pending, so it did not hold them up.
    EXPECT_FALSE(slow.IsDone());
    const HttpResponse late = Finish(slow);
    EXPECT_EQ(late.result, HttpResult::ConnectionError);
    EXPECT_EQ(late.status, 0);
}

TEST_F(HttpTest, OnlyWebAddressesAreAskedAndOfflineNone) {
    for (const char* address :
         {"", "text", "/etc/hostname", "file:///etc/hostname", "http://", "http://a b/"}) {
        EXPECT_EQ(Fetch({.address = address}).result, HttpResult::ConnectionError) << address;
    }
    client.SetOffline(true);
    EXPECT_EQ(Fetch({.address = server.Address("/text")}).error, "no network");
    // The counter covers the whole test: neither the malformed addresses nor the offline request
    // reached the server.
    EXPECT_EQ(server.Requests(), 0);
}

TEST_F(HttpTest, AwaitingAFailedRequestThrowsWithTheAnswer) {
    Owner owner;
    std::string log;
    // The client and the text are references and must outlive the coroutine; the address is copied
    // into its frame.
    auto fetch = [](HttpClient& http, std::string address, std::string& text) -> Task<> {
        text += (co_await http.Get(address + "/text")).body;
        try {
            // Awaiting a 404 throws, but the exception carries the answer, so "no" and "404"
            // follow the earlier "text".
            co_await http.Get(address + "/missing");
        } catch (const HttpError& error) {
            text += error.Response().body + std::to_string(error.Response().status);
        }
    };
    owner.Start(fetch(client, server.Address(""), log));
    while (!log.ends_with("404")) loop.RunFrame(0.001);
    EXPECT_EQ(log, "textno404");
}

TEST_F(HttpTest, TheAnswerBookStandsInForServers) {
    const TempFolder folder;
    CreateFolder(folder / "levels/sub");
    WriteFile(folder / "levels/sub/0 a.json", "level");
    WriteFile(folder / "secret", "");
    // A string value names a folder that serves files, relative to the book itself; an object
    // gives a fixed answer or a connection error. The keys match as prefixes, as far.example
    // shows.
    WriteFile(folder / "http.json", R"({"https://levels.example/": "levels",
        "https://levels.example/probe": {"status": 204},
        "https://slow.example/": {"status": 503, "body": "later", "delay": 5},
        "https://far.example/": {"error": "no route"}})");
    client.Answers() = AnswerBook(folder / "http.json");
    // Delays in the book follow the engine's clock, so the test can step through them without
    // waiting.
    StopClocks(0);

    // The query is ignored and %20 is decoded, which leads to the file "levels/sub/0 a.json".
    EXPECT_EQ(Fetch({.address = "https://levels.example/sub/0%20a.json?version=3"}).body, "level");
    EXPECT_EQ(Fetch({.address = "https://levels.example/sub/1.json"}).status, 404);
    // Decoded, this is "../secret", a file that exists; it must still count as not found.
    EXPECT_EQ(Fetch({.address = "https://levels.example/%2e%2e/secret"}).status, 404);
    // The longer key wins over the folder entry that also matches; the folder alone would give
    // 404.
    EXPECT_EQ(Fetch({.address = "https://levels.example/probe"}).status, 204);
    EXPECT_EQ(Fetch({.address = "https://far.example/x"}).error, "no route");
    const Completion<HttpResponse> slow = client.Request({.address = "https://slow.example/"});
    AdvanceStoppedClocks(4);
    // The delay is 5 seconds and 4 have passed. The frame's own 0.1 does not count towards it.
    loop.RunFrame(0.1);
    EXPECT_FALSE(slow.IsDone());
    AdvanceStoppedClocks(1);
    EXPECT_EQ(Finish(slow).result, HttpResult::ProtocolError);
    ReleaseClocks();

    const LogCapture log;
    WriteFile(folder / "http.json", "{");
    EXPECT_EQ(AnswerBook(folder / "http.json").Find({.address = "https://levels.example/"}), std::nullopt);
    // A book that cannot be parsed logs one exception and then answers nothing.
    EXPECT_EQ(log.Count(LogKind::Exception), 1);
    EXPECT_EQ(AnswerBook(folder / "none").Find({.address = "https://levels.example/"}), std::nullopt);
}

TEST(Address, ComesApart) {
    const auto address =
        Address::Parse("HTTPS://user@Levels.Example:8080/sets/a%20b.v2.json?x=1&y=a+b%26&x=2&z#end");
    ASSERT_TRUE(address);
    EXPECT_EQ(address->scheme, "https");
    EXPECT_EQ(address->host, "levels.example");
    EXPECT_EQ(address->FileName(), "a b.v2.json");
    EXPECT_EQ(address->FileNameWithoutExtension(), "a b.v2");
    // The name is cut after decoding: "..%2Fa.json" becomes "../a.json", of which only the last
    // part is returned.
    EXPECT_EQ(Address::Parse("https://levels.example/..%2Fa.json")->FileName(), "a.json");
    using Pairs = std::vector<std::pair<std::string, std::string>>;
    // Repeated names keep their order, a plus sign in the query means a space, and a name without
    // "=" has an empty value.
    EXPECT_EQ(address->query, (Pairs{{"x", "1"}, {"y", "a b&"}, {"x", "2"}, {"z", ""}}));
    // Find returns the first of several equal names and distinguishes upper from lower case.
    EXPECT_EQ(*address->Find("x"), "1");
    EXPECT_EQ(address->Find("X"), nullptr);
    EXPECT_EQ(Address::Parse("mailto:a@b")->path, "a@b");

    // A scheme must start with a letter and web addresses need a host. Escapes need two hex
    // digits, ports must be numeric, and a Windows path is not taken for a scheme named C.
    for (const char* text : {"", "a", "a/b", "/a", ":a", "1a:b", "http:", "http://", "http:///a",
                             "http://a b", "http://a/%2", "http://a/%-1", "http://a:x/", "$name", "C:\\a"}) {
        EXPECT_FALSE(Address::IsWellFormed(text)) << text;
    }
}

}  // namespace
}  // namespace engine
