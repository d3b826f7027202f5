#pragma once

#include <functional>
#include <optional>

#include "ui/activities/WithData.h"
#include "ui/kit/base/SubstituteGroup.h"

namespace core {
class IAudioManager;
class IVibrationService;
}  // namespace core
namespace engine {
class CanvasGroup;
class Tween;
}  // namespace engine
namespace meta {
class RankConfig;
class RankProgressView;
class RankView;
struct RankItem;
}  // namespace meta
namespace ui {
class BaseButton;
class IDialogsManager;
class IInputBlock;
class RectTransformFollower;
}  // namespace ui

namespace game {

class RankUpDialogData final : public ui::DialogData {
public:
    std::function<void()> Completed;
    const meta::RankItem* Rank = nullptr;
    engine::Ref<meta::RankView> RankView;
    engine::Ref<meta::RankProgressView> ProgressBar;
    engine::Ref<engine::CanvasGroup> TitleCanvasGroup;
    bool HasBooster = false;
};

// Celebrates a new rank: the screen darkens, and its rank icon and bar come to the front. It closes by
// itself, but for the last rank, which the player has to take leave of.
class RankUpDialog final : public ui::DialogWith<RankUpDialogData> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_dimmerCanvasGroup", &RankUpDialog::_dimmerCanvasGroup);
        f("_card", &RankUpDialog::_card);
        f("_masterText", &RankUpDialog::_masterText);
        f("_continueButton", &RankUpDialog::_continueButton);
        f.Inject(&RankUpDialog::Construct);
    }
    void Construct(ui::IDialogsManager& dialogsManager, core::IAudioManager& audioManager,
                   core::IVibrationService& vibrationService, ui::IInputBlock& inputBlock,
                   const meta::RankConfig& rankConfig);

    void OnData() override;
    void OnWillShow() override;
    void OnHidden() override { PutBack(); }
    // One that could not even be hidden must not take the views with it.
    void Dispose() override { PutBack(); }
    bool Back() override { return true; }

    // For the last rank: waits until the player goes on.
    engine::Task<> ConfirmRank();

private:
    engine::Task<> Animate();
    engine::Task<> Celebrate();
    engine::Tween ChangeVisibility(bool isVisible);
    void PutBack();

    engine::Ref<engine::CanvasGroup> _dimmerCanvasGroup;
    engine::Ref<ui::RectTransformFollower> _card;  // the ground of the lifted bar
    engine::Ref<engine::CanvasGroup> _masterText;
    engine::Ref<ui::BaseButton> _continueButton;

    ui::IDialogsManager* _dialogsManager = nullptr;
    core::IAudioManager* _audioManager = nullptr;
    core::IVibrationService* _vibrationService = nullptr;
    ui::IInputBlock* _inputBlock = nullptr;
    const meta::RankConfig* _rankConfig = nullptr;

    bool _isMaster = false;  // it is the last rank
    std::optional<ui::SubstituteGroup> _substituteGroup;
};

}  // namespace game
