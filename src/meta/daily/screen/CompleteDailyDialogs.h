#pragma once

#include <functional>

#include "data/levels/InfoMonth.h"
#include "engine/base/Geometry.h"
#include "ui/activities/WithData.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IAudioManager;
class IVibrationService;
class TimeConfig;
}  // namespace core
namespace engine {
class CanvasGroup;
class Image;
class ParticleSystem;
}  // namespace engine
namespace ui {
class IDialogsManager;
class LocalizedLabel;
}  // namespace ui

// The two celebrations on the calendar. The back key closes neither. Positions are those of the world.
namespace daily {

class DailyConfig;
class DayView;

struct InitCompleteDayDailySettings final : ui::DialogData {
    std::int64_t GlobalDay = 0;
    engine::Vector2 StartPosition;
    engine::Vector2 FinishPosition;
    std::function<void()> CloseCallback;
};

struct CompleteDayDailyConfig {
    static void Fields(auto& f) {
        f("_scale", &CompleteDayDailyConfig::_scale);
        f("_duration", &CompleteDayDailyConfig::_duration);
    }
    float _scale = 1;  // at the start of the flight
    float _duration = 1;
};

// A large copy of the won day flies to its place in the calendar. The dialog closes itself when it lands.
class CompleteDayDailyDialog final : public ui::DialogWith<InitCompleteDayDailySettings> {
public:
    static void Fields(auto& f) {
        WithData::Fields(f);
        f("_dayView", &CompleteDayDailyDialog::_dayView);
        f("_config", &CompleteDayDailyDialog::_config);
        f.Inject(&CompleteDayDailyDialog::_dialogs, &CompleteDayDailyDialog::_audio,
                 &CompleteDayDailyDialog::_vibration);
    }

    void OnWillShow() override { Showing()->Start(Fly()); }
    void OnWillHide() override;
    bool Back() override { return true; }

private:
    engine::Task<> Fly();

    engine::Ref<DayView> _dayView;
    CompleteDayDailyConfig _config;

    ui::IDialogsManager* _dialogs = nullptr;
    core::IAudioManager* _audio = nullptr;
    core::IVibrationService* _vibration = nullptr;
};

struct InitCompleteMonthDailySettings final : ui::DialogData {
    data::InfoMonth InfoMonth;
    engine::Vector2 FinishPosition;
    // The dialog sets this when the medal has reached its place.
    bool HasLanded = false;
};

struct CompleteMonthDailyConfig {
    static void Fields(auto& f) {
        f("_defaultScale", &CompleteMonthDailyConfig::_defaultScale);
        f("_goalScale", &CompleteMonthDailyConfig::_goalScale);
        f("_duration", &CompleteMonthDailyConfig::_duration);
        f("_defaultAnchoredPosition", &CompleteMonthDailyConfig::_defaultAnchoredPosition);
    }
    float _defaultScale = 1;
    float _goalScale = 1;
    float _duration = 1;  // of the flight; the dialog must take longer to hide
    engine::Vector2 _defaultAnchoredPosition;
};

// Hands over the medal of a month, which flies to the calendar while the dialog fades.
class CompleteMonthDailyDialog final : public ui::DialogWith<InitCompleteMonthDailySettings> {
public:
    static void Fields(auto& f) {
        WithData::Fields(f);
        f("_titleText", &CompleteMonthDailyDialog::_titleText);
        f("_bodyText", &CompleteMonthDailyDialog::_bodyText);
        f("_panelGroup", &CompleteMonthDailyDialog::_panelGroup);
        f("_iconImage", &CompleteMonthDailyDialog::_iconImage);
        f("_iconGroup", &CompleteMonthDailyDialog::_iconGroup);
        f("_effect", &CompleteMonthDailyDialog::_effect);
        f("_config", &CompleteMonthDailyDialog::_config);
        f.Inject(&CompleteMonthDailyDialog::_dailyConfig, &CompleteMonthDailyDialog::_timeConfig,
                 &CompleteMonthDailyDialog::_analytics, &CompleteMonthDailyDialog::_audio,
                 &CompleteMonthDailyDialog::_vibration);
    }

    void OnWillShow() override;
    void OnWillHide() override;
    void OnHidden() override;
    bool Back() override { return true; }

private:
    void OnData() override;

    engine::Ref<ui::LocalizedLabel> _titleText;
    engine::Ref<ui::LocalizedLabel> _bodyText;
    engine::Ref<engine::CanvasGroup> _panelGroup;
    engine::Ref<engine::Image> _iconImage;
    engine::Ref<engine::CanvasGroup> _iconGroup;
    engine::Ref<engine::ParticleSystem> _effect;
    CompleteMonthDailyConfig _config;

    const DailyConfig* _dailyConfig = nullptr;
    const core::TimeConfig* _timeConfig = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    core::IAudioManager* _audio = nullptr;
    core::IVibrationService* _vibration = nullptr;
};

}  // namespace daily
