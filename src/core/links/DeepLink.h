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
    // With parameters that came beside the link.
    DeepLink(std::string_view link, Parameters parameters);

    const std::string& URL() const { return _url; }
    const std::string& Host() const { return _host; }
    const std::string& Scheme() const { return _scheme; }
    // All values of a parameter, in order; names compare without regard to case. Empty when it is missing.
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
    // True when the link was for this handler; then no other is asked.
    virtual bool Handle(const DeepLink& link) = 0;
};

}  // namespace core
