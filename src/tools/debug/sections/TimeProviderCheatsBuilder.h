#pragma once

#include <optional>

#include "engine/async/Task.h"
#include "engine/base/DateTime.h"
#include "engine/base/SubOwner.h"
#include "ui/cheats/CheatsBuilder.h"

namespace core {
class ITimeProvider;
class TimeProviderStorage;
}  // namespace core
namespace data {
class IDatabase;
}
namespace statistics {
class StatisticsStorage;
}

namespace cheats {

// Sets the game's clock to any moment, from which it runs on.
class TimeProviderCheatsBuilder final : public CheatsBuilder {
public:
    TimeProviderCheatsBuilder(core::ITimeProvider& clock, data::IDatabase& database);

    int Order() const override { return 4; }
    std::string Tab() const override { return CheatTabsConstants::Core; }
    void Build(ICheatsGroupBuilder& builder) override;
    void Disable() override { _shown.reset(); }

private:
    // One part of the date, as it is typed until it is applied.
    struct Control {
        void Show(int number);

        data::ValueContainer<int> value;
        engine::Ref<ui::InputField> field;
    };

    void AddControl(ICheatsGroupBuilder& builder, std::string_view label, Control& control);
    Label& AddValueRow(ICheatsGroupBuilder& builder, std::string_view label);
    void OnStartTimeChanged(engine::DateTime time);
    void ApplyTime();
    engine::Task<> ShowCurrentTime(engine::Ref<Label> label);

    core::ITimeProvider& _clock;
    core::TimeProviderStorage& _storage;
    statistics::StatisticsStorage& _statistics;
    Control _day, _month, _year, _hour, _minute, _second;
    engine::Ref<Label> _dayOfWeek;
    std::optional<engine::SubOwner> _shown;  // owns all that runs between `Build` and `Disable`
};

}  // namespace cheats
