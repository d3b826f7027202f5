#pragma once

#include <algorithm>
#include <array>
#include <cmath>
#include <memory>
#include <optional>

#include "core/ProjectStage.h"
#include "data/levels/ILevelInfosManager.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "features/battle/bot/BotBehaviours.h"
#include "features/battle/level/BattleLevelsProvider.h"
#include "game/Playing.h"
#include "model/LevelProgressCalculator.h"

namespace battle {

// Lets bots play against a board without a screen, with the game's levels and default settings and with
// clocks that are turned by hand.
struct BotRig : core::ProjectStage {
    BotRig() {
        engine::StopClocks(engine::DateTime(2025, 3, 12, 9).Ticks());
        settings = Get<data::IConfigProvider<BattleBotSettings>>().Get();
        engine::Random::Shared().Seed(1);
    }
    ~BotRig() {
        bot.reset();
        engine::ReleaseClocks();
    }

    void Begin(BattleBotPrototype plan, model::ComplexityType difficulty = model::ComplexityType::Easy) {
        if (bot) bot->Stop(*board);
        const auto level = Get<data::ILevelInfosManager>().GetLevel(difficulty);
        board.emplace(level, false, vibration, audio);
        bot = CreateBot(*level, plan, {});
        BotBehavioursFactory(services).InitBot(*bot, settings, difficulty);
        bot->Start(*board);
    }

    void Pass(double seconds, double frame = 0.25) {
        for (double time = 0; time < seconds; time += frame) {
            engine::AdvanceStoppedClocks(frame);
            engine::FrameLoop::Current().RunFrame(frame);
        }
    }

    void FillCell() {
        model::LevelCell& cell = *board->LevelInfo().ActiveGridData().FindWrongCell();
        board->UpdateItemGrid(&cell, cell.SymbolInfo().solution, nullptr, true);
    }

    int PlayerCells() { return model::LevelProgressCalculator::FilledCells(board->LevelInfo()); }
    int BotCells() const { return bot->BotProgress.Current(); }

    // Plays a battle at a human pace and returns whether the drawn winner has won. The player takes from 4 to
    // 20 minutes by the difficulty, is stuck now and then, and fills the last quarter quickly.
    bool FateComesTrue(model::ComplexityType difficulty) {
        auto& random = engine::Random::Shared();
        BattleBotData plan = DrawBotData(50, settings.BehaviourSettings.at(difficulty));
        if (plan.Win) plan.WinType = game::BattleWinType::Speed;
        Begin({plan, random.Value() * 100 < settings.OfferProbability}, difficulty);

        const double usualSeconds =
            std::array{6.0, 9.0, 14.0, 19.0, 23.0}[static_cast<std::size_t>(difficulty)];
        const int cells = bot->BotProgress.Max();
        for (int cell = 0; cell < cells; ++cell) {
            const double pace = cell > cells * 3 / 4 ? 0.4 : random.Value() < 0.06 ? 4 : 1;
            const double thinking = 1 - (usualSeconds * pace - 1) * std::log(1 - random.Value() * 0.999);
            Pass(std::min(thinking, 6.0), 0.5);
            Pass(thinking - 6, 1);
            if (!bot->CanPlay()) break;
            FillCell();
        }
        return bot->BotProgress.IsCompleted() == plan.Win;
    }

    BattleBotSettings settings;
    core::QuietAudio audio;
    game::FeltVibration vibration;
    std::optional<game::GameState> board;
    std::shared_ptr<BattleBot> bot;
};

}  // namespace battle
