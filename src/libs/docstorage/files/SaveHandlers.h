#pragma once

#include <algorithm>
#include <functional>
#include <vector>

#include "engine/async/Combine.h"
#include "engine/base/Event.h"
#include "libs/docstorage/LogFailure.h"
#include "libs/docstorage/documents/IDocumentStored.h"

namespace docstorage {

// Applies changes to documents and collects the changed ones until they are sent.
template <class T>
class IHandlerDocumentSave {
public:
    virtual ~IHandlerDocumentSave() = default;
    virtual bool HasChangesToSend() const = 0;
    virtual bool CanAddChange(const std::shared_ptr<T>& document) const = 0;
    virtual void AddDocumentChange(const std::shared_ptr<T>& document, const std::string& key,
                                   const Field& value) = 0;
    // Settles what the next send takes. Later changes wait for the one after it.
    virtual void PrepareChangesToSend() = 0;
    virtual engine::Task<> SendChanges() = 0;
};

// A source of changes, as the sending service sees it.
class IPublisherChanges {
public:
    virtual ~IPublisherChanges() = default;

    engine::Event<> OnAddedChanges;

    virtual engine::Task<> SendChanges() = 0;
    virtual void PrepareChangesToSend() = 0;
    virtual bool HasChangesToSend() const = 0;
};

// Gives each change to the first handler that accepts its document, and announces it.
template <class T>
class HandlerDocumentSaveComposite final : public IHandlerDocumentSave<T>, public IPublisherChanges {
public:
    using Handler = IHandlerDocumentSave<T>;

    HandlerDocumentSaveComposite(std::vector<std::reference_wrapper<Handler>> handlers,
                                 bi::IInternalLogger& logger)
        : _handlers(std::move(handlers)), _logger(logger) {}

    bool HasChangesToSend() const override {
        return std::ranges::any_of(_handlers, &Handler::HasChangesToSend);
    }
    bool CanAddChange(const std::shared_ptr<T>&) const override { return true; }
    void AddDocumentChange(const std::shared_ptr<T>& document, const std::string& key,
                           const Field& value) override {
        LogFailure(_logger, [&] {
            for (Handler& handler : _handlers) {
                if (!handler.CanAddChange(document)) continue;
                handler.AddDocumentChange(document, key, value);
                return OnAddedChanges.Raise();
            }
        });
    }
    void PrepareChangesToSend() override {
        for (Handler& handler : _handlers) handler.PrepareChangesToSend();
    }
    engine::Task<> SendChanges() override {
        std::vector<engine::Task<>> sends;
        for (Handler& handler : _handlers) sends.push_back(handler.SendChanges());
        co_await engine::WhenAll(std::move(sends));
    }

private:
    std::vector<std::reference_wrapper<Handler>> _handlers;
    bi::IInternalLogger& _logger;
};

}  // namespace docstorage
