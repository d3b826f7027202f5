#include "libs/docstorage/files/ServiceSendChangesTimer.h"

namespace docstorage {

ServiceSendChangesTimer::ServiceSendChangesTimer(const Publishers& publishers, bi::IInternalLogger& logger,
                                                 float cooldown)
    : _logger(logger), _timer([this] { SendChanges(); }, cooldown, true) {
    for (IPublisherChanges& publisher : publishers) AddPublisher(publisher);
}

void ServiceSendChangesTimer::AddPublisher(IPublisherChanges& publisher) {
    _publishers.emplace_back(publisher);
    publisher.OnAddedChanges.Subscribe(this, [this] {
        if (!_timer.IsRunning()) _timer.Start();
    });
}

void ServiceSendChangesTimer::SendChanges() {
    if (_send && !_send->IsDone()) return;
    _send = engine::Share(*this, Send());
}

bool ServiceSendChangesTimer::HasChangesToSend() const {
    return std::ranges::any_of(_publishers, &IPublisherChanges::HasChangesToSend);
}

// Preparing is a part of the task, so that a failure in it does not end the timer's loop.
engine::Task<> ServiceSendChangesTimer::Send() {
    for (IPublisherChanges& publisher : _publishers) publisher.PrepareChangesToSend();
    std::vector<engine::Task<>> sends;
    LogFailure(_logger, [&] {
        for (IPublisherChanges& publisher : _publishers) sends.push_back(publisher.SendChanges());
    });
    co_await engine::WhenAll(std::move(sends));
    if (!HasChangesToSend()) _timer.Stop();
}

}  // namespace docstorage
