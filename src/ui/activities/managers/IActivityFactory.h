#pragma once

#include <optional>

#include "ui/activities/ActivityVariant.h"
#include "ui/activities/managers/ActivityInstance.h"

namespace ui {

// Makes activities with their views. Only the stack of screens and the list of dialogs use it.
class IActivityFactory {
public:
    virtual ~IActivityFactory() = default;
    // Returns nothing if no view is known for the class or the activity refuses the data.
    virtual std::optional<ActivityInstance> Create(const ActivityVariant& variant,
                                                   const ActivityDataPtr& data, engine::Node& parent) = 0;
    // Keeps the view for its next use or destroys it.
    virtual void Release(const ActivityInstance& instance) = 0;
};

}  // namespace ui
