#pragma once

namespace signin {

// Names the class of a login provider.
enum class ProviderClass {
    EmptyLoginProvider,
    GoogleLoginProvider,
    FacebookLoginProvider,
    AppleLoginProvider
};

}  // namespace signin
