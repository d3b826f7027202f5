#pragma once

#include <string>

#include "sdk/cloud/Firestore.h"

namespace sdk {

// What the cloud lets one user do. Everybody who is signed in reads the players' documents and their social
// ones, advances the counters, and adds to or removes from the lists of others' friends. All else below
// users/{uid} is that user's alone. Each check throws `FirestoreError`.
class CloudRules {
public:
    // The id is empty for a player who is not signed in.
    explicit CloudRules(std::string userId) : _userId(std::move(userId)) {}

    void CheckRead(const std::string& path) const;
    void CheckQuery(const std::string& collection) const;
    void CheckWrite(const CloudWrite& write) const;
    void CheckUpdate(const std::string& path) const;

private:
    void Demand(bool isAllowed, const std::string& path) const;

    std::string _userId;
};

}  // namespace sdk
