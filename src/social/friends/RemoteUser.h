#pragma once

#include <string>

namespace social {

// Another player, as the cloud knows them.
class RemoteUser {
public:
    std::string ID;
    std::string SocialID;  // the code that players give to their friends

    bool IsValid() const { return !ID.empty(); }
};

}  // namespace social
