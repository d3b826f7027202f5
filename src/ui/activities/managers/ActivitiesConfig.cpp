/*
 * Finds the view configuration for an activity class and an optional variant key. On the first
 * question the entries of this configuration and its nested ones are gathered into one map by
 * class name, which later questions read. The map points into the entry vectors, so these must not
 * change once it is built.
 */
#include "ui/activities/managers/ActivitiesConfig.h"

namespace ui {

const ActivityConfig* ActivityConfigGroup::GetVariant(std::string_view variantKey) const {
    if (variantKey.empty()) return Default;
    for (const ActivityViewVariant* variant : Variants) {
        if (variant->_variantKey == variantKey) return variant;
    }
    // An unknown key gives the default too, not null.
    return Default;
}

const ActivityConfigGroup* ActivitiesConfig::GetGroup(ActivityType type) const {
    if (_activitiesMap.empty()) AddTo(_activitiesMap);
    const auto found = _activitiesMap.find(type.Class().name);
    return found == _activitiesMap.end() ? nullptr : &found->second;
}

const ActivityConfig* ActivitiesConfig::GetConfig(const ActivityVariant& variant) const {
    const ActivityConfigGroup* group = GetGroup(variant.ActivityType);
    return group ? group->GetVariant(variant.ViewVariant.value_or("")) : nullptr;
}

// The first entry with a view gives the default; variants of all entries count, the first of a name before
// later ones.
void ActivitiesConfig::AddTo(Map& map) const {
    // Nested configurations go first, which is what gives their entries precedence.
    for (const engine::Ref<ActivitiesConfig>& inner : _subConfigs) inner->AddTo(map);
    for (const Entry& entry : _activities) {
        ActivityConfigGroup& group = map[entry._key.TypeName()];
        // With entries A without a view, then B and C with one, B replaces A and C changes
        // nothing.
        if (!group.Default || !group.Default->_view) group.Default = &entry;
        for (const ActivityViewVariant& variant : entry._variants) group.Variants.push_back(&variant);
    }
}

}  // namespace ui
