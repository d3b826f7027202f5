/*
 * Builds the toast of an achievement and plays it. `CreateToast` packs the view model and the
 * sound into the toast's data, `OnData` draws the view model, and `Play` starts the sound before
 * it hands over to the base class.
 */
#include "features/collections/achievements/toasts/AchievementsToastView.h"

#include "core/audio/IAudioManager.h"

namespace achievements {

ui::ToastPtr AchievementToastData::CreateToast(AchievementViewModel::Ptr viewModel, core::SoundType sound,
                                               std::function<void()> onShow, std::function<void()> onHide) {
    auto data = std::make_shared<AchievementToastData>();
    data->SoundType = sound;
    data->ViewModel = std::move(viewModel);
    return ui::Toast::Of<AchievementsToastView>(std::move(data), std::move(onShow), std::move(onHide));
}

void AchievementsToastView::OnData() {
    _achievementView->UpdateView(Data().ViewModel);
}

engine::Task<> AchievementsToastView::Play() {
    _audioManager->PlaySound(Data().SoundType);
    return ToastView::Play();
}

}  // namespace achievements
