/*
 * Declares the parts of the battle result screen: a selector that names the screen variant, a view
 * for one side, and the main view that ties two of these to the title, the message and the decor.
 * Init is the entry point of the main view, while the texts and the scale come from the fields.
 */
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/scene/Component.h"
#include "game/level/BattleLevelComponent.h"
#include "game/result/IFinalScreenElement.h"
#include "ui/activities/ActivityVariant.h"
#include "ui/localization/LocalizedString.h"

namespace ui {
class LocalizedLabel;
}

namespace battle {

class BattleProfileView;

// Gives the result screen its view for battles.
class BattleFinalScreenVariantSelector final : public ui::IActivityVariantProvider {
public:
    // Returns nullopt unless the type is the final screen and its level is a battle; the type
    // itself comes back unchanged.
    std::optional<ui::ActivityVariant> TryGetVariant(ui::ActivityType type,
                                                     const ui::ActivityDataPtr& data) override;
};

// One side on the result screen. The winner is larger and wears a crown.
class BattleResultOpponentView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_profile", &BattleResultOpponentView::_profile);
        f("_winMarker", &BattleResultOpponentView::_winMarker);
        f("_picture", &BattleResultOpponentView::_picture);
        f("_loserScale", &BattleResultOpponentView::_loserScale);
    }

    // A null side hides the node, and the fields keep their old contents. Here isPlayer bears on
    // the avatar's border, and win on the marker and the scale.
    void Set(const IBattleOpponent* side, bool isPlayer, bool win);

private:
    engine::Ref<BattleProfileView> _profile;
    engine::Ref<engine::Node> _winMarker;
    engine::Ref<engine::Node> _picture;
    // Scale of the picture after a loss; the winner's is set to 1, so the default makes both the
    // same size.
    float _loserScale = 1;
};

// Tells on the result screen who has won, and how.
class BattleResultView final : public engine::Component, public game::IFinalScreenElement {
public:
    struct ResultMessage {
        game::BattleWinType WinType = game::BattleWinType::Speed;
        ui::LocalizedString WinMessage;
        ui::LocalizedString LoseMessage;

        static void Fields(auto& f) {
            f("WinType", &ResultMessage::WinType);
            f("WinMessage", &ResultMessage::WinMessage);
            f("LoseMessage", &ResultMessage::LoseMessage);
        }
    };

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_title", &BattleResultView::_title);
        f("_message", &BattleResultView::_message);
        f("_player", &BattleResultView::_player);
        f("_opponent", &BattleResultView::_opponent);
        f("_winDecor", &BattleResultView::_winDecor);
        f("_loseDecor", &BattleResultView::_loseDecor);
        f("winText", &BattleResultView::_winText);
        f("loseText", &BattleResultView::_loseText);
        f("resultMessages", &BattleResultView::_resultMessages);
    }

    void Init(const game::FinalScreenData& data) override;

private:
    // Returns an empty text for an ending that has no message.
    std::string GetResultMessageKey(bool win, game::BattleWinType type) const;

    engine::Ref<ui::LocalizedLabel> _title;
    engine::Ref<ui::LocalizedLabel> _message;
    engine::Ref<BattleResultOpponentView> _player;
    engine::Ref<BattleResultOpponentView> _opponent;
    // Switched on after a win and off after a loss; _loseDecor goes the other way.
    std::vector<engine::Ref<engine::Node>> _winDecor;
    std::vector<engine::Ref<engine::Node>> _loseDecor;
    ui::LocalizedString _winText;
    ui::LocalizedString _loseText;
    // Searched from the front by win type, so the first row counts if a type appears twice.
    std::vector<ResultMessage> _resultMessages;
};

}  // namespace battle
