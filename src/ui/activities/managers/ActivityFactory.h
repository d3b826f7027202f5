/*
 * Declares the factory that makes activity instances and takes them back. Creation splits by
 * whether the class is its own view, and both ways draw on one pool, which release fills again.
 * The pool is keyed by the address of a configuration, so configurations must stay where they are
 * while the factory is in use.
 */
#pragma once

#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/container/Container.h"
#include "engine/scene/Node.h"
#include "ui/activities/managers/IActivityFactory.h"

namespace ui {

class ActivitiesConfig;
struct ActivityConfig;

// Makes activities as the configuration says and keeps some of their views for the next time.
class ActivityFactory final : public engine::Owner, public IActivityFactory {
public:
    // Keeps references to both arguments, so they must outlive the factory.
    ActivityFactory(engine::Container& container, const ActivitiesConfig& config);

    // Returns nothing if the class has no configuration or the activity refuses the data.
    std::optional<ActivityInstance> Create(const ActivityVariant& variant, const ActivityDataPtr& data,
                                           engine::Node& parent) override;
    void Release(const ActivityInstance& instance) override;

private:
    using Services = std::unique_ptr<engine::Container>;

    std::optional<ActivityInstance> CreateView(const ActivityConfig& config, const ActivityDataPtr& data,
                                               engine::Node& parent);
    // For a class that is not its own view: the activity is made and asked first, so a refusal
    // costs no view.
    std::optional<ActivityInstance> CreateWithView(const ActivityClass& info, const ActivityConfig& config,
                                                   const ActivityDataPtr& data, engine::Node& parent);
    // Returns no scope if the configuration has no installers.
    Services MakeServices(const ActivityConfig& config);
    engine::Node& MakeView(const ActivityConfig& config, Services services, engine::Node& parent);
    // Returns null if no parked view is left.
    engine::Node* TryPopFromPool(const ActivityConfig& config, engine::Node& parent);
    void Release(engine::Node& view);

    engine::Container& _container;
    const ActivitiesConfig& _config;
    std::unordered_map<const ActivityConfig*, std::vector<engine::Ref<engine::Node>>> _pool;
    engine::Ref<engine::Node> _poolParent;
};

}  // namespace ui
