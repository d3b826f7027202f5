/*
 * Turns the won saves of the history into trophies, each wrapping its own save. The list is
 * filtered anew on each call, while the count comes from the stored win counter.
 * PostcardsSyncListener sets that counter from the same history with the same Result test.
 */
#pragma once

#include "features/collections/postcards/record/PostcardsEventsHistory.h"
#include "features/collections/postcards/record/PostcardsStatistics.h"
#include "features/collections/trophies/ITrophyProvider.h"

namespace postcards {

class PostcardsTrophyData final : public trophies::ITrophy {
public:
    explicit PostcardsTrophyData(const PostcardsEventSave& save) : _save(save) {}

    // A postcard bears the day on which its event started.
    engine::DateTime ClaimDate() const override { return _save.StartDay(); }
    int Postcard() const { return _save.Postcard(); }

private:
    // Held by value, so a trophy does not depend on the history's list staying alive.
    PostcardsEventSave _save;
};

// Makes a trophy of each event that was won.
class PostcardsTrophyProvider final : public trophies::ITrophyProviderT<PostcardsTrophyData> {
public:
    PostcardsTrophyProvider(PostcardsEventsHistory& history, PostcardsStatistics& statistics)
        : _history(history), _statistics(statistics) {}

    // Reads the counter without going through the saves, so a win has to reach both the history
    // and the statistics.
    int GetTrophiesCount() const override { return _statistics.WinsCount(); }

    std::vector<PostcardsTrophyData> GetTypedTrophies() const override {
        std::vector<PostcardsTrophyData> won;
        for (const PostcardsEventSave& save : _history.GetSaves()) {
            if (save.Result()) won.emplace_back(save);
        }
        return won;
    }

private:
    PostcardsEventsHistory& _history;
    PostcardsStatistics& _statistics;
};

}  // namespace postcards
