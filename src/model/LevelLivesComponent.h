#pragma once

#include "engine/base/Event.h"
#include "model/LevelInfo.h"

namespace model {

// The lives of a level. Mistakes use them up; a level without this part has unlimited lives.
class LevelLivesComponent final : public ILevelComponent {
public:
    engine::Event<> Changed;

    int MaxLives() const { return _maxLives; }
    int BonusLives() const { return _bonusLives; }  // granted by the game mode
    int PerkLives() const { return _perkLives; }    // granted by the level's perks
    int UsedLives() const { return _usedLives; }
    int TotalLives() const { return _maxLives + _bonusLives + _perkLives; }
    int LivesLeft() const;

    void SetMaxLives(int lives) { Set(lives, _bonusLives, _perkLives, _usedLives); }
    void SetBonusLives(int lives) { Set(_maxLives, lives, _perkLives, _usedLives); }
    void SetPerkLives(int lives) { Set(_maxLives, _bonusLives, lives, _usedLives); }
    void SetUsedLives(int lives) { Set(_maxLives, _bonusLives, _perkLives, lives); }
    void SetLives(int lives) { SetLives(lives, lives, 0, 0); }
    void SetLives(int livesLeft, int maxLives, int bonusLives, int perkLives);

    void AddLive() { ChangeLives(1); }
    void TakeLive() { ChangeLives(-1); }
    void ChangeLives(int by);

private:
    void Set(int maxLives, int bonusLives, int perkLives, int usedLives);

    int _maxLives = 0;
    int _bonusLives = 0;
    int _perkLives = 0;
    int _usedLives = 0;
};

// Returns the lives of the level, or null. Except for `SetLives`, the other functions do nothing for a level
// without lives.
LevelLivesComponent* HasLives(const LevelInfo& level);
void SetLives(LevelInfo& level, int lives);
void SetLives(LevelInfo& level, int maxLives, int livesLeft, int bonusLives, int perkLives);
void SetBonusLives(LevelInfo& level, int count);
void SetPerkLives(LevelInfo& level, int count);
void ResetLives(LevelInfo& level);
void AddLive(LevelInfo& level);
void TakeLive(LevelInfo& level);
bool LivesDepleted(const LevelInfo& level);

}  // namespace model
