/*
 * Issues and checks the tokens of a fixed set of accounts. A token is the account's id, a dot and
 * a hash over the secret, the provider and the id. CheckToken needs no list of issued tokens: it
 * issues that of each account again and compares.
 */
#include "sdk/signin/Accounts.h"

#include <fmt/format.h>

#include "engine/base/Crypto.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

using namespace engine;

namespace {

// Makes the secret at its first use and remembers it, so that tokens stay valid in later runs.
std::string SecretOf(const Simulation& simulation) {
    const Json known = simulation.Recall("tokens");
    if (known.IsText()) return known.As<std::string>();
    std::string secret = ToHex(SecureBytes(32));
    simulation.Remember("tokens", secret);
    return secret;
}

}  // namespace

const std::vector<Account>& Accounts() {
    static const std::vector<Account> accounts = {
        {"100200300401", "anna.berg@example.com", "Anna", "Berg"},
        {"100200300402", "luis.romero@example.com", "Luis", "Romero"},
        {"100200300403", "mei.tanaka@example.com", "Mei", "Tanaka"},
    };
    return accounts;
}

std::string IssueToken(const Simulation& simulation, std::string_view provider, const Account& account) {
    // The provider goes into the hash, so a token issued for one is refused for another.
    const std::string proof =
        ToHex(Sha256(fmt::format("{}|{}|{}", SecretOf(simulation), provider, account.id)));
    return fmt::format("{}.{}", account.id, proof);
}

std::optional<Account> CheckToken(const Simulation& simulation, std::string_view provider,
                                  std::string_view token) {
    for (const Account& account : Accounts()) {
        if (token == IssueToken(simulation, provider, account)) return account;
    }
    return std::nullopt;
}

}  // namespace sdk
