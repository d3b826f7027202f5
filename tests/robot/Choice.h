#pragma once

#include <functional>
#include <initializer_list>
#include <vector>

#include "engine/base/Random.h"

namespace robot {

struct Choice {
    int weight;
    std::function<void()> action;
};

// Runs one of the choices at random. A choice with more weight is more likely.
inline void Choose(engine::Random& random, const std::vector<Choice>& choices) {
    int sum = 0;
    for (const Choice& choice : choices) sum += choice.weight;
    int chosen = random.Range(0, sum);
    for (const Choice& choice : choices) {
        chosen -= choice.weight;
        if (chosen < 0) return choice.action();
    }
}

template <class T>
T OneOf(engine::Random& random, std::initializer_list<T> values) {
    return values.begin()[random.Range(0, static_cast<int>(values.size()))];
}

}  // namespace robot
