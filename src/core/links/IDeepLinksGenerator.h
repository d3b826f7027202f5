/*
 * Declares a chain of builder steps whose types fix the order of the calls: the generator leads to
 * the topic step, and only from there do the parameters follow. The steps are handed out by
 * reference, so the caller does not own them.
 */
#pragma once

#include <string>

#include "engine/async/Task.h"

namespace core {

// Builds an invitation step by step: `co_await
// generator.Build().WithTopic("friend").WithParameter(id).Build()`.
class IDeepLinksParametersBuilder {
public:
    virtual ~IDeepLinksParametersBuilder() = default;
    virtual IDeepLinksParametersBuilder& WithParameter(const std::string& value) = 0;
    virtual IDeepLinksParametersBuilder& WithNamedParameter(const std::string& name,
                                                            const std::string& value) = 0;
    virtual engine::Task<std::string> Build() = 0;
};

// Both methods lead on to the parameters, so a caller has to decide about the topic first.
class IDeepLinksTopicBuilder {
public:
    virtual ~IDeepLinksTopicBuilder() = default;
    virtual IDeepLinksParametersBuilder& WithTopic(const std::string& topic) = 0;
    virtual IDeepLinksParametersBuilder& WithoutTopic() = 0;
};

class IDeepLinksGenerator {
public:
    virtual ~IDeepLinksGenerator() = default;
    virtual IDeepLinksTopicBuilder& Build() = 0;
    // Takes neither topic nor parameters, unlike the chain that begins with Build.
    virtual engine::Task<std::string> Generate() = 0;
};

}  // namespace core
