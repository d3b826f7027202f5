/*
 * Declares the panel of facts about a level and the small entry it is built from.
 * LevelDataView::Init runs the helpers, which write through the accessors of LevelDataEntry into
 * labels and images. Entries and icons are bound by name in Fields, configs and localization are
 * injected, and both must be in place before Init. The view prepares its RecordAnimation but does
 * not play it.
 */
#pragma once

#include "game/result/IFinalScreenElement.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace core {
class IDateTimeLocalize;
}
namespace engine {
class Image;
class Label;
class Sprite;
}  // namespace engine
namespace levelsets {
class LevelSetsConfig;
}
namespace model {
class LevelInfo;
}
namespace ranks {
class RankConfig;
}
namespace ui {
class CommonGameConfig;
class ILocalization;
}  // namespace ui

namespace result {

class RecordAnimation;

// One fact about a level: what it is, and its value.
class LevelDataEntry final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_title", &LevelDataEntry::_title);
        f("_value", &LevelDataEntry::_value);
        f("_icon", &LevelDataEntry::_icon);
    }

    // The accessors dereference without a check, so title, value and icon must all be assigned.
    engine::Label& Title() const { return *_title; }
    engine::Label& Value() const { return *_value; }
    engine::Image& Icon() const { return *_icon; }

private:
    engine::Ref<engine::Label> _title;
    engine::Ref<engine::Label> _value;
    engine::Ref<engine::Image> _icon;
};

// The facts about a finished level. Facts that the level does not have are hidden.
class LevelDataView final : public ui::BaseUIBehaviour, public game::IFinalScreenElement {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_levelData", &LevelDataView::_levelData);
        f("_levelTime", &LevelDataView::_levelTime);
        f("_recordTime", &LevelDataView::_recordTime);
        f("_points", &LevelDataView::_points);
        f("_secondRow", &LevelDataView::_secondRow);
        f("_recordAnimation", &LevelDataView::_recordAnimation);
        f("_levelSetIcon", &LevelDataView::_levelSetIcon);
        f("_difficultyIcon", &LevelDataView::_difficultyIcon);
        f("_dailyIcon", &LevelDataView::_dailyIcon);
        f.Inject(&LevelDataView::_localization, &LevelDataView::_commonGameConfig,
                 &LevelDataView::_rankConfig, &LevelDataView::_levelSetsConfig, &LevelDataView::_dates);
    }

    void Init(const game::FinalScreenData& data) override;

private:
    using Icon = std::shared_ptr<const engine::Sprite>;

    // Const covers the view's own members; the nodes behind them are still changed.
    void ShowRecord(const game::FinalScreenData& data) const;
    void ShowPoints(const game::FinalScreenData& data) const;
    // Needs a level, so Init calls it only when the result has one.
    void SetDifficulty(const model::LevelInfo& level) const;
    void ShowLevel(std::string_view titleKey, const std::string& value, const Icon& icon) const;

    // Serves all three kinds of level, so its title, value and icon are replaced together.
    engine::Ref<LevelDataEntry> _levelData;
    engine::Ref<LevelDataEntry> _levelTime;
    engine::Ref<LevelDataEntry> _recordTime;
    // Hidden without a points reward, and also when the rank config reports its last item for the
    // points.
    engine::Ref<LevelDataEntry> _points;
    engine::Ref<engine::Node> _secondRow;  // what divides the rows
    engine::Ref<RecordAnimation> _recordAnimation;
    // One of these three sprites goes to _levelData, chosen by SetDifficulty.
    Icon _levelSetIcon;
    Icon _difficultyIcon;
    Icon _dailyIcon;

    // Null until injection has run, as are the pointers below.
    ui::ILocalization* _localization = nullptr;
    const ui::CommonGameConfig* _commonGameConfig = nullptr;
    const ranks::RankConfig* _rankConfig = nullptr;
    const levelsets::LevelSetsConfig* _levelSetsConfig = nullptr;
    core::IDateTimeLocalize* _dates = nullptr;
};

}  // namespace result
