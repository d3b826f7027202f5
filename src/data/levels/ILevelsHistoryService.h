#pragma once

namespace model {
class LevelInfo;
}

namespace data {

// The classic levels that were left unfinished, to which the player can return.
class ILevelsHistoryService {
public:
    virtual ~ILevelsHistoryService() = default;

    // Returns true if the history is open to the player.
    virtual bool Available() const = 0;
    // These count levels of every kind.
    virtual int StartedLevels() const = 0;
    virtual int FinishedLevels() const = 0;

    virtual void AddLevelToHistory(const model::LevelInfo& level) = 0;
    // Removes the level's entry, because the player goes on with a level that counted as lost.
    virtual void RemoveLevelFromHistory(const model::LevelInfo& level) = 0;
    virtual void CompleteHistoryLevel(const model::LevelInfo& level) = 0;
};

}  // namespace data
