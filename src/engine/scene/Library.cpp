/*
 * Finds views and configuration assets by name, reads them from XML files below one folder and
 * keeps them in two maps, so that later requests share the same object. Views become TemplateFile
 * objects behind a Template; assets are made through the ClassInfo that their root element names.
 * CheckAll sends the files it finds through these same two ways, so an asset that it reads without
 * error stays loaded.
 */
#include "engine/scene/Library.h"

#include "engine/data/Files.h"
#include "engine/scene/Classes.h"
#include "engine/scene/TemplateFile.h"
#include "engine/scene/XmlFile.h"

namespace engine {

namespace {

constexpr std::string_view ViewsFolder = "views/";
constexpr std::string_view Extension = ".xml";

// Collects every XML file below the folder, as a path without extension that begins at the folder.
void CollectFiles(const std::string& folder, const std::string& inside, std::vector<std::string>& names) {
    for (const std::string& file : ListFiles(folder + inside)) {
        // "TimeConfig.xml" inside "settings/" becomes "settings/TimeConfig", the form that
        // FindAsset takes.
        if (file.ends_with(Extension))
            names.push_back(inside + file.substr(0, file.size() - Extension.size()));
    }
    for (const std::string& inner : ListFolders(folder + inside)) {
        CollectFiles(folder, inside + inner + "/", names);
    }
}

}  // namespace

Library::Library(std::string folder) : _folder(std::move(folder) + "/") {}

Library::~Library() = default;

Template Library::GetTemplate(std::string_view name) {
    auto found = _templates.find(name);
    if (found == _templates.end()) {
        std::string path = _folder;
        // With the folder "assets", the name "menu/Main" leads to "assets/views/menu/Main.xml".
        path.append(ViewsFolder).append(name).append(Extension);
        if (!FileExists(path)) throw TemplateError("there is no view '" + std::string(name) + "'");
        auto file = std::make_shared<TemplateFile>(*this, std::string(name), std::move(path));
        found = _templates.emplace(name, std::move(file)).first;
    }
    return Template(found->second);
}

Owner& Library::FindAsset(std::string_view path) {
    if (const auto found = _assets.find(path); found != _assets.end()) return *found->second;
    XmlFile file(*this, _folder + std::string(path) + std::string(Extension));
    const Written root = file.Root();
    const ClassInfo* info = FindClass(root.Name());
    if (!info) {
        root.Complain("there is no asset of the class '" + std::string(root.Name()) + "'");
        // This has to throw, since info is null and is used right below.
        file.ThrowIfWrong();
    }
    // The asset is registered before it is read, since assets may refer to each other.
    const std::shared_ptr<Owner> asset(info->make(), EndThenDelete());
    // The iterator stays valid while the read adds other assets to the map, so the catch block can
    // remove exactly this entry.
    const auto entry = _assets.emplace(path, asset).first;
    try {
        info->read(root, *asset);
        ValidateWritten(root, *asset);
        file.ThrowIfWrong();
    } catch (...) {
        // Otherwise the next request would find the half-read asset and get it without an error.
        _assets.erase(entry);
        throw;
    }
    return *asset;
}

std::vector<std::string> Library::CheckAll() {
    std::vector<std::string> files;
    for (const std::string& inner : ListFolders(_folder)) CollectFiles(_folder, inner + "/", files);
    std::vector<std::string> errors;
    for (const std::string& path : files) {
        try {
            if (path.starts_with(ViewsFolder)) {
                // The "views/" prefix is cut off because GetTemplate puts it back.
                GetTemplate(path.substr(ViewsFolder.size())).Model();
            } else {
                FindAsset(path);
            }
        } catch (const std::exception& error) {
            errors.emplace_back(error.what());
        }
    }
    return errors;
}

}  // namespace engine
