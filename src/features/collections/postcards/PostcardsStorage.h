#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/IStorage.h"
#include "data/storage/ValueData.h"

namespace postcards {

// What the postcards keep besides their running event.
class PostcardsStorage final : public data::ISaveSource {
public:
    explicit PostcardsStorage(data::IStorage& storage);

    // Forgets what the player has seen of the current event.
    void ClearTemporaryData();

    data::ValueData<bool> Unlocked;
    data::ValueData<bool> IsHowToPlayShown;
    data::ValueData<bool> IsEventStartedShown;
    data::ValueData<int> PostcardIndex;  // the next event takes this picture
    data::ValueData<int> StartedCount;
    data::ValueData<int> CompletedCount;  // claimed events, won or lost
    data::ValueData<int> WinsCount;
    data::ValueData<std::string> History;
    data::ValueData<engine::DateTime> PreviousEventEndTime;
    data::ValueData<bool> IsWidgetShown;  // the widget has slid into a result once
    // The collected points that the widget of the result and the postcard's own screen showed last.
    data::ValueData<std::int64_t> PreviousWidgetPoints;
    data::ValueData<std::int64_t> PreviousScreenPoints;
};

}  // namespace postcards
