#pragma once

#include <string>

#include "engine/async/Completion.h"

namespace sdk {

// What the phone's system does for the player at the game's request.
class ISystemActions {
public:
    virtual ~ISystemActions() = default;

    // Opens the sheet on which the player picks where a text or a picture goes.
    virtual void Share(std::string text) = 0;
    virtual void ShareFile(std::string path, std::string text) = 0;

    // Keeps a JPEG among the player's pictures. The result is false if that is not permitted.
    virtual engine::Completion<bool> SaveToGallery(std::string jpeg, std::string album,
                                                   std::string fileName) = 0;

    // Opens a web page, a mail or a page of the store. Other addresses are refused.
    virtual void OpenAddress(std::string address) = 0;

    virtual void SetClipboard(std::string text) = 0;
};

}  // namespace sdk
