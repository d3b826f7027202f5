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
namespace ranks {
class RankConfig;
struct RankItem;
class RankProgressView;
class RankView;
}  // namespace ranks
namespace ui {
class BaseButton;
class IDialogsManager;
class IInputBlock;
class RectTransformFollower;
}  // namespace ui

namespace result {

class RankUpDialogData final : public ui::DialogData {
public:
    std::function<void()> Completed;
    const ranks::RankItem* Rank = nullptr;
    engine::Ref<ranks::RankView> RankView;
    engine::Ref<ranks::RankProgressView> ProgressBar;
    engine::Ref<engine::CanvasGroup> TitleCanvasGroup;
    bool HasBooster = false;
};

// Celebrates a new rank: the screen darkens, and its rank icon and bar come to the front. It closes by
// itself, except at the highest rank, where the player has to close it.
class RankUpDialog final : public ui::DialogWith<RankUpDialogData> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_dimmerCanvasGroup", &RankUpDialog::_dimmerCanvasGroup);
        f("_card", &RankUpDialog::_card);
        f("_masterText", &RankUpDialog::_masterText);
        f("_continueButton", &RankUpDialog::_continueButton);
        f.Inject(&RankUpDialog::_dialogsManager, &RankUpDialog::_audioManager,
                 &RankUpDialog::_vibrationService, &RankUpDialog::_inputBlock, &RankUpDialog::_rankConfig);
    }

    void OnData() override;
    void OnWillShow() override;
    void OnHidden() override { PutBack(); }
    // If the dialog is disposed of without being hidden, the lifted views must still go back.
    void Dispose() override { PutBack(); }
    bool Back() override { return true; }

    // Waits until the player goes on. This is used at the highest rank only.
    engine::Task<> ConfirmRank();

private:
    engine::Task<> Animate();
    engine::Task<> Celebrate();
    engine::Tween ChangeVisibility(bool isVisible);
    void PutBack();

    engine::Ref<engine::CanvasGroup> _dimmerCanvasGroup;
    engine::Ref<ui::RectTransformFollower> _card;  // the background of the lifted bar
    engine::Ref<engine::CanvasGroup> _masterText;
    engine::Ref<ui::BaseButton> _continueButton;

    ui::IDialogsManager* _dialogsManager = nullptr;
    core::IAudioManager* _audioManager = nullptr;
    core::IVibrationService* _vibrationService = nullptr;
    ui::IInputBlock* _inputBlock = nullptr;
    const ranks::RankConfig* _rankConfig = nullptr;

    bool _isMaster = false;  // the new rank is the highest one
    std::optional<ui::SubstituteGroup> _substituteGroup;
};

}  // namespace result
