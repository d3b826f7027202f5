/*
 * Turns a player's document into snapshot data and back, and keeps one document object for whoever
 * is signed in. `GetForCurrentUser` binds it on first use, and a change of sign-in drops it.
 */
#include "social/cloud/UserDocumentProvider.h"

#include <fmt/format.h>

#include "data/snapshot/CloudSnapshots.h"
#include "social/account/IAuthenticationManager.h"

namespace social {

void FirestoreDocumentModel::OnDataLoad(const sdk::CloudValue::Map& fields) {
    const auto* map = Field<sdk::CloudValue::Map>(fields, "Data");
    // Without a map, `Data` is emptied, so nothing from an earlier load stays.
    // `ProgressRemoteStorageProvider` then treats the player as one without a save.
    Data = map ? std::optional(data::FromCloud(*map)) : std::nullopt;
}

sdk::CloudValue::Map FirestoreDocumentModel::ToFields() const {
    sdk::CloudValue::Map fields;
    fields.Append("Data", Data ? data::ToCloud(*Data) : sdk::CloudValue());
    return fields;
}

UserDocumentProvider::UserDocumentProvider(IAuthenticationManager& authentication,
                                           const FirestoreController& controller)
    : _authentication(authentication), _controller(controller) {
    authentication.SignInChanged.Subscribe(this, &UserDocumentProvider::OnSignInChanged);
}

std::string UserDocumentProvider::GetPathFor(const std::string& id) {
    return id.empty() ? "" : fmt::format(UserDocumentFormat, id);
}

std::string UserDocumentProvider::GetPathForCurrentUser() const {
    return GetPathFor(_authentication.UserID());
}

std::shared_ptr<FirestoreDocumentModel> UserDocumentProvider::GetForCurrentUser() {
    if (!_authentication.IsAuthenticated()) return nullptr;
    // The object is kept because `ProgressRemoteStorageProvider::ReadAsync` compares pointers to
    // notice that the user changed during a read.
    if (!_current) _current = GetFor(_authentication.UserID());
    return _current;
}

void UserDocumentProvider::OnSignInChanged() {
    if (const auto old = std::exchange(_current, nullptr)) old->Unsubscribe();
}

}  // namespace social
