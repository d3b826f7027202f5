#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace sdk {

class Simulation;

// One of the people who can sign in here. Every provider knows them all.
struct Account {
    std::string id;
    std::string email;
    std::string givenName;
    std::string familyName;
    std::string DisplayName() const { return givenName + " " + familyName; }
};

const std::vector<Account>& Accounts();

// A token proves that its provider let this account in. Only this run folder accepts it.
std::string IssueToken(const Simulation& simulation, std::string_view provider, const Account& account);
// Returns the account of a genuine token, and nothing for any other.
std::optional<Account> CheckToken(const Simulation& simulation, std::string_view provider,
                                  std::string_view token);

}  // namespace sdk
