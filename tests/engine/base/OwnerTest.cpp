/*
 * Covers weak references to owned objects and events whose subscriptions depend on the
 * subscriber's lifetime. A Subscriber records what it hears in a string, so the tests can check
 * both which handlers ran and in what order. Several handlers change or destroy the event while it
 * is being raised.
 */
#include <gtest/gtest.h>

#include "engine/base/Event.h"
#include "engine/base/Log.h"
#include "engine/base/Owner.h"

namespace engine {
namespace {

struct Subscriber : virtual Owner {
    std::string heard;
    void Hear(int value) { heard += std::to_string(value); }
};

TEST(Ref, ReadsAsGoneAfterTheLifetimeOfItsTarget) {
    auto target = MakeOwned<Subscriber>();
    const Ref<Subscriber> listener = target.get();
    const Ref<Owner> asBase = listener;
    EXPECT_EQ(listener.Get(), target.get());
    target->EndLifetime();
    // The object is still allocated here; ending its lifetime is enough to empty the references.
    EXPECT_FALSE(asBase);
    target.reset();
    EXPECT_FALSE(listener);
    EXPECT_FALSE(Ref<Owner>(listener)) << "only a target that lives knows where its virtual base lies";
    EXPECT_THROW(listener->Hear(1), GoneError);
}

TEST(Event, CallsInOrderAndToleratesChangesWhileRaising) {
    Event<int> event;
    Subscriber first, second, late;
    // The first raise removes a handler still to come and adds a new one. The removed one is
    // skipped at once, while the added one waits for the next raise, so late hears "2" and not
    // "12".
    event.Subscribe(&first, [&](int) {
        event.Unsubscribe(&second);
        event.Subscribe(&late, &Subscriber::Hear);
        event.Unsubscribe(&first);
    });
    event.Subscribe(&second, &Subscriber::Hear);
    event.Raise(1);
    EXPECT_EQ(second.heard, "");
    EXPECT_EQ(late.heard, "");
    event.Raise(2);
    EXPECT_EQ(late.heard, "2");
}

TEST(Event, RemovesOneMethodOfASubscriber) {
    Event<int> event;
    Subscriber listener;
    event.Subscribe(&listener, &Subscriber::Hear);
    event.Subscribe(&listener, [&](int) { listener.heard += "x"; });
    // Only the method goes and the lambda stays. Subscribing the method again puts it last, which
    // gives "x7" and not "7x".
    event.Unsubscribe(&listener, &Subscriber::Hear);
    event.Subscribe(&listener, &Subscriber::Hear);
    event.Raise(7);
    EXPECT_EQ(listener.heard, "x7");
}

TEST(Event, EndsWithItsSubscriberAndSurvivesItsOwnEnd) {
    auto event = std::make_unique<Event<int>>();
    auto gone = MakeOwned<Subscriber>();
    Subscriber last;
    event->Subscribe(gone.get(), &Subscriber::Hear);
    // This handler destroys the event inside its own Raise, which must then stop without calling
    // the next handler.
    event->Subscribe(&last, [&](int) { event.reset(); });
    event->Subscribe(&last, [&](int) { last.heard += "called after the event's end"; });
    gone.reset();
    event->Raise(1);
    EXPECT_EQ(last.heard, "");
}

TEST(Event, EitherPassesAFailureOnOrLogsItAndGoesOn) {
    Event<> event;
    Subscriber listener;
    event.Subscribe(&listener, [] { throw std::runtime_error("broken"); });
    event.Subscribe(&listener, [&] { listener.heard += "!"; });
    // Raise lets the exception out at the first handler, so the second has not run yet.
    EXPECT_THROW(event.Raise(), std::runtime_error);
    EXPECT_EQ(listener.heard, "");
    const LogCapture log;
    event.RaiseAll();
    EXPECT_EQ(listener.heard, "!");
    EXPECT_TRUE(log.Has("broken"));
}

}  // namespace
}  // namespace engine
