/*
 * A button whose only action is to open the address in its `_url` field.
 */
#pragma once

#include <string>

#include "ui/kit/buttons/BaseButton.h"

namespace sdk {
class ISystemActions;
}

namespace ui {

// Opens a web page or a mail.
class ExternalLinkButton final : public BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_url", &ExternalLinkButton::_url);
        f.Inject(&ExternalLinkButton::_system);
    }

    // `BaseButton` calls this once a click has passed its checks.
    void OnClick() override;

private:
    std::string _url;
    sdk::ISystemActions* _system = nullptr;
};

}  // namespace ui
