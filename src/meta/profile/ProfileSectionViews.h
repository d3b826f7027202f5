#pragma once

#include <cstdint>

#include "engine/base/DateTime.h"
#include "engine/base/Event.h"
#include "engine/scene/Node.h"
#include "model/ComplexityType.h"
#include "ui/localization/LocalizedString.h"

namespace engine {
class CanvasGroup;
class Label;
}  // namespace engine
namespace ranks {
class RankView;
}
namespace social {
class AvatarViewWithBorder;
class IProfileData;
class ProfileConfig;
}  // namespace social
namespace streaks {
class IStreakService;
}
namespace ui {
class BaseButton;
class CommonGameConfig;
class LocalizedLabel;
class StyleSwitch;
}  // namespace ui

// The small sections of the profile screen. They do not know whose profile they show.
namespace meta {

// The card with face, name and points. Below the name stands the streak or, without one, the first day.
class ProfileDataView final : public engine::Component {
public:
    struct Content {
        std::int64_t Points;
        const social::IProfileData& Profile;
        engine::DateTime RegistrationDate;
        bool IsEditable;
        int StreakDays;
        bool HasBadge = true;
    };

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_avatar", &ProfileDataView::_avatar);
        f("_name", &ProfileDataView::_name);
        f("_nameUnderlay", &ProfileDataView::_nameUnderlay);
        f("_namePlate", &ProfileDataView::_namePlate);
        f("_registrationDate", &ProfileDataView::_registrationDate);
        f("_registrationGroup", &ProfileDataView::_registrationGroup);
        f("_registrationLabel", &ProfileDataView::_registrationLabel);
        f("_editButton", &ProfileDataView::_editButton);
        f("_streakPanel", &ProfileDataView::_streakPanel);
        f("_streakText", &ProfileDataView::_streakText);
        f("_streakFormat", &ProfileDataView::_streakFormat);
        f("_pointsLabel", &ProfileDataView::_pointsLabel);
        f("_pointsLabelText", &ProfileDataView::_pointsLabelText);
        f("_points", &ProfileDataView::_points);
        f("_rankView", &ProfileDataView::_rankView);
        f.Inject(&ProfileDataView::_config, &ProfileDataView::_streakService);
    }

    engine::Event<>& EditClicked() const;
    void Init(const Content& content);
    void UpdateRegistrationDate(engine::DateTime date);

private:
    engine::Ref<social::AvatarViewWithBorder> _avatar;
    engine::Ref<engine::Label> _name;
    engine::Ref<engine::Label> _nameUnderlay;
    engine::Ref<ui::StyleSwitch> _namePlate;
    engine::Ref<engine::Label> _registrationDate;
    engine::Ref<engine::CanvasGroup> _registrationGroup;
    ui::LocalizedString _registrationLabel;
    engine::Ref<ui::BaseButton> _editButton;
    engine::Ref<engine::CanvasGroup> _streakPanel;
    engine::Ref<engine::Label> _streakText;
    ui::LocalizedString _streakFormat;
    engine::Ref<engine::Label> _pointsLabel;
    ui::LocalizedString _pointsLabelText;
    engine::Ref<engine::Label> _points;
    engine::Ref<ranks::RankView> _rankView;
    const social::ProfileConfig* _config = nullptr;
    const streaks::IStreakService* _streakService = nullptr;
};

// Asks the player to sign in. Once he has, only a line outside the section says that his progress is saved.
class ProfileSignInView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_savedText", &ProfileSignInView::_savedText);
        f("_signInButton", &ProfileSignInView::_signInButton);
        f("SaveButton", &ProfileSignInView::SaveButton);
    }

    engine::Ref<ui::BaseButton> SaveButton;

    void UpdateState(bool isAvailable, bool isSignedIn);

private:
    engine::Ref<engine::Node> _savedText;
    engine::Ref<engine::Node> _signInButton;
};

class ProfileStatisticsView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_started", &ProfileStatisticsView::_started);
        f("_favorite", &ProfileStatisticsView::_favorite);
        f("SeeAllButton", &ProfileStatisticsView::SeeAllButton);
        f.Inject(&ProfileStatisticsView::_config);
    }

    engine::Ref<ui::BaseButton> SeeAllButton;

    void SetData(std::int64_t started, model::ComplexityType favorite);

private:
    engine::Ref<engine::Label> _started;
    engine::Ref<ui::LocalizedLabel> _favorite;
    const ui::CommonGameConfig* _config = nullptr;
};

class ProfileDeleteFriendView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("Button", &ProfileDeleteFriendView::Button);
    }

    engine::Ref<ui::BaseButton> Button;
};

// The own profile is a destination of the bottom bar and leads to the settings. A visited one only leads
// back.
class ProfileNavigationView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_content", &ProfileNavigationView::_content);
        f("_navigationPanel", &ProfileNavigationView::_navigationPanel);
        f("_title", &ProfileNavigationView::_title);
        f("SettingsButton", &ProfileNavigationView::SettingsButton);
        f("BackButton", &ProfileNavigationView::BackButton);
    }

    engine::Ref<ui::BaseButton> SettingsButton;
    engine::Ref<ui::BaseButton> BackButton;

    // The title comes and goes with the bar, and the content takes the room that the bar leaves.
    void SetNavigationPanelEnabled(bool isEnabled);

private:
    engine::Ref<engine::Node> _content;
    engine::Ref<engine::Node> _navigationPanel;
    engine::Ref<engine::Node> _title;
};

}  // namespace meta
