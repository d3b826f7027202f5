#pragma once

namespace data {

class Snapshot;

class ISnapshotReadOptions {
public:
    virtual ~ISnapshotReadOptions() = default;
};
class ISnapshotWriteOptions {
public:
    virtual ~ISnapshotWriteOptions() = default;
};

// Writes one feature's part into a snapshot.
class ISnapshotWriter {
public:
    virtual ~ISnapshotWriter() = default;
    virtual void Write(Snapshot& snapshot, const ISnapshotWriteOptions* options) = 0;
};
// Applies one feature's part of a snapshot to the local state. For the player's own save this is called only
// if it wins as a whole.
class ISnapshotReader {
public:
    virtual ~ISnapshotReader() = default;
    virtual void Read(const Snapshot& snapshot, const ISnapshotReadOptions* options) = 0;
};
class ISnapshotProvider : public ISnapshotReader, public ISnapshotWriter {};

// A scope keeps the providers of one purpose apart from all others. It is an empty class that names the
// purpose.
template <class Scope>
class IScopedSnapshotReader : public ISnapshotReader {};
template <class Scope>
class IScopedSnapshotWriter : public ISnapshotWriter {};
template <class Scope>
class IScopedSnapshotProvider : public IScopedSnapshotReader<Scope>, public IScopedSnapshotWriter<Scope> {};

// The scope of the player's progress in the cloud. Every feature that has progress binds a provider in it.
class FirestoreSnapshotScope {};
class IFirestoreSnapshotProvider : public IScopedSnapshotProvider<FirestoreSnapshotScope> {
public:
    // Takes what is worth keeping from a downloaded snapshot that loses against the local state. This is how
    // a new name reaches a device with more points.
    virtual void PartialRead(const Snapshot& /*snapshot*/) {}
};

// Compares a downloaded snapshot with the local state. Comparers are asked by ascending priority, and the
// first that sees a difference decides.
class ISnapshotComparer {
public:
    virtual ~ISnapshotComparer() = default;
    virtual int Priority() const = 0;
    virtual int CompareTo(const Snapshot& snapshot) = 0;  // above 0: better; 0: no difference
};

}  // namespace data
