#pragma once

namespace model {
class LevelInfo;
}

namespace game {

class Booster;

// Reports the life of a level. `booster` is the running booster, or null.
class ILevelEvent {
public:
    virtual ~ILevelEvent() = default;
    // These report that the level was opened for the first time, or once more.
    virtual void Start(const model::LevelInfo& level, const Booster* booster) = 0;
    virtual void Reopen(const model::LevelInfo& level, const Booster* booster) = 0;
    // Call this while the level still holds the attempt that is given up. `StartBI` follows when it is reset.
    virtual void Restart(const model::LevelInfo& level, const Booster* booster) = 0;
    virtual void StartBI(const model::LevelInfo& level, const Booster* booster) = 0;
    // Reports that the player lost the level and begins another one.
    virtual void NewGame(const model::LevelInfo& level, const Booster* booster) = 0;
    virtual void Win(const model::LevelInfo& level, const Booster* booster) = 0;
    virtual void Lose(const model::LevelInfo& level) = 0;
    // Reports that one of several grids is solved. `part` counts from 1.
    virtual void PartCompleted(const model::LevelInfo& level, int part) = 0;
};

}  // namespace game
