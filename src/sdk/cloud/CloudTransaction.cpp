/*
 * Runs a function on fetched copies, breaks it off at a document that is missing, and stores its
 * updates if the fetched versions are still current. The caller alternates Run and AddFetched
 * until Run returns nothing, and only then calls Commit.
 */
#include "sdk/cloud/CloudTransaction.h"

namespace sdk {

std::optional<std::string> CloudTransaction::Run(const std::function<void(ICloudTransaction&)>& function) {
    // A run that was broken off may have left updates behind. They go, while the fetched copies
    // stay for the next run.
    _updated.clear();
    try {
        function(*this);
        return std::nullopt;
    } catch (const NotFetched& missing) {
        return missing.path;
    }
}

bool CloudTransaction::Commit(CloudFile& file) const {
    for (const auto& [path, version] : _fetched) {
        if (file.Read(path).number != version.number) return false;
    }
    for (const auto& [path, document] : _updated) file.Write(document);
    file.Commit();
    return true;
}

CloudDocument CloudTransaction::Get(const std::string& path) {
    _rules.CheckRead(path);
    if (_updated.contains(path)) return _updated.at(path);
    if (!_fetched.contains(path)) throw NotFetched{path};
    if (const auto& document = _fetched.at(path).document) return *document;
    throw FirestoreError(FirestoreErrorCode::NotFound, "There is no document " + path);
}

void CloudTransaction::Update(const std::string& path, const CloudValue::Map& fields) {
    _rules.CheckUpdate(path);
    CloudDocument document = Get(path);
    for (const auto& [name, value] : fields) document.fields[name] = value;
    _updated[path] = std::move(document);
}

}  // namespace sdk
