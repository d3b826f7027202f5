/*
 * Sends each new document by itself and gathers those that met a connection error into batches,
 * which a single loop sends one after another. The loop fills _batch from the queue, waits for its
 * turn, posts it, and repeats until nothing is left. File work goes through _disk in the order of
 * the calls, so a step can rely on earlier ones without waiting for them. The flag _hasQueueGrown
 * tells the loop that another look at the queue may pay off.
 */
#include "services/analytics/pipeline/sending/RequestEventsSendingOrganizer.h"

#include "engine/data/RunFolder.h"
#include "services/analytics/pipeline/IInternalLogger.h"
#include "services/analytics/pipeline/store/IDataContainer.h"
#include "services/analytics/pipeline/validation/EventsReceiveAndSendValidator.h"

namespace bi {

using namespace engine;

namespace {

double GameTime() {
    return FrameLoop::Current().Now(Clock::Game);
}

}  // namespace

RequestEventsSendingOrganizer::RequestEventsSendingOrganizer(const Surroundings& around,
                                                             EventsReceiveAndSendValidator& validator)
    : _around(around),
      _validator(validator),
      _requestAdapter(around),
      _files(around.folder.Data() + "/BI", around.logger) {}

template <class Work>
auto RequestEventsSendingOrganizer::WithFiles(Work work) {
    // The limits are copied from the config before the work is handed over, so the background work
    // does not read the config.
    return _disk.Run([this, limits = QueueLimits(_around.config), work = std::move(work)] {
        _files.SetLimits(limits);
        return work(_files);
    });
}

void RequestEventsSendingOrganizer::Initialize() {
    WithFiles([](UndeliveredEvents& files) { files.Initialize(); });
    TrySendEventsRequest();
}

Task<> RequestEventsSendingOrganizer::SendSingle(std::string document) {
    // The document is noted before its request starts. If the game is killed meanwhile, the next
    // Initialize finds it in the sending cache and queues it.
    WithFiles([document](UndeliveredEvents& files) { files.KeepInFlight(document); });
    const RequestResultInfo result = co_await _requestAdapter.SendEventJson(document);
    if (result.StatusCode == RequestStatusCode::ConnectionError) {
        WithFiles([document](UndeliveredEvents& files) { files.MoveToQueue(document); });
        TrySendEventsRequest();
        co_return;
    }
    // A refused document is forgotten like a delivered one, but only a delivered one is
    // registered.
    WithFiles([document](UndeliveredEvents& files) { files.ForgetInFlight(document); });
    if (result.StatusCode == RequestStatusCode::Success) _validator.RegisterSuccessfulEventSending(document);
}

void RequestEventsSendingOrganizer::TrySendEventsRequest() {
    _hasQueueGrown = true;
    if (!_isSendingBatches) _around.owner.Start(SendBatches());
}

Task<> RequestEventsSendingOrganizer::SendBatches() {
    _isSendingBatches = true;
    try {
        for (co_await ExpandBatch(); !_batch.IsEmpty(); co_await ExpandBatch()) {
            co_await WaitForTurn();
            co_await SendRequest();
        }
    } catch (const std::exception& error) {
        _around.logger.LogException(error);
    }
    _isSendingBatches = false;
}

Task<> RequestEventsSendingOrganizer::ExpandBatch() {
    // The flag is cleared before the wait, so growth during the read sets it again and causes
    // another round. A full batch leaves it set for later.
    while (!_batch.isFull && std::exchange(_hasQueueGrown, false)) {
        const bool isTest = _around.data.GetBool(BiSavedKeys::IsTest);
        _batch = co_await WithFiles([batch = _batch, isTest](UndeliveredEvents& files) {
                     return files.AddToBatchNextEvents(batch, isTest);
                 }).Wait();
    }
}

// A full batch waits only for the cooldown. Any other also waits out the countdown, and grows meanwhile.
Task<> RequestEventsSendingOrganizer::WaitForTurn() {
    // At time 100, with a cooldown until 103 and a countdown of 5, a full batch is due at 103 and
    // any other at 108.
    const double countdownEnd = std::max(GameTime(), _cooldownEnd) + _around.config.EventsSendingCountdown;
    const auto isDue = [&] { return GameTime() >= (_batch.isFull ? _cooldownEnd : countdownEnd); };
    while (!isDue()) {
        co_await Until([&] { return isDue() || (_hasQueueGrown && !_batch.isFull); });
        co_await ExpandBatch();
    }
}

Task<> RequestEventsSendingOrganizer::SendRequest() {
    // The cooldown runs from the start of the request, so it also spaces out attempts that fail.
    _cooldownEnd = GameTime() + _around.config.EventsSendingCooldown;
    // A batch of nothing but damaged lines has no text, and is only deleted.
    if (!_batch.text.empty()) {
        const std::string body = "[" + _batch.text + "]";
        const RequestResultInfo result = co_await _requestAdapter.SendEventsBatch(body);
        // The batch is kept, and the loop in SendBatches posts it again after the next wait.
        if (result.StatusCode == RequestStatusCode::ConnectionError) co_return;
        if (result.StatusCode == RequestStatusCode::Success) _validator.RegisterSuccessfulEventsSending(body);
    }
    // The deletion is queued ahead of the next read, and emptying _batch lets ExpandBatch begin a
    // new one.
    WithFiles([batch = std::exchange(_batch, {})](UndeliveredEvents& files) { files.Delete(batch); });
    _hasQueueGrown = true;  // there may be more than this batch could take
}

}  // namespace bi
