/*
 * Turns an activity variant into an instance under a given parent and later takes it back. A class
 * that is its own view is looked up on the view's root node; any other is made as a separate
 * object and handed to the keeper on its view. Views come from the pool of their configuration or
 * are made anew. The activity is asked whether it can open before an instance is returned, and its
 * initialisation is left to the caller.
 */
#include "ui/activities/managers/ActivityFactory.h"

#include "engine/base/Log.h"
#include "engine/scene/Classes.h"
#include "ui/activities/managers/ActivitiesConfig.h"
#include "ui/activities/managers/ActivityKeeper.h"

namespace ui {

using namespace engine;

ActivityFactory::ActivityFactory(Container& container, const ActivitiesConfig& config)
    : _container(container), _config(config), _poolParent(&Node::Create("Activities Pool")) {
    // Parked views hang under this node, so it has to outlast scene changes for them to be reused.
    _poolParent->SurviveScenes();
}

std::optional<ActivityInstance> ActivityFactory::Create(const ActivityVariant& variant,
                                                        const ActivityDataPtr& data, Node& parent) {
    const ActivityConfig* config = _config.GetConfig(variant);
    const ActivityClass& info = variant.ActivityType.Class();
    if (!config) {
        LogError(info.name + " cannot open: assets/settings/Activities.xml has no line for it");
        return {};
    }
    return info.isView ? CreateView(*config, data, parent) : CreateWithView(info, *config, data, parent);
}

std::optional<ActivityInstance> ActivityFactory::CreateView(const ActivityConfig& config,
                                                            const ActivityDataPtr& data, Node& parent) {
    Node* view = TryPopFromPool(config, parent);
    // The installers run only for a new view; one from the pool still has the services it was made
    // with.
    if (!view) view = &MakeView(config, MakeServices(config), parent);
    auto* activity = view->Find<IActivity>();
    if (!activity) {
        // The view already hangs under the parent, so it is removed before the exception leaves.
        view->Destroy();
        throw std::logic_error("the root of the view '" + config._view.Name() + "' is no screen or dialog");
    }
    if (activity->CanOpen(data)) return ActivityInstance{view, activity, view->Find<IActivityView>(), data};
    // A refused view goes the normal way back and may end up in the pool.
    Release(*view);
    return {};
}

std::optional<ActivityInstance> ActivityFactory::CreateWithView(const ActivityClass& info,
                                                                const ActivityConfig& config,
                                                                const ActivityDataPtr& data, Node& parent) {
    // Declared before the activity, so that on a refusal the activity is destroyed first and the
    // container it was made from after it.
    Services services = MakeServices(config);
    Owned<Owner> object = info.create(services ? *services : _container);
    auto& activity = dynamic_cast<IActivity&>(*object);
    if (!activity.CanOpen(data)) return {};
    // With a scope of its own, the activity needs a view made in that same scope, so the pool is
    // passed over.
    Node* view = services ? nullptr : TryPopFromPool(config, parent);
    if (!view) view = &MakeView(config, std::move(services), parent);
    // From here the keeper on the view owns the activity, and the instance only refers to it.
    view->Find<ActivityKeeper>()->KeepActivity(std::move(object));
    return ActivityInstance{view, &activity, view->Find<IActivityView>(), data};
}

ActivityFactory::Services ActivityFactory::MakeServices(const ActivityConfig& config) {
    if (config._installers.empty()) return nullptr;
    auto services = std::make_unique<Container>(&_container);
    for (const std::shared_ptr<IInstaller>& installer : config._installers) {
        engine::Inject(dynamic_cast<Owner&>(*installer), *services);
        installer->InstallBindings(*services);
    }
    // Starts the scope only after every installer has added its bindings.
    services->Start();
    return services;
}

Node& ActivityFactory::MakeView(const ActivityConfig& config, Services services, Node& parent) {
    Container& container = services ? *services : _container;
    // An activity without a view gets an empty node, which holds it.
    Node& view = config._view ? config._view.Create(container, &parent) : Node::Create("activity", &parent);
    auto& keeper = view.Add<ActivityKeeper>();
    // Release finds the pool by this pointer, so it must be the same object that was used for the
    // search in the pool.
    keeper.config = &config;
    keeper.KeepServices(std::move(services));
    return view;
}

Node* ActivityFactory::TryPopFromPool(const ActivityConfig& config, Node& parent) {
    std::vector<Ref<Node>>& views = _pool[&config];
    while (!views.empty()) {
        const Ref<Node> view = std::move(views.back());
        views.pop_back();
        // A parked view may have been destroyed meanwhile; its reference is then null and the next
        // one is tried.
        if (!view) continue;
        view->SetParent(&parent);
        view->SetActive(true);
        return view.Get();
    }
    return nullptr;
}

void ActivityFactory::Release(const ActivityInstance& instance) {
    // Goes through the view's own method first, so that an animated view also sets its animator to
    // the hidden state.
    if (instance.View) instance.View->SetActive(false);
    if (instance.Root) Release(*instance.Root);
}

void ActivityFactory::Release(Node& view) {
    auto& keeper = *view.Find<ActivityKeeper>();
    std::vector<Ref<Node>>& views = _pool[keeper.config];
    // Has to be worked out before the activity is released, because the answer depends on whether
    // the keeper still holds one. With a pool size of 1, a second view that comes back while the
    // first is parked is destroyed.
    const bool isKept = keeper.CanServeAgain() && std::ssize(views) < keeper.config->_poolSize;
    keeper.ReleaseActivity();
    view.SetActive(false);
    if (!isKept) {
        view.Destroy();
        return;
    }
    view.SetParent(_poolParent.Get());
    views.emplace_back(&view);
}

}  // namespace ui
