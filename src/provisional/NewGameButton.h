#pragma once

#include "ui/kit/buttons/BaseButton.h"

namespace data {
class ILevelInfosManager;
}
namespace statistics {
class IStatisticsManager;
}
namespace ui {
class IScreensManager;
}

namespace provisional {

// Opens a level of the difficulty that the player likes best, until one can choose.
class NewGameButton final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f.Inject(&NewGameButton::Construct);
    }
    void Construct(data::ILevelInfosManager& levels, statistics::IStatisticsManager& statistics,
                   ui::IScreensManager& screens) {
        _levels = &levels;
        _statistics = &statistics;
        _screens = &screens;
    }

    void OnClick() override;

private:
    data::ILevelInfosManager* _levels = nullptr;
    statistics::IStatisticsManager* _statistics = nullptr;
    ui::IScreensManager* _screens = nullptr;
};

}  // namespace provisional
