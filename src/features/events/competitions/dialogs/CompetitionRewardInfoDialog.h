#pragma once

#include "engine/ui/PointerHandlers.h"
#include "features/events/competitions/dialogs/CompetitionResultDialogs.h"

namespace engine {
class CanvasGroup;
}
namespace ui {
class Bubble;
}

namespace events {

class Medal;

// The cup and the prize of one place, in a bubble.
class CompetitionRewardInfoBubble final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_bubble", &CompetitionRewardInfoBubble::_bubble);
        f("_title", &CompetitionRewardInfoBubble::_title);
        f("_headerFormat", &CompetitionRewardInfoBubble::_headerFormat);
        f("_placesFormat", &CompetitionRewardInfoBubble::_placesFormat);
        f("_cup", &CompetitionRewardInfoBubble::_cup);
        f("_rewards", &CompetitionRewardInfoBubble::_rewards);
        f.Inject(&CompetitionRewardInfoBubble::_cups);
    }

    // The bubble stands on the side of the medal where the track is.
    void Show(const CompetitionPrize& prize, const engine::Node& medal);

private:
    engine::Ref<ui::Bubble> _bubble;
    engine::Ref<engine::Label> _title;
    ui::LocalizedString _headerFormat;
    std::vector<ui::LocalizedString> _placesFormat;
    engine::Ref<engine::Image> _cup;
    engine::Ref<RewardViewContainer> _rewards;
    const CupsConfig* _cups = nullptr;
};

struct CompetitionRewardInfoSettings final : CompetitionPrize {
    using CompetitionPrize::CompetitionPrize;
    engine::Ref<engine::Node> Medal;
};

// Shows what a medal stands for. It blocks nothing: a tap on another medal moves it there, and any other tap
// beside it closes it and reaches what lies below.
class CompetitionRewardInfoDialog final : public ui::DialogWith<CompetitionRewardInfoSettings>,
                                          public engine::IPointerDownHandler,
                                          public engine::IPointerUpHandler,
                                          public engine::IPointerClickHandler {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_bubble", &CompetitionRewardInfoDialog::_bubble);
        f("_canvasGroup", &CompetitionRewardInfoDialog::_canvasGroup);
        f.Inject(&CompetitionRewardInfoDialog::_dialogsManager);
    }

    int Place() const { return Data().Place; }

    void OnPointerDown(const engine::PointerData& pointer) override;
    void OnPointerUp(const engine::PointerData& pointer) override;
    void OnPointerClick(const engine::PointerData& pointer) override;

private:
    void OnData() override;
    Medal* OtherMedalAt(const engine::PointerData& pointer) const;

    engine::Ref<CompetitionRewardInfoBubble> _bubble;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    ui::IDialogsManager* _dialogsManager = nullptr;
    engine::Ref<Medal> _lastPressed;
};

}  // namespace events
