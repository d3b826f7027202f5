#pragma once

#include <string>
#include <string_view>
#include <utility>

#include "engine/data/json/Json.h"

namespace sdk {

// What a simulated service is told to answer: a word ("cancelled"), a number, or an object with members of
// its own and any of these:
//     "value": the word or number    "error": a code    "message": its text
//     "delay": seconds               "thread": "worker" or "main", on which it calls back
// Nothing at all means the service's usual answer, and "never" that none comes.
class Answer {
public:
    Answer() = default;
    explicit Answer(engine::Json script) : _script(std::move(script)) {}

    bool Is(std::string_view word) const;
    int Error() const { return Get("error", 0); }
    std::string Message() const { return Get<std::string>("message", ""); }
    double Delay(double usual) const { return Get("delay", usual); }

    // Returns the answer's word or number, or `usual` if it has none.
    template <class T>
    T Value(T usual) const {
        const engine::Json* value = Plain();
        return value ? value->As<T>() : std::move(usual);
    }
    const engine::Json* Find(std::string_view member) const {
        return _script.IsObject() ? _script.Find(member) : nullptr;
    }
    template <class T>
    T Get(std::string_view member, T usual) const {
        const engine::Json* found = Find(member);
        return found ? found->As<T>() : std::move(usual);
    }

private:
    const engine::Json* Plain() const;

    engine::Json _script;
};

}  // namespace sdk
