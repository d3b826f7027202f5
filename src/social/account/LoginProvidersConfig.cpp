/*
 * Builds the rich text that shows a login provider inside a sentence, as its name and an icon from
 * the current theme.
 */
#include "social/account/LoginProvidersConfig.h"

#include <fmt/format.h>

#include "ui/themes/IThemesManager.h"

namespace social {

std::string LoginProviderViewSettings::GetProviderText(const ui::IThemesManager& themes,
                                                       bool isColored) const {
    // The `nobr` tag keeps name and icon on one line. A provider named "Google" with the icon "g"
    // gives, uncoloured, `<nobr>Google <sprite name="g" color=#FFFFFFFF></nobr>`; white leaves the
    // icon's own colours as they are.
    return fmt::format("<nobr>{} <sprite name=\"{}\" color=#{}></nobr>", Name,
                       themes.GetValue<std::string>(isColored ? ColoredEmoji : Emoji),
                       isColored ? themes.GetValue<engine::Color>(IconColor).ToHex() : "FFFFFFFF");
}

std::string ProviderTextOf(const LoginProviderViewSettings* settings, const ui::IThemesManager& themes,
                           bool isColored) {
    return settings ? settings->GetProviderText(themes, isColored) : "\b";
}

}  // namespace social
