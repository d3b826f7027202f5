#pragma once

#include <typeindex>
#include <unordered_map>
#include <vector>

#include "data/storage/IDatabase.h"
#include "engine/container/Container.h"

namespace data {

// Looks storages up in the order in which they were bound and remembers each answer for good.
class DatabaseManager final : public IDatabase {
public:
    explicit DatabaseManager(const engine::All<ISaveSource>& sources) : _sources(sources) {}

    void AddSource(ISaveSource& source) override { _sources.push_back(&source); }
    void RemoveSource(ISaveSource& source) override;

protected:
    void* Find(const std::type_info& type, Cast cast) override;

private:
    struct Answer {
        ISaveSource* source;
        void* asType;
    };

    std::vector<ISaveSource*> _sources;
    std::unordered_map<std::type_index, Answer> _answers;
};

}  // namespace data
