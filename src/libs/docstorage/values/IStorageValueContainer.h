#pragma once

#include "engine/base/Event.h"

namespace docstorage {

// One stored value that tells its listeners of changes. The value is read for an event only if that event has
// listeners.
template <class T>
class IStorageValueContainer : public engine::Owner {
public:
    engine::Event<const T&> OnChanged;
    engine::Event<const T&> OnChangedExternally;

    virtual T GetValue() = 0;
    virtual void SetValue(const T& value) = 0;

    void NotifyChanged() {
        if (OnChanged.HasSubscribers()) OnChanged.Raise(GetValue());
    }
    void NotifyChangedExternally() {
        if (OnChangedExternally.HasSubscribers()) OnChangedExternally.Raise(GetValue());
    }
};

}  // namespace docstorage
