#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/async/Completion.h"
#include "sdk/cloud/CloudValue.h"
#include "sdk/simulation/ServiceError.h"

namespace sdk {

enum class FirestoreErrorCode {
    Ok,
    Cancelled,
    Unknown,
    InvalidArgument,
    DeadlineExceeded,
    NotFound,
    AlreadyExists,
    PermissionDenied,
    ResourceExhausted,
    FailedPrecondition,
    Aborted,
    OutOfRange,
    Unimplemented,
    Internal,
    Unavailable,
    DataLoss,
    Unauthenticated
};

class FirestoreError : public ServiceError {
public:
    FirestoreError(FirestoreErrorCode code, const std::string& message)
        : ServiceError(static_cast<int>(code), message) {}
    FirestoreErrorCode ErrorCode() const { return static_cast<FirestoreErrorCode>(Code()); }
};

// "users/abc/social/friends" is the document "friends" of the collection "users/abc/social".
struct CloudDocument {
    std::string path;
    CloudValue::Map fields;
    std::string Id() const { return path.substr(path.rfind('/') + 1); }
};

// A change to one document. Without `merges` it replaces the whole document; with it, fields that are not
// named stay, and document and fields come into being when needed.
struct CloudWrite {
    std::string path;
    CloudValue::Map fields;
    bool merges = false;
    // Values to add to and to remove from the lists of these names. Adding never puts a value into a list
    // twice.
    CloudValue::Map arrayUnion;
    CloudValue::Map arrayRemove;
};

// Documents of one collection. Fields are named by paths: "Data.Progression.Points". A document without a
// field that is asked for or ordered by is left out.
struct CloudQuery {
    struct Filter {
        std::string field;
        CloudValue::List anyOf;
    };
    struct Order {
        std::string field;
        bool isDescending = false;
    };

    std::string collection;
    std::vector<Filter> filters;
    std::vector<Order> orders;
    int limit = 0;  // 0: all
    std::optional<CloudDocument> startAfter;
};

class ICloudTransaction {
public:
    virtual ~ICloudTransaction() = default;
    // Both throw when there is no such document.
    virtual CloudDocument Get(const std::string& path) = 0;
    virtual void Update(const std::string& path, const CloudValue::Map& fields) = 0;
};

// The players' documents in the cloud, Cloud Firestore. Requests fail with `FirestoreError`.
class IFirestore {
public:
    virtual ~IFirestore() = default;

    // The result is empty if there is no such document.
    virtual engine::Completion<std::optional<CloudDocument>> Get(std::string path) = 0;
    // Applies all the writes or none of them.
    virtual engine::Completion<> Commit(std::vector<CloudWrite> writes) = 0;
    virtual engine::Completion<std::vector<CloudDocument>> Run(CloudQuery query) = 0;
    // The function may run again, when others changed what it had read.
    virtual engine::Completion<> RunTransaction(std::function<void(ICloudTransaction&)> function) = 0;
    // Returns whether a commit or a transaction is under way, also one for which nobody waits any more.
    virtual bool HasPendingWrites() const = 0;

    using Listener = std::function<void(const std::optional<CloudDocument>&)>;
    // Calls the listener with the present state first, then with every change, the player's own included.
    virtual void Listen(engine::Owner* subscriber, std::string path, Listener listener) = 0;
    virtual void StopListening(const engine::Owner* subscriber, std::string_view path) = 0;
};

}  // namespace sdk
