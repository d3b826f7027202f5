#pragma once

#include "engine/async/Within.h"
#include "sdk/cloud/Firestore.h"

namespace social {

// Returns the cloud's answer to a request. A request that stays without one counts as failed after a while,
// or whoever shares its outcome would wait until the next start of the game:
//
//     co_await AnswerOf(_database.Commit(std::move(writes)), token);
template <class T>
engine::Task<T> AnswerOf(engine::Completion<T> request, engine::CancellationToken token = {}) {
    constexpr double SecondsForAnAnswer = 30;
    if (!co_await engine::EndsWithin(SecondsForAnAnswer, request, std::move(token)))
        throw sdk::FirestoreError(sdk::FirestoreErrorCode::DeadlineExceeded, "The cloud does not answer");
    co_return request.Take();
}

}  // namespace social
