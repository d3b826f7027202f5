/*
 * Picks a prepared answer for a request by the longest beginning that fits its address. Entries
 * from a file and from code all end in `Set`, which keeps one per beginning. A fixed answer is
 * stored as a server that returns it each time, so `Find` knows two cases: call the server, or
 * look for a file below the entry's folder. For a file it gives back only the path, and the caller
 * has to load the content.
 */
#include "engine/data/http/AnswerBook.h"

#include <filesystem>

#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/http/Address.h"
#include "engine/data/json/Json.h"

namespace engine {

namespace {

BookAnswer ReadAnswer(const Json& json) {
    BookAnswer answer{.response = BookAnswer::ResponseOf(json.Get<std::int64_t>("status", 200),
                                                         json.Get<std::string>("body")),
                      .delay = json.Get<double>("delay")};
    if (json.Has("error")) {
        // Replaces the whole response, so a status or body given beside the error is dropped; the
        // delay stays.
        answer.response = {.result = HttpResult::ConnectionError, .error = json.Get<std::string>("error")};
    }
    return answer;
}

// Returns the file that the rest of an address names below a folder, or an empty text if it leads outside.
std::string FileBelow(const std::string& folder, std::string_view rest) {
    // Cut before decoding, so that an escaped "%3F" remains part of the name:
    // "easy.json?version=3" names "easy.json".
    rest = rest.substr(0, rest.find_first_of("?#"));
    rest.remove_prefix(std::min(rest.find_first_not_of('/'), rest.size()));
    try {
        // Decoded first, so that `JoinInside` sees the real names and also refuses an escaped
        // "..".
        return JoinInside(folder, UrlDecode(rest));
    } catch (const UnsafeNameError&) {
        return {};
    }
}

}  // namespace

HttpResponse BookAnswer::ResponseOf(std::int64_t status, std::string body) {
    if (status < 400) return {.status = status, .body = std::move(body)};
    return {.result = HttpResult::ProtocolError,
            .status = status,
            .body = std::move(body),
            .error = "HTTP status " + std::to_string(status)};
}

void AnswerBook::Read(const std::string& file) {
    // Nothing is thrown to the caller. Entries that were added before an error stay in the book.
    try {
        const std::optional<std::string> text = ReadText(file);
        if (!text) return;
        const std::string folder = std::filesystem::path(file).parent_path().string();
        for (const auto& [beginning, answer] : Json::Parse(*text).Members()) {
            if (answer.IsText()) {
                // An absolute folder stands for itself, as `JoinPath` then discards the part
                // before it.
                AddFolder(beginning, JoinPath({folder, answer.As<std::string>()}));
            } else {
                Add(beginning, ReadAnswer(answer));
            }
        }
    } catch (const std::exception& error) {
        LogException(error, "the answer book " + file + " cannot be read");
    }
}

void AnswerBook::AddFolder(std::string beginning, std::string folder) {
    Set({.beginning = std::move(beginning), .folder = std::move(folder)});
}

void AnswerBook::Add(std::string beginning, BookAnswer answer) {
    AddServer(std::move(beginning), [answer = std::move(answer)](const HttpRequest&) { return answer; });
}

void AnswerBook::AddServer(std::string beginning, Server server) {
    Set({.beginning = std::move(beginning), .server = std::move(server)});
}

void AnswerBook::Set(Entry entry) {
    // A later entry replaces an earlier one with the same beginning, so a second file or a test
    // can override single answers.
    std::erase_if(_entries, [&](const Entry& old) { return old.beginning == entry.beginning; });
    _entries.push_back(std::move(entry));
}

std::optional<BookAnswer> AnswerBook::Find(const HttpRequest& request) const {
    const Entry* best = nullptr;
    for (const Entry& entry : _entries) {
        // The order of entries does not matter: two different beginnings of equal length cannot
        // both fit one address.
        const bool isLonger = !best || entry.beginning.size() > best->beginning.size();
        if (isLonger && request.address.starts_with(entry.beginning)) best = &entry;
    }
    if (!best) return std::nullopt;
    if (best->server) return best->server(request);
    const std::string_view rest = std::string_view(request.address).substr(best->beginning.size());
    std::string file = FileBelow(best->folder, rest);
    if (!FileExists(file)) return BookAnswer{.response = BookAnswer::ResponseOf(404, "")};
    // The body is empty on purpose here; `HttpClient` fills it from the file after the delay.
    return BookAnswer{.response = BookAnswer::ResponseOf(200, ""), .file = std::move(file)};
}

}  // namespace engine
