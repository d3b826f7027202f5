#pragma once

#include <functional>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/data/http/HttpRequest.h"

namespace engine {

// A canned answer that stands in for a server's: a ready response, or a file to send.
struct BookAnswer {
    HttpResponse response;
    std::string file;
    double delay = 0;  // in seconds

    static HttpResponse ResponseOf(std::int64_t status, std::string body = {});
};

// Answers for web addresses without the web, for play without our servers and for tests. In a file:
//
//     {"https://levels.example/sets/": "levels",                   a folder beside the file
//      "https://collector.example/event": {"status": 201, "body": "", "delay": 0.3},
//      "https://broken.example/": {"error": "no route"}}
//
// Each entry holds for all addresses that begin with it; the longest one counts.
class AnswerBook {
public:
    AnswerBook() = default;
    explicit AnswerBook(const std::string& file) { Read(file); }

    // Adds the entries of a file. A missing file has none; one that cannot be read is logged.
    void Read(const std::string& file);

    void AddFolder(std::string beginning, std::string folder);
    void Add(std::string beginning, BookAnswer answer);
    // The function plays a server: it sees each request and answers as it likes.
    using Server = std::function<BookAnswer(const HttpRequest& request)>;
    void AddServer(std::string beginning, Server server);

    std::optional<BookAnswer> Find(const HttpRequest& request) const;

private:
    struct Entry {
        std::string beginning;
        std::string folder;
        Server server;
    };
    void Set(Entry entry);

    std::vector<Entry> _entries;
};

}  // namespace engine
