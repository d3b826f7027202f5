#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/async/Task.h"
#include "sdk/cloud/Firestore.h"

namespace social {

class FirestoreExceptionHandler;
class RemoteUser;
class UsersLoader;

using RemoteUsers = std::vector<std::shared_ptr<RemoteUser>>;

// Fetches the players of a query, one page at a time.
class UsersLoadOperation {
public:
    UsersLoadOperation(const UsersLoader& loader, sdk::CloudQuery query, int documentsCount, int pages)
        : _loader(&loader),
          _query(std::move(query)),
          _documentsCount(documentsCount),
          _remainingPages(pages) {}

    const RemoteUsers& Users() const { return _users; }
    bool IsAllLoaded() const { return _remainingPages <= 0 || std::ssize(_users) >= _documentsCount; }
    // Returns nothing when all are loaded, and when the cloud failed; the same page can then be asked for
    // again.
    engine::Task<std::optional<RemoteUsers>> LoadNextPage();

private:
    const UsersLoader* _loader;
    sdk::CloudQuery _query;  // of the next page
    int _documentsCount;
    int _remainingPages;
    RemoteUsers _users;
};

class UsersLoadOperationBuilder {
public:
    UsersLoadOperationBuilder(const UsersLoader& loader, std::vector<std::string> ids)
        : _loader(loader), _ids(std::move(ids)) {}

    static constexpr int NoLimit = -1;
    UsersLoadOperationBuilder& WithPageSize(int size);
    // Orders by the most points first, and by name among equals.
    UsersLoadOperationBuilder& OrderByPoints();
    UsersLoadOperation Build() const;

private:
    const UsersLoader& _loader;
    std::vector<std::string> _ids;
    int _pageSize = NoLimit;
    bool _ordersByPoints = false;
};

// Finds other players in the cloud by their codes.
class UsersLoader {
public:
    UsersLoader(sdk::IFirestore& database, const FirestoreExceptionHandler& exceptionHandler)
        : _database(database), _exceptionHandler(exceptionHandler) {}

    // The result holds a null pointer if no player has the code, and is empty if the cloud failed.
    engine::Task<std::optional<std::shared_ptr<RemoteUser>>> LoadUserBySocialID(std::string id) const;
    UsersLoadOperationBuilder LoadUsersBySocialIDs(std::vector<std::string> ids) const {
        return {*this, std::move(ids)};
    }

private:
    friend class UsersLoadOperation;
    engine::Task<std::optional<RemoteUsers>> Fetch(sdk::CloudQuery query) const;

    sdk::IFirestore& _database;
    const FirestoreExceptionHandler& _exceptionHandler;
};

}  // namespace social
