/*
 * Runs the injected writers over one new snapshot to build it, and the injected readers over a
 * finished one to apply it. Conversion to a typed record is passed to a SnapshotConverter. One
 * template serves both the general aggregator and those limited to a scope; they differ in the
 * interfaces they are given.
 */
#pragma once

#include <vector>

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/Snapshot.h"
#include "data/snapshot/SnapshotConverter.h"
#include "engine/container/Container.h"

namespace data {

// Builds whole snapshots and applies them.
class ISnapshotAggregator {
public:
    virtual ~ISnapshotAggregator() = default;
    virtual void Read(const Snapshot& snapshot) = 0;
    virtual Snapshot Write() = 0;
    // A template cannot be virtual, so this one reaches the implementation through the virtual
    // Converter.
    template <class T>
    T Convert(const Snapshot& snapshot) const {
        return Converter().template Convert<T>(snapshot);
    }

protected:
    virtual const SnapshotConverter& Converter() const = 0;
};

// The scope gives each aggregator interface a type of its own, by which it can be asked for.
template <class Scope>
class ISnapshotAggregatorT : public ISnapshotAggregator {};

// Asks every provider, in binding order. The first failure ends the work and reaches the caller.
template <class Interface, class Reader, class Writer, class AnyConverter>
class SnapshotAggregatorOf : public Interface {
public:
    SnapshotAggregatorOf(const engine::All<Reader>& readers, const engine::All<Writer>& writers,
                         const engine::All<AnyConverter>& converters)
        : _readers(readers), _writers(writers), _converter(converters) {}

    void Read(const Snapshot& snapshot) override {
        // Readers get null for the options. If one throws, what earlier readers applied stays.
        for (Reader* reader : _readers) reader->Read(snapshot, nullptr);
    }
    Snapshot Write() override {
        // Starts as an empty map, so the result is valid even without writers. Where two writers
        // use the same key, the later one wins.
        Snapshot snapshot;
        for (Writer* writer : _writers) writer->Write(snapshot, nullptr);
        return snapshot;
    }

protected:
    const SnapshotConverter& Converter() const override { return _converter; }

private:
    // Plain pointers: the providers must outlive the aggregator.
    std::vector<Reader*> _readers;
    std::vector<Writer*> _writers;
    SnapshotConverter _converter;
};

using SnapshotAggregator =
    SnapshotAggregatorOf<ISnapshotAggregator, ISnapshotReader, ISnapshotWriter, ISnapshotConverter>;
// An aggregator over the providers of one scope only.
template <class Scope>
using SnapshotAggregatorT =
    SnapshotAggregatorOf<ISnapshotAggregatorT<Scope>, IScopedSnapshotReader<Scope>,
                         IScopedSnapshotWriter<Scope>, IScopedSnapshotConverter<Scope>>;

}  // namespace data
