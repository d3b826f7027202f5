#pragma once

#include <string>

namespace sdk {
class ISystemActions;
}

namespace meta {

// A mail that the player finishes and sends with the mail program of his phone.
struct Email {
    std::string Receiver;
    std::string Subject;
    std::string Message;

    void Send(sdk::ISystemActions& system) const;
};

}  // namespace meta
