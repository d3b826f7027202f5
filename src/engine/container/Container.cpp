/*
 * Makes the services of a scope on demand and takes them down again. A request goes from type key
 * to binding to instance: Find indexes new bindings, picks the answer and has ServiceOf make the
 * service, whose constructor may come back to Find for its own needs. Keys that this scope does
 * not know pass to the parent. Services are noted in _made once they are finished, so walking that
 * list backwards tears down users before what they were built from.
 */
#include "engine/container/Container.h"

#include <algorithm>
#include <ranges>

#include "engine/base/Log.h"

namespace engine {

namespace {

// The services that are being made right now, outermost first. An error shows this chain.
std::vector<std::string_view> chain;

// With A and B being made and C as the last name, the text is "A -> B -> C".
std::string ShowChain(std::string_view last) {
    std::string text;
    for (const std::string_view name : chain) text.append(name).append(" -> ");
    return text.append(last);
}

}  // namespace

Container::Container(Container* parent) : _parent(parent) {}

// End comes first, so that dispose hooks and lifetimes finish while the objects still have their
// memory. A bound instance has no destroy function and stays with its owner.
Container::~Container() {
    End();
    for (const Binding* binding : _made | std::views::reverse) {
        if (binding->destroy) binding->destroy(binding->service);
    }
}

void Container::End() {
    // The destructor calls End again, so a second call must do nothing.
    if (std::exchange(_hasEnded, true)) return;
    for (const auto& binding : _bindings | std::views::reverse) {
        if (!binding->service || !binding->asDisposable) continue;
        try {
            binding->asDisposable(binding->service)->Dispose();
        } catch (...) {
            LogException(std::current_exception(), "a service could not be disposed of");
        }
    }
    for (const Binding* binding : _made | std::views::reverse) {
        if (binding->endLifetime && binding->destroy) binding->endLifetime(binding->service);
    }
}

// Indexing waits for the first look-up because Bind returns before As has named the faces. A face
// added after its binding was indexed is not found.
void Container::Index() {
    for (; _indexed < _bindings.size(); ++_indexed) {
        Binding& binding = *_bindings[_indexed];
        if (binding.faces.empty()) binding.faces.push_back(binding.self);
        for (const Binding::Face& face : binding.faces) _answers[face.key].push_back({&binding, face.cast});
    }
}

void* Container::Find(TypeKey key) {
    if (_indexed < _bindings.size()) Index();
    const auto found = _answers.find(key);
    if (found == _answers.end()) return _parent ? _parent->Find(key) : nullptr;
    if (found->second.size() > 1) {
        throw WiringError("several: " + ShowChain(found->second[0].binding->name) + " and " +
                          std::string(found->second[1].binding->name));
    }
    // This is a copy because making the service can index further bindings, which may reallocate
    // the vector.
    const Answer answer = found->second.front();
    return answer.cast(ServiceOf(*answer.binding));
}

// If A needs B and B needs A, the second request for A finds isBeingMade set and throws "circular:
// A -> B -> A".
void* Container::ServiceOf(Binding& binding) {
    if (binding.service) return binding.service;
    if (binding.isBeingMade) throw WiringError("circular: " + ShowChain(binding.name));

    // The destructor also runs if make throws, so the flag and the chain are restored and a later
    // request can try again.
    struct Making {
        Binding& binding;
        explicit Making(Binding& made) : binding(made) {
            binding.isBeingMade = true;
            chain.push_back(binding.name);
        }
        ~Making() {
            binding.isBeingMade = false;
            chain.pop_back();
        }
    };
    const Making making(binding);
    binding.service = binding.make(*this);
    _made.push_back(&binding);
    return binding.service;
}

void Container::CollectAll(TypeKey key, const std::function<void(void*)>& add) {
    if (_indexed < _bindings.size()) Index();
    if (const auto found = _answers.find(key); found != _answers.end()) {
        for (const Answer& answer : std::vector(found->second)) add(answer.cast(ServiceOf(*answer.binding)));
    }
    if (_parent) _parent->CollectAll(key, add);
}

void Container::Start() {
    std::vector<Binding*> initializables;
    // The loop counts by index and rereads the size, since a constructor may bind more services
    // meanwhile.
    for (std::size_t i = 0; i < _bindings.size(); ++i) {
        Binding& binding = *_bindings[i];
        const bool hasHook = binding.asInitializable || binding.asTickable || binding.asDisposable;
        if (!binding.isEager && !hasHook) continue;
        ServiceOf(binding);
        if (binding.asInitializable) initializables.push_back(&binding);
        if (binding.asTickable) _tickables.push_back(binding.asTickable(binding.service));
    }
    // The hooks wait until the loop above has made the eager services, so they can rely on them.
    for (const Binding* binding : initializables) binding->asInitializable(binding->service)->Initialize();
}

void Container::Tick() {
    for (ITickable* tickable : _tickables) {
        try {
            tickable->Tick();
        } catch (...) {
            LogException(std::current_exception(), "a service's tick failed");
        }
    }
}

void Container::CheckWiring() {
    std::string errors;
    const auto check = [&](const auto& make) {
        try {
            make();
        } catch (const WiringError& error) {
            if (!errors.contains(error.what())) errors.append(error.what()).append("\n");
        }
    };
    for (std::size_t i = 0; i < _bindings.size(); ++i) check([&] { ServiceOf(*_bindings[i]); });
    // Lazy needs are noted while constructors get their parameters, so this pass has to follow the
    // one above.
    for (std::size_t i = 0; i < _lazyNeeds.size(); ++i) check([&] { _lazyNeeds[i](*this); });
    if (!errors.empty()) throw WiringError(errors);
}

void Container::ThrowMissing(std::string_view name) {
    throw WiringError("missing: " + ShowChain(name));
}

}  // namespace engine
