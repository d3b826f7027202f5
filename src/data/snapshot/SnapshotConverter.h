/*
 * Turns a snapshot into a small record whose type the caller names. Converters of different
 * records share one base, so they fit in one list, and dynamic casts find the one that makes the
 * wanted record. The search without a key remembers its result by record type.
 */
#pragma once

#include <typeindex>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/container/Container.h"

namespace data {

class Snapshot;

// The common base of all converters, whatever record they make.
class ISnapshotConverter {
public:
    virtual ~ISnapshotConverter() = default;
};

// Sums a snapshot up in a small typed record.
template <class T>
class ISnapshotConverterT : public virtual ISnapshotConverter {
public:
    virtual T Convert(const Snapshot& snapshot) const = 0;
};

template <class Scope>
class IScopedSnapshotConverter : public virtual ISnapshotConverter {};
// Reaches ISnapshotConverter along two paths. Virtual inheritance leaves a single base object, so
// the conversion to it is not ambiguous.
template <class Scope, class T>
class IScopedSnapshotConverterT : public IScopedSnapshotConverter<Scope>, public ISnapshotConverterT<T> {};

// One of several converters that make the same record, each for its own keys.
template <class Key>
class IKeyedSnapshotConverter {
public:
    virtual ~IKeyedSnapshotConverter() = default;
    virtual bool CanConvert(const Key& key) const = 0;
};

// Finds the converter for a record. Without one the record is empty.
class SnapshotConverter {
public:
    explicit SnapshotConverter(const engine::All<ISnapshotConverter>& converters)
        : _converters(converters.begin(), converters.end()) {}
    // Takes lists of other converter types too, such as those of one scope, if their pointers
    // convert to the common base.
    template <class Converters>
        requires requires(const Converters& converters) { converters.begin(); }
    explicit SnapshotConverter(const Converters& converters)
        : _converters(converters.begin(), converters.end()) {}

    template <class T>
    T Convert(const Snapshot& snapshot) const {
        const ISnapshotConverterT<T>* converter = Find<T>();
        return converter ? converter->Convert(snapshot) : T{};
    }

    // Searches anew on each call, since the answer depends on the key as well as the type. The
    // first match in list order wins.
    template <class T, class Key>
    T Convert(const Snapshot& snapshot, const Key& key) const {
        for (const ISnapshotConverter* candidate : _converters) {
            const auto* converter = dynamic_cast<const ISnapshotConverterT<T>*>(candidate);
            // The keyed interface is no relative of the common base, so this cast goes across the
            // object.
            const auto* keyed = dynamic_cast<const IKeyedSnapshotConverter<Key>*>(candidate);
            if (converter && keyed && keyed->CanConvert(key)) return converter->Convert(snapshot);
        }
        return T{};
    }

private:
    template <class T>
    const ISnapshotConverterT<T>* Find() const {
        if (const auto known = _found.find(typeid(T)); known != _found.end()) {
            // Valid because the pointer was stored from exactly this type under the same T.
            return static_cast<const ISnapshotConverterT<T>*>(known->second);
        }
        for (const ISnapshotConverter* candidate : _converters) {
            if (const auto* converter = dynamic_cast<const ISnapshotConverterT<T>*>(candidate)) {
                // Stores the cast pointer, not the candidate, whose address may differ.
                _found.emplace(typeid(T), converter);
                return converter;
            }
        }
        return nullptr;
    }

    std::vector<const ISnapshotConverter*> _converters;
    // Mutable, so even a const Convert may change it.
    mutable std::unordered_map<std::type_index, const void*> _found;
};

}  // namespace data
