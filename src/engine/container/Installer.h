#pragma once

namespace engine {

class Container;

// Says which classes answer for which interfaces in a scope. In a view it is a component, and what lies below
// it gets a scope of its own.
class IInstaller {
public:
    virtual ~IInstaller() = default;
    virtual void InstallBindings(Container& container) = 0;
};

}  // namespace engine
