#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/StringMap.h"
#include "engine/container/Installer.h"
#include "engine/scene/Template.h"
#include "ui/activities/ActivityVariant.h"

namespace ui {

// One way to show an activity.
struct ActivityConfig {
    // These installers open a scope in which the activity and its view are made.
    std::vector<std::shared_ptr<engine::IInstaller>> _installers;
    engine::Template _view;
    // How many views are kept for their next use instead of being destroyed.
    int _poolSize = 0;

    static void Fields(auto& f) {
        f("_installers", &ActivityConfig::_installers);
        f("_view", &ActivityConfig::_view);
        f("_poolSize", &ActivityConfig::_poolSize);
    }
};

struct ActivityViewVariant : ActivityConfig {
    std::string _variantKey;

    static void Fields(auto& f) {
        ActivityConfig::Fields(f);
        f("_variantKey", &ActivityViewVariant::_variantKey);
    }
};

// All ways to show the activities of one class.
struct ActivityConfigGroup {
    const ActivityConfig* Default = nullptr;
    std::vector<const ActivityViewVariant*> Variants;

    const ActivityConfig* GetVariant(std::string_view variantKey) const;
};

// Says which view each class of screens and dialogs has: assets/settings/Activities.xml.
class ActivitiesConfig final : public engine::Owner {
public:
    struct Entry : ActivityConfig {
        ActivityKey _key;
        std::vector<ActivityViewVariant> _variants;

        static void Fields(auto& f) {
            ActivityConfig::Fields(f);
            f("_key", &Entry::_key);
            f("_variants", &Entry::_variants);
        }
    };

    static void Fields(auto& f) {
        f("_subConfigs", &ActivitiesConfig::_subConfigs);
        f("_activities", &ActivitiesConfig::_activities);
    }

    // Returns null if the class has no entry.
    const ActivityConfigGroup* GetGroup(ActivityType type) const;
    const ActivityConfig* GetConfig(const ActivityVariant& variant) const;

    const std::vector<Entry>& Activities() const { return _activities; }

private:
    using Map = engine::StringMap<ActivityConfigGroup>;
    void AddTo(Map& map) const;

    // Entries of these configurations take precedence over the entries here.
    std::vector<engine::Ref<ActivitiesConfig>> _subConfigs;
    std::vector<Entry> _activities;
    mutable Map _activitiesMap;  // by the name of the class, from the first question on
};

}  // namespace ui
