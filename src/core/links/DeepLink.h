#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace core {

// An address that opens the game with a meaning, such as a friend's invitation.
class DeepLink {
public:
    using Parameters = std::vector<std::pair<std::string, std::string>>;

    // A text that is no complete address gives an empty link.
    explicit DeepLink(std::string_view link);
    // This form takes parameters that came beside the link.
    DeepLink(std::string_view link, Parameters parameters);

    const std::string& URL() const { return _url; }
    const std::string& Host() const { return _host; }
    const std::string& Scheme() const { return _scheme; }
    // Returns all values of a parameter in order, or an empty list if it is missing. Names compare without
    // regard to case.
    std::vector<std::string> Get(std::string_view name) const;

private:
    std::string _url;
    std::string _host;
    std::string _scheme;
    Parameters _parameters;
};

class IDeepLinkHandler {
public:
    virtual ~IDeepLinkHandler() = default;
    // Returns true if the link was meant for this handler. No other handler is asked then.
    virtual bool Handle(const DeepLink& link) = 0;
};

}  // namespace core
