#pragma once

#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class RegexError : public std::invalid_argument {
public:
    using std::invalid_argument::invalid_argument;
};

// A regular expression over UTF-8 that knows the letters and digits of all scripts and matches anywhere in a
// text.
//
// `\W` differs between engines: write out what is meant, such as [^\p{L}\p{Mn}\p{Nd}\p{Pc}].
class Regex {
public:
    enum class Case { Exact, Ignore };

    struct Group {
        bool matched = false;
        std::size_t start = 0;  // in bytes
        std::string text;
    };
    struct Match {
        std::size_t start = 0;
        std::string text;
        std::vector<Group> groups;  // the first group is the whole match
    };

    explicit Regex(std::string_view pattern, Case letters = Case::Exact);

    bool IsMatch(std::string_view text) const;
    std::vector<Match> Matches(std::string_view text) const;

private:
    std::shared_ptr<const void> _code;
};

}  // namespace engine
