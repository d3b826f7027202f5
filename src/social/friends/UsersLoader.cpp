/*
 * Turns friends' codes into remote users by querying the user documents in the cloud. The builder
 * makes the query and works out how many pages it takes; the operation then fetches one page per
 * call and moves its cursor on only after a page has arrived. Both the paged and the single lookup
 * go through the loader's Fetch, so the loader must outlive the builders and operations that refer
 * to it.
 */
#include "social/friends/UsersLoader.h"

#include "core/utils/TaskExtensions.h"
#include "social/cloud/CloudAnswer.h"
#include "social/cloud/FirestoreExceptionHandler.h"
#include "social/cloud/UserDocumentProvider.h"
#include "social/friends/RemoteUser.h"

namespace social {

using engine::Task;

namespace {

sdk::CloudQuery QueryOfCodes(const std::vector<std::string>& ids) {
    return {.collection = UserDocumentProvider::UsersCollection,
            .filters = {{"Data.SocialID", sdk::CloudValue::List(ids.begin(), ids.end())}}};
}

Task<std::optional<RemoteUsers>> UsersOf(engine::Completion<std::vector<sdk::CloudDocument>> answer) {
    std::vector<sdk::CloudDocument> documents = co_await AnswerOf(std::move(answer));
    RemoteUsers users;
    for (sdk::CloudDocument& document : documents)
        users.push_back(std::make_shared<RemoteUser>(std::move(document)));
    co_return users;
}

}  // namespace

Task<std::optional<RemoteUsers>> UsersLoadOperation::LoadNextPage() {
    if (IsAllLoaded()) co_return std::nullopt;
    std::optional<RemoteUsers> page = co_await _loader->Fetch(_query);
    if (!page) co_return std::nullopt;
    _users.insert(_users.end(), page->begin(), page->end());
    // The next page begins after the last user held so far. A failed page has returned above, so
    // neither the cursor nor the count of pages has moved.
    if (!_users.empty()) _query.startAfter = _users.back()->Document;
    --_remainingPages;
    co_return page;
}

UsersLoadOperationBuilder& UsersLoadOperationBuilder::WithPageSize(int size) {
    _pageSize = size;
    return *this;
}

UsersLoadOperationBuilder& UsersLoadOperationBuilder::OrderByPoints() {
    _ordersByPoints = true;
    return *this;
}

UsersLoadOperation UsersLoadOperationBuilder::Build() const {
    sdk::CloudQuery query = QueryOfCodes(_ids);
    if (_ordersByPoints) query.orders = {{"Data.Progression.Points", true}, {"Data.Profile.Name", false}};
    const int count = static_cast<int>(_ids.size());
    // Without a page size, one query without a limit asks for everybody.
    if (_pageSize < 1) return {_loader, std::move(query), count, 1};
    query.limit = _pageSize;
    // Rounds up, so 25 codes in pages of 10 make (25 + 9) / 10 = 3 pages. No codes make 0 pages,
    // and then nothing is fetched.
    return {_loader, std::move(query), count, (count + _pageSize - 1) / _pageSize};
}

Task<std::optional<std::shared_ptr<RemoteUser>>> UsersLoader::LoadUserBySocialID(std::string id) const {
    if (id.empty()) co_return nullptr;
    sdk::CloudQuery query = QueryOfCodes({id});
    query.limit = 1;
    const std::optional<RemoteUsers> users = co_await Fetch(std::move(query));
    if (!users) co_return std::nullopt;
    co_return users->empty() ? nullptr : users->front();
}

Task<std::optional<RemoteUsers>> UsersLoader::Fetch(sdk::CloudQuery query) const {
    return core::CompleteOnMainThread(UsersOf(_database.Run(std::move(query))), _exceptionHandler);
}

}  // namespace social
