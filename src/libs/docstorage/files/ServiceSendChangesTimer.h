#pragma once

#include "core/time/TimerAction.h"
#include "libs/docstorage/files/SaveHandlers.h"

namespace docstorage {

class IServiceSendChanges {
public:
    virtual ~IServiceSendChanges() = default;
    virtual void AddPublisher(IPublisherChanges& publisher) = 0;
    virtual void SendChanges() = 0;
};

// Sends the changes of its publishers every `cooldown` seconds. The timer runs from the first change until a
// send succeeds and leaves nothing pending. Changes must be announced on the main thread.
class ServiceSendChangesTimer final : public IServiceSendChanges, public engine::Owner {
public:
    using Publishers = std::vector<std::reference_wrapper<IPublisherChanges>>;
    ServiceSendChangesTimer(const Publishers& publishers, bi::IInternalLogger& logger, float cooldown);

    void AddPublisher(IPublisherChanges& publisher) override;
    // Does nothing while a send is in progress.
    void SendChanges() override;
    bool HasChangesToSend() const;

private:
    engine::Task<> Send();

    Publishers _publishers;
    bi::IInternalLogger& _logger;
    core::TimerAction _timer;
    std::optional<engine::Completion<>> _send;
};

}  // namespace docstorage
