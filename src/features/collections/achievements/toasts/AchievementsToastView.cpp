#include "features/collections/achievements/toasts/AchievementsToastView.h"

#include "core/audio/IAudioManager.h"

namespace achievements {

ui::ToastPtr AchievementToastData::CreateToast(AchievementViewModel::Ptr viewModel, core::SoundType sound,
                                               std::function<void()> onShow, std::function<void()> onHide) {
    auto data = std::make_shared<AchievementToastData>();
    data->SoundType = sound;
    data->ViewModel = std::move(viewModel);
    data->OnShow = std::move(onShow);
    data->OnHide = std::move(onHide);
    return ui::Toast::Of<AchievementsToastView>(std::move(data));
}

void AchievementsToastView::Init(const std::shared_ptr<ui::IToastData>& data) {
    _toastPlayer->Init(data);
    _data = std::dynamic_pointer_cast<AchievementToastData>(data);
    if (_data) _achievementView->UpdateView(_data->ViewModel);
}

engine::Task<> AchievementsToastView::Play() {
    if (_data) _audioManager->PlaySound(_data->SoundType);
    return ToastView::Play();
}

}  // namespace achievements
