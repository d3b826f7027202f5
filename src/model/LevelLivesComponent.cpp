/*
 * Tracks the lives of a level as three grants and a used count, from which the lives left are
 * derived. Each change ends in `Set`, which bounds the numbers, stores them and raises `Changed`
 * only if something differs. The free functions find the component in a level and pass the call
 * on.
 */
#include "model/LevelLivesComponent.h"

#include <algorithm>

namespace model {

namespace {

// Saves and settings may name any number, but each life is shown as a heart.
constexpr int MostLives = 100;

// Bounding each part also keeps the sum of three within -300 to 300, so it cannot overflow.
int Bounded(int lives) {
    return std::clamp(lives, -MostLives, MostLives);
}

}  // namespace

int LevelLivesComponent::LivesLeft() const {
    return std::max(0, TotalLives() - _usedLives);
}

// Turns the lives left into used lives. With 3 lives, 1 bonus life and 2 left, 4 - 2 = 2 are used.
// More lives left than the total gives a negative used count: 5 left of 3 is stored as -2.
void LevelLivesComponent::SetLives(int livesLeft, int maxLives, int bonusLives, int perkLives) {
    const int total = Bounded(maxLives) + Bounded(bonusLives) + Bounded(perkLives);
    Set(maxLives, bonusLives, perkLives, total - Bounded(livesLeft));
}

void LevelLivesComponent::ChangeLives(int by) {
    // Unlike `std::clamp`, this nesting is also defined for a negative total, where it gives 0.
    // With all 3 of 3 used, taking another stays at 3 and raises no event.
    SetUsedLives(std::max(0, std::min(_usedLives - by, TotalLives())));
}

void LevelLivesComponent::Set(int maxLives, int bonusLives, int perkLives, int usedLives) {
    for (int* lives : {&maxLives, &bonusLives, &perkLives}) *lives = Bounded(*lives);
    usedLives = std::clamp(usedLives, -3 * MostLives, 3 * MostLives);
    const bool isSame = maxLives == _maxLives && bonusLives == _bonusLives && perkLives == _perkLives &&
                        usedLives == _usedLives;
    if (isSame) return;
    _maxLives = maxLives;
    _bonusLives = bonusLives;
    _perkLives = perkLives;
    _usedLives = usedLives;
    // Raised last, so that listeners see all four numbers updated.
    Changed.Raise();
}

LevelLivesComponent* HasLives(const LevelInfo& level) {
    return level.GetComponent<LevelLivesComponent>();
}

void SetLives(LevelInfo& level, int lives) {
    SetLives(level, lives, lives, 0, 0);
}

void SetLives(LevelInfo& level, int maxLives, int livesLeft, int bonusLives, int perkLives) {
    LevelLivesComponent* lives = HasLives(level);
    if (!lives) lives = &level.AddComponent(std::make_shared<LevelLivesComponent>());
    // Mind the order: the method takes the lives left first, this function the maximum.
    lives->SetLives(livesLeft, maxLives, bonusLives, perkLives);
}

void SetBonusLives(LevelInfo& level, int count) {
    if (LevelLivesComponent* lives = HasLives(level)) lives->SetBonusLives(count);
}

void SetPerkLives(LevelInfo& level, int count) {
    if (LevelLivesComponent* lives = HasLives(level)) lives->SetPerkLives(count);
}

void ResetLives(LevelInfo& level) {
    if (LevelLivesComponent* lives = HasLives(level)) lives->SetUsedLives(0);
}

void AddLive(LevelInfo& level) {
    if (LevelLivesComponent* lives = HasLives(level)) lives->AddLive();
}

void TakeLive(LevelInfo& level) {
    if (LevelLivesComponent* lives = HasLives(level)) lives->TakeLive();
}

// A total of 0 counts as depleted before any mistake, while a level without the component never
// does.
bool LivesDepleted(const LevelInfo& level) {
    const LevelLivesComponent* lives = HasLives(level);
    return lives && lives->TotalLives() - lives->UsedLives() < 1;
}

}  // namespace model
