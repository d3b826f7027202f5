#pragma once

#include <filesystem>

#include "engine/data/Files.h"
#include "libs/docstorage/LogFailure.h"
#include "libs/docstorage/values/IStorageValueContainer.h"
#include "libs/docstorage/values/Instances.h"

namespace docstorage {

// Keeps one object as a serialized text in a file of its own. A save that is killed leaves the old object or
// the new one. Faults of the file are logged, never thrown; a missing or broken file gives a new object.
template <class T>
class ContainerFileSerializable final : public IStorageValueContainer<std::shared_ptr<T>> {
public:
    ContainerFileSerializable(std::string filePath, bi::IInternalLogger& logger,
                              InstanceFactory<T> instanceFactory = {},
                              SharedSerializer objectSerializer = nullptr, bool lazyLoad = false)
        : _path(std::move(filePath)),
          _logger(logger),
          _instanceFactory(std::move(instanceFactory)),
          _serializer(SerializerOr<SerializerEngineJson>(std::move(objectSerializer))) {
        if (!lazyLoad) Load();
    }

    std::shared_ptr<T> GetValue() override {
        if (!_isLoaded) Load();
        return _value;
    }
    // Setting null leaves the file as it is.
    void SetValue(const std::shared_ptr<T>& state) override {
        _value = state;
        if (_value) {
            _isLoaded = true;  // otherwise a lazy load after a failed save would bring the old object back
            Save();
        }
        this->NotifyChanged();
    }

private:
    void Load() {
        LogFailure(_logger,
                   [&] { _value = ReadInstance<T>(*_serializer, engine::ReadText(_path).value_or("")); });
        if (!_value) _value = BuildInstance(_instanceFactory);
        _isLoaded = true;
    }
    void Save() {
        const std::string text = _serializer->Serialize(*_value);
        const std::string folder = std::filesystem::path(_path).parent_path();
        if (!folder.empty()) LogFailure(_logger, [&] { engine::CreateFolder(folder); });
        LogFailure(_logger, [&] { engine::WriteFile(_path, text); });
    }

    std::string _path;
    bi::IInternalLogger& _logger;
    InstanceFactory<T> _instanceFactory;
    SharedSerializer _serializer;
    bool _isLoaded = false;
    std::shared_ptr<T> _value;
};

}  // namespace docstorage
