#pragma once

#include <optional>
#include <string>

#include "engine/container/Container.h"
#include "ui/activities/ActivityData.h"
#include "ui/activities/ActivityType.h"

namespace ui {

// A class of activities with one of its views; without a name it is the usual one.
struct ActivityVariant {
    ui::ActivityType ActivityType;
    std::optional<std::string> ViewVariant = {};

    bool operator==(const ActivityVariant&) const = default;
};

// A feature binds one to show another class or view for some data.
class IActivityVariantProvider {
public:
    virtual ~IActivityVariantProvider() = default;
    // Returns nothing if this provider has no variant for the data.
    virtual std::optional<ActivityVariant> TryGetVariant(ActivityType type, const ActivityDataPtr& data) = 0;
};

class IActivityVariantSelector {
public:
    virtual ~IActivityVariantSelector() = default;
    virtual ActivityVariant SelectVariant(ActivityType type, const ActivityDataPtr& data) = 0;
};

// Asks the providers in turn. The first one that offers a variant decides.
class ActivityVariantSelector final : public IActivityVariantSelector {
public:
    explicit ActivityVariantSelector(const engine::All<IActivityVariantProvider>& providers)
        : _providers(providers) {}

    ActivityVariant SelectVariant(ActivityType type, const ActivityDataPtr& data) override {
        for (IActivityVariantProvider* provider : _providers) {
            if (std::optional<ActivityVariant> variant = provider->TryGetVariant(type, data)) return *variant;
        }
        return {type};
    }

private:
    engine::All<IActivityVariantProvider> _providers;
};

}  // namespace ui
