/*
 * Declares the data and the view of an achievement toast. The data carries the sound and the view
 * model from `CreateToast` to the view, which reads both through `Data()`.
 */
#pragma once

#include "core/audio/SoundType.h"
#include "features/collections/achievements/views/AchievementView.h"
#include "ui/toasts/ToastView.h"

namespace core {
class IAudioManager;
}

namespace achievements {

struct AchievementToastData final : virtual ui::IToastData {
    core::SoundType SoundType = core::SoundType::Ignore;
    AchievementViewModel::Ptr ViewModel;

    // Either callback may be left out and is then an empty function. The controller passes only
    // `onShow`, to take the id off its queue.
    static ui::ToastPtr CreateToast(AchievementViewModel::Ptr viewModel, core::SoundType sound,
                                    std::function<void()> onShow = {}, std::function<void()> onHide = {});
};

// Tells the player of a stage that he has just earned.
class AchievementsToastView final : public ui::ToastWith<AchievementToastData> {
public:
    static void Fields(auto& f) {
        ToastView::Fields(f);
        f("_achievementView", &AchievementsToastView::_achievementView);
        f.Inject(&AchievementsToastView::_audioManager);
    }

    engine::Task<> Play() override;

private:
    void OnData() override;

    engine::Ref<AchievementView> _achievementView;
    // Injected through `Fields`, and needed by the time `Play` runs.
    core::IAudioManager* _audioManager = nullptr;
};

}  // namespace achievements
