/*
 * Walks nested constraint lists without recursion. The enumerator keeps a stack with one frame for
 * each list it is inside of; `MoveNext` advances the top frame, and `Visit` either reports the
 * constraint or pushes the list of a group. The stack is borrowed from `ListPool` and goes back
 * there when the enumerator is destroyed.
 */
#pragma once

#include "model/ListPool.h"
#include "model/constraints/SudokuConstraint.h"

namespace model {

// A place in a walk: a list of constraints and how far it has been read.
struct ConstraintsFrame {
    const ConstraintList* list;
    // Starts before the first constraint, as `MoveNext` counts up before it reads.
    int index = -1;
};

// All constraints of the kind T, depth first: `for (ISudokuUnit* unit : grid.Units())`. With `flatten` the
// walk enters groups that are no T themselves.
template <class T>
class ConstraintsEnumerable {
public:
    ConstraintsEnumerable(const ConstraintList& constraints, bool flatten)
        : _constraints(&constraints), _flatten(flatten) {}

    class Enumerator {
    public:
        Enumerator(const ConstraintList& root, bool flatten)
            : _root(&root), _stack(ListPool<ConstraintsFrame>::Get()), _flatten(flatten) {
            Reset();
        }
        ~Enumerator() { ListPool<ConstraintsFrame>::Release(std::move(_stack)); }
        Enumerator(const Enumerator&) = delete;
        Enumerator& operator=(const Enumerator&) = delete;

        T* Current() const { return _current; }
        // Replaces whatever the stack holds, so a walk can start over at any point.
        void Reset() { _stack.assign(1, {_root}); }

        bool MoveNext() {
            _current = nullptr;
            while (!_stack.empty()) {
                ConstraintsFrame& top = _stack.back();
                // Count up before `Visit`: it may push a frame and move the stack's storage, after
                // which `top` is no longer valid. A finished list is popped, and the walk goes on
                // in the list around it.
                if (++top.index == static_cast<int>(top.list->size())) {
                    _stack.pop_back();
                } else if (Visit(*(*top.list)[top.index])) {
                    return true;
                }
            }
            return false;
        }

    private:
        bool Visit(ISudokuConstraint& constraint) {
            _current = dynamic_cast<T*>(&constraint);
            // A group that is itself a T is reported, but its members are not visited.
            if (_current || !_flatten) return _current;
            if (const auto* group = dynamic_cast<IConstraintsGroup*>(&constraint)) {
                _stack.push_back({&group->Constraints()});
            }
            return false;
        }

        const ConstraintList* _root;
        std::vector<ConstraintsFrame> _stack;
        bool _flatten;
        T* _current = nullptr;
    };

    Enumerator GetEnumerator() const { return Enumerator(*_constraints, _flatten); }
    auto begin() const { return EnumeratorLoop<Enumerator>(*_constraints, _flatten); }
    auto end() const { return typename EnumeratorLoop<Enumerator>::End(); }

private:
    const ConstraintList* _constraints;
    bool _flatten;
};

}  // namespace model
