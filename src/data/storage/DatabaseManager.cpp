#include "data/storage/DatabaseManager.h"

#include <algorithm>

namespace data {

void* DatabaseManager::Find(const std::type_info& type, Cast cast) {
    if (const auto known = _answers.find(type); known != _answers.end()) return known->second.asType;
    for (ISaveSource* source : _sources) {
        if (void* asType = cast(source)) {
            _answers.emplace(type, Answer{source, asType});
            return asType;
        }
    }
    return nullptr;
}

void DatabaseManager::RemoveSource(ISaveSource& source) {
    const auto found = std::ranges::find(_sources, &source);
    if (found == _sources.end()) return;
    _sources.erase(found);
    // Forgets every cached answer that points to this storage, which may be gone after this.
    std::erase_if(_answers, [&](const auto& entry) { return entry.second.source == &source; });
}

}  // namespace data
