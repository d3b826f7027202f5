/*
 * Describes what is shown after each lesson as plain data, with every member bound by name so that
 * the values can be filled in from outside.
 */
#pragma once

#include <memory>
#include <vector>

#include "engine/base/Owner.h"
#include "ui/localization/LocalizedString.h"

namespace engine {
class Sprite;
}

namespace game {

// What the player reads after a lesson.
struct TutorialStageConfig {
    ui::LocalizedString Title;
    ui::LocalizedString Message;
    ui::LocalizedString ContinueButtonText;
    // Null until it is set. The sprite is shared and const, so several holders can use one image
    // and none can change it through this pointer.
    std::shared_ptr<const engine::Sprite> TutorialImage;
    int Percentage = 0;
    bool EnableCheckmark = false;
    bool EnableSkipButton = false;

    static void Fields(auto& f) {
        // The names are separate strings, so renaming a member does not rename its field.
        f("Title", &TutorialStageConfig::Title);
        f("Message", &TutorialStageConfig::Message);
        f("ContinueButtonText", &TutorialStageConfig::ContinueButtonText);
        f("TutorialImage", &TutorialStageConfig::TutorialImage);
        f("Percentage", &TutorialStageConfig::Percentage);
        f("EnableCheckmark", &TutorialStageConfig::EnableCheckmark);
        f("EnableSkipButton", &TutorialStageConfig::EnableSkipButton);
    }
};

// Holds one stage for each lesson.
class TutorialStagesConfig final : public engine::Owner {
public:
    std::vector<TutorialStageConfig> Stages;

    static void Fields(auto& f) { f("Stages", &TutorialStagesConfig::Stages); }
};

}  // namespace game
