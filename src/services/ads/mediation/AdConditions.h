/*
 * Decides whether a placement may show an ad by asking a tree of conditions. The leaves compare a
 * current value with a target, and the containers join conditions with "and" or "or". A container
 * is itself a condition, so containers can be nested. ConditionsAdPlacement holds the root and
 * asks it in CanShow.
 */
#pragma once

#include <algorithm>
#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

#include "engine/base/DateTime.h"
#include "services/ads/mediation/BaseAdPlacement.h"

namespace ads {

class IAdCondition {
public:
    virtual ~IAdCondition() = default;
    virtual bool Valid() const = 0;
};

// Compares a current value with a target. Both are read anew at each check.
template <class T, class Compare>
class BaseAdCondition final : public IAdCondition {
public:
    BaseAdCondition(std::function<T()> target, std::function<T()> current)
        : _target(std::move(target)), _current(std::move(current)) {}

    bool Valid() const override {
        const T current = _current();
        // The current value stands on the left: a level target of 5 is met by 5 or 6 levels and
        // not by 4. Both functions must be set, since calling an empty std::function throws.
        return Compare()(current, _target());
    }

private:
    std::function<T()> _target;
    std::function<T()> _current;
};

using BoolAdCondition = BaseAdCondition<bool, std::equal_to<>>;
using CompleteLevelsAdCondition = BaseAdCondition<std::int64_t, std::greater_equal<>>;
using DelayFromDateAdCondition = BaseAdCondition<engine::DateTime, std::greater_equal<>>;

// Several conditions, which are checked in their order until the answer is known.
class BaseConditionsContainer : public IAdCondition {
public:
    using List = std::vector<std::shared_ptr<const IAdCondition>>;

    // Conditions are shared, so one object may stand in several containers. A null entry is not
    // allowed, because Valid is called on each one reached.
    const List& Conditions() const { return _conditions; }
    BaseConditionsContainer& AddCondition(List::value_type condition) {
        return AddConditions({std::move(condition)});
    }
    // Appends behind the existing conditions and returns the container, so that calls can be
    // chained. Put cheap or decisive conditions first, since the check stops early.
    BaseConditionsContainer& AddConditions(const List& conditions) {
        _conditions.insert(_conditions.end(), conditions.begin(), conditions.end());
        return *this;
    }

private:
    List _conditions;
};

class ConditionsAndContainer final : public BaseConditionsContainer {
public:
    // Stops at the first condition that fails. Without conditions the answer is true, so an empty
    // container blocks nothing.
    bool Valid() const override { return std::ranges::all_of(Conditions(), &IAdCondition::Valid); }
};

class ConditionsOrContainer final : public BaseConditionsContainer {
public:
    // Stops at the first condition that holds. Without conditions the answer is false, so an empty
    // container blocks its placement.
    bool Valid() const override { return std::ranges::any_of(Conditions(), &IAdCondition::Valid); }
};

// A placement that asks its conditions before its provider.
class ConditionsAdPlacement : public BaseAdPlacement {
public:
    ConditionsAdPlacement(std::string placement, AdTypes adType,
                          std::shared_ptr<BaseConditionsContainer> conditions)
        : BaseAdPlacement(std::move(placement), adType), ConditionsContainer(std::move(conditions)) {}

    // The conditions come first, so the provider is not asked when they fail. The container must
    // not be null.
    bool CanShow() const override { return ConditionsContainer->Valid() && BaseAdPlacement::CanShow(); }

    const std::shared_ptr<BaseConditionsContainer> ConditionsContainer;
};

}  // namespace ads
