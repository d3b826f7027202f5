/*
 * Turns updates of the streak into toasts and puts those toasts at the head of the queue. The
 * controller listens to the service and enqueues; the insertion policy recognises a streak toast
 * by the type of its data and rearranges the waiting list around the toast on show.
 */
#include "features/collections/streaks/toast/StreakToastController.h"

#include "core/time/TimeProvider.h"
#include "features/collections/streaks/IStreakService.h"
#include "features/collections/streaks/toast/StreakToastView.h"

namespace streaks {

StreakToastController::StreakToastController(IStreakService& service, ui::IToastsManager& toasts,
                                             const core::ITimeProvider& timeProvider)
    : _service(service), _toasts(toasts), _timeProvider(timeProvider) {
    _service.StreakUpdated.Subscribe(this, &StreakToastController::OnStreaksUpdated);
}

void StreakToastController::OnStreaksUpdated(const StreakUpdateData& data) {
    // An update can come without a current streak, whose length is needed below.
    if (data.IsRecovery || !data.CurrentStreak) return;
    _toasts.Enqueue(StreakToastData::CreateToast(_timeProvider.Now().DayOfWeek(),
                                                 data.CurrentStreak->StreakDays(), _service.IsRecord()));
}

StreaksInsertFirstToastInsertionPolicy::StreaksInsertFirstToastInsertionPolicy(
    ui::IToastInsertionPolicyProvider& provider) {
    provider.Add(Predicate, *this);
}

bool StreaksInsertFirstToastInsertionPolicy::Predicate(const ui::Toast& toast, ui::IToastsManager&) {
    return dynamic_cast<const StreakToastData*>(toast.Data.get()) != nullptr;
}

void StreaksInsertFirstToastInsertionPolicy::Insert(const ui::ToastPtr& toast,
                                                    ui::IToastsManager& toastsManager) {
    std::vector<ui::ToastPtr>& waiting = toastsManager.GetToasts();
    waiting.insert(waiting.begin(), toast);
    const ui::ToastPtr current = toastsManager.CurrentToast();
    // With nothing playing, the new toast just waits at the front. A streak toast that is playing
    // is left to finish.
    if (!current || Predicate(*current, toastsManager)) return;
    toastsManager.Remove(current);
    // A toast that hides at once has let the new one begin already.
    const bool isWaiting = toastsManager.CurrentToast() != toast && !waiting.empty();
    // Say C was playing, A and B wait and S is new. While C is still current, the list is S, A, B
    // and C goes in at 1: S, C, A, B. Once S has begun, the list is A, B and C goes in at 0. An
    // empty list also takes 0, as 1 would lie past its end.
    waiting.insert(waiting.begin() + (isWaiting ? 1 : 0), current);
}

}  // namespace streaks
