#pragma once

#include "data/levels/InfoMonth.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedString.h"

namespace core {
class IDateTimeLocalize;
class ITimerManager;
class TimerView;
}  // namespace core
namespace data {
class IDailyManager;
}
namespace engine {
class Label;
}
namespace ui {
class IScreensManager;
}

namespace daily {

// Opens the puzzle of a day. Past days cost nothing either.
class PlayGameButton : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_label", &PlayGameButton::_label);
        f("_labelFormat", &PlayGameButton::_labelFormat);
        f.Inject(&PlayGameButton::_screens, &PlayGameButton::_dates);
    }

    virtual void ReInit(std::int64_t globalDay);
    void OnClick() override;

private:
    engine::Ref<engine::Label> _label;
    ui::LocalizedString _labelFormat;  // may name the date

    ui::IScreensManager* _screens = nullptr;
    core::IDateTimeLocalize* _dates = nullptr;
    std::int64_t _globalDay = -1;
};

// Opens a puzzle that was begun, and shows the time spent on it.
class ContinueGameButton final : public PlayGameButton {
public:
    static void Fields(auto& f) {
        PlayGameButton::Fields(f);
        f("_infoText", &ContinueGameButton::_infoText);
        f.Inject(&ContinueGameButton::_manager);
    }

    void ReInit(std::int64_t globalDay) override;

private:
    engine::Ref<engine::Label> _infoText;
    data::IDailyManager* _manager = nullptr;
};

// Counts down to midnight, when the next puzzle comes.
class AwaitNewSudokuView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_timerText", &AwaitNewSudokuView::_timerText);
        f.Inject(&AwaitNewSudokuView::_timers);
    }

    void ReInit(bool isEnable);

private:
    engine::Ref<core::TimerView> _timerText;
    core::ITimerManager* _timers = nullptr;
};

// The panel below the calendar. It shows the one thing that can be done about the chosen day.
class ButtonView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_completedDisplay", &ButtonView::_completedDisplay);
        f("_awaitNewSudokuView", &ButtonView::_awaitNewSudokuView);
        f("_continueGameButton", &ButtonView::_continueGameButton);
        f("_playGameButton", &ButtonView::_playGameButton);
        f.Inject(&ButtonView::_manager);
    }

    void Select(const data::InfoMonth& month, std::int64_t globalDay, bool isEnable);

private:
    enum class Offer { Nothing, Continue, Wait, Play };
    Offer OfferFor(const data::InfoMonth& month, std::int64_t globalDay) const;

    engine::Ref<engine::Node> _completedDisplay;
    engine::Ref<AwaitNewSudokuView> _awaitNewSudokuView;
    engine::Ref<ContinueGameButton> _continueGameButton;
    engine::Ref<PlayGameButton> _playGameButton;
    data::IDailyManager* _manager = nullptr;
};

}  // namespace daily
