/*
 * Follows the row of hearts in the header while lives are set, lost and regained. The row is
 * turned into a short text for comparison. UpdateLives gets the lives and a flag: with true a loss
 * plays out over time, with false the new row is there at once.
 */
#include <gtest/gtest.h>

#include "game/header/HeartView.h"
#include "game/header/LivesView.h"
#include "game/panel/PanelStage.h"
#include "model/LevelLivesComponent.h"
#include "ui/themes/ThemeComponents.h"
#include "ui/themes/UIGradient.h"

namespace game {
namespace {

// Returns the hearts that can be seen: extra, bonus, ordinary; lost ones in brackets.
std::string Hearts(const engine::Node& view) {
    std::string text;
    for (const HeartView* heart : view.FindAllDown<HeartView>()) {
        if (!heart->GetNode().IsActiveInItself()) continue;
        const engine::Node& full = *const_cast<engine::Node&>(heart->GetNode()).FindNode("heart_full");
        // The kind is read from the look: an enabled gradient means extra, the theme place
        // heart.bonus means bonus, and the rest are ordinary.
        const std::string type = full.Find<ui::UIGradient>()->IsEnabled()                              ? "e"
                                 : full.Find<ui::ThemeBaseComponent>()->Place.Place() == "heart.bonus" ? "b"
                                                                                                       : "o";
        text += full.IsActiveInItself() ? type : "(" + type + ")";
    }
    return text;
}

TEST(Header, LivesAreLostFromTheRight) {
    PanelStage stage("nine");
    engine::Node& header = stage.library.GetTemplate("game/header/Header").Create(stage.scope, &stage.root);
    auto& view = *header.FindDown<LivesView>();
    model::LevelLivesComponent lives;
    // The five lives are one extra, one bonus and three ordinary hearts.
    lives.SetLives(5, 3, 1, 1);
    view.UpdateLives(&lives, false);
    EXPECT_EQ(Hearts(header), "ebooo");
    lives.TakeLive();
    view.UpdateLives(&lives, true);
    stage.Wait(0.1);
    EXPECT_EQ(Hearts(header), "ebooo");  // it is still falling
    // After 0.4 seconds in all the fall is over.
    stage.Wait(0.3);
    EXPECT_EQ(Hearts(header), "eboo(o)");
    lives.AddLive();
    view.UpdateLives(&lives, true);
    stage.Wait(0.4);
    EXPECT_EQ(Hearts(header), "ebooo");
    // Hearts beyond the new total vanish instead of staying as lost ones.
    lives.SetLives(2);
    view.UpdateLives(&lives, false);
    EXPECT_EQ(Hearts(header), "oo");
    view.UpdateLives(nullptr, false);
    EXPECT_FALSE(view.GetNode().IsActiveInItself());
}

}  // namespace
}  // namespace game
