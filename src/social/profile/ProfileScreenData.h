#pragma once

#include <memory>

#include "ui/activities/ActivityData.h"

namespace meta {
class ProfileScreenView;
}

namespace social {

class RemoteUser;

// Whose profile is shown; without a user it is the player's own.
class ProfileScreenData final : public ui::ScreenData {
public:
    explicit ProfileScreenData(std::shared_ptr<RemoteUser> user) : RemoteUser(std::move(user)) {}

    std::shared_ptr<social::RemoteUser> RemoteUser;
};

}  // namespace social
