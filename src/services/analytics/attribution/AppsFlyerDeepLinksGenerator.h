#pragma once

#include <optional>

#include "core/links/IDeepLinksGenerator.h"
#include "engine/base/OrderedMap.h"

namespace sdk {
class IAppsFlyer;
}

namespace analytics {

// Has the attribution service make the links that players share. A link that cannot be made is the empty
// text; so is one whose request was overtaken by a newer one.
class AppsFlyerDeepLinksGenerator final : public core::IDeepLinksGenerator, public engine::Owner {
public:
    using Parameters = engine::OrderedMap<std::string, std::string>;

    explicit AppsFlyerDeepLinksGenerator(sdk::IAppsFlyer& appsFlyer) : _appsFlyer(appsFlyer) {}

    // The builder stays valid until the next call.
    core::IDeepLinksTopicBuilder& Build() override { return _builder.emplace(*this); }
    engine::Task<std::string> Generate() override { return Generate({}); }
    engine::Task<std::string> Generate(Parameters parameters);

private:
    // Collects the parameters of one link.
    class Generator final : public core::IDeepLinksTopicBuilder, public core::IDeepLinksParametersBuilder {
    public:
        explicit Generator(AppsFlyerDeepLinksGenerator& generator) : _generator(generator) {}

        IDeepLinksParametersBuilder& WithTopic(const std::string& topic) override;
        IDeepLinksParametersBuilder& WithoutTopic() override { return *this; }
        IDeepLinksParametersBuilder& WithParameter(const std::string& value) override;
        IDeepLinksParametersBuilder& WithNamedParameter(const std::string& name,
                                                        const std::string& value) override;
        engine::Task<std::string> Build() override { return _generator.Generate(_parameters); }

    private:
        AppsFlyerDeepLinksGenerator& _generator;
        Parameters _parameters;
        int _genericParameterIndex = 0;
    };

    sdk::IAppsFlyer& _appsFlyer;
    std::optional<Generator> _builder;
    int _latestRequest = 0;
};

}  // namespace analytics
