/*
 * Keeps what belongs to an owner in a doubly linked list, headed by the youngest, and cuts it off
 * piece by piece when the owner ends.
 */
#include "engine/base/Owner.h"

namespace engine {

void Belonging::BelongTo(Owner& owner) {
    Leave();
    if (owner._ended) {
        OnOwnerEnded();
        return;
    }
    _owner = &owner;
    _older = owner._youngest;
    if (_older) _older->_newer = this;
    owner._youngest = this;
}

void Belonging::Leave() {
    if (!_owner) return;
    if (_older) _older->_newer = _newer;
    (_newer ? _newer->_older : _owner->_youngest) = _older;
    _owner = nullptr;
    _older = _newer = nullptr;
}

Owner::~Owner() {
    EndLifetime();
    Life::Release(_life);
}

void Owner::EndLifetime() {
    _ended = true;
    if (_life) _life->ended = true;
    // Reads the head anew each round, since a callback may delete its object or unlink others.
    while (_youngest) {
        Belonging& last = *_youngest;
        last.Leave();
        last.OnOwnerEnded();
    }
}

Life* Owner::ShareLife() const {
    // The first reference is the owner's own, released in its destructor.
    if (!_life) _life = new Life{.references = 1, .ended = _ended};
    ++_life->references;
    return _life;
}

}  // namespace engine
