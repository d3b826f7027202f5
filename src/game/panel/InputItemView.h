#pragma once

#include "engine/base/Event.h"
#include "engine/scene/Component.h"
#include "engine/ui/PointerHandlers.h"
#include "game/panel/InputConfig.h"

namespace core {
class IAudioManager;
}
namespace data {
class IDatabase;
class SettingsStorage;
}  // namespace data
namespace engine {
class CanvasGroup;
class Graphic;
class Image;
class Label;
class Node;
}  // namespace engine
namespace ui {
class IThemesManager;
}

namespace game {

class FontSizeConfig;
class GameState;
class SelectItemView;

// A key of the number panel. It reports what fingers do to it; the input handlers decide what that means.
class InputItemView final : public engine::Component,
                            public engine::IPointerEnterHandler,
                            public engine::IPointerExitHandler,
                            public engine::IPointerDownHandler,
                            public engine::IPointerUpHandler,
                            public engine::IPointerClickHandler,
                            public engine::IBeginDragHandler,
                            public engine::IDragHandler,
                            public engine::IEndDragHandler {
public:
    struct Flags {
        // This flag shows the counts whatever the player has set.
        static constexpr const char* Enabled = "InputItemInfoText.Enabled";
    };

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_bodyText", &InputItemView::_bodyText);
        f("_infoText", &InputItemView::_infoText);
        f("_background", &InputItemView::_background);
        f("_edge", &InputItemView::_edge);
        f("_completionMark", &InputItemView::_completionMark);
        f("_key", &InputItemView::_key);
        f("_face", &InputItemView::_face);
        f("_emptyPlace", &InputItemView::_emptyPlace);
        f.Inject(&InputItemView::Construct);
    }
    void Construct(ui::IThemesManager& themesManager, core::IAudioManager& audioManager,
                   const FontSizeConfig& fontSizeConfig, data::IDatabase& database);

    engine::Event<engine::PointerEvent, const engine::PointerData&, InputItemView&> PointerEvent;

    int Symbol = 0;  // the value as a mask
    InputItemState State = InputItemState::Default;
    bool InputEnable = true;

    void ReInit(int value, const InputConfig& inputConfig, SelectItemView& selectItemView);
    // Sets the key up for the level in play. `showsCount` shows the count even if the player has switched
    // counts off.
    void ReInit(GameState& gameState, bool showsCount);

    void UpdateState(const InputConfig::InputState& inputState);
    // A digit that is complete leaves its place empty.
    void SetActive(bool isActive);
    void AnimateCompletion();
    // Shows or hides the enlarged copy of the key above the finger.
    void ChangeSelectBackground(bool isShown);

    void OnPointerEnter(const engine::PointerData&) override {}
    void OnPointerExit(const engine::PointerData& pointer) override;
    void OnPointerDown(const engine::PointerData& pointer) override;
    void OnPointerUp(const engine::PointerData& pointer) override;
    void OnPointerClick(const engine::PointerData& pointer) override;
    void OnBeginDrag(const engine::PointerData& pointer) override;
    void OnDrag(const engine::PointerData& pointer) override;
    void OnEndDrag(const engine::PointerData& pointer) override;

private:
    void WhenStarted() override;
    // The page or the screen may go while a finger still holds the key.
    void WhenDisabled() override {
        if (_isPressed) OnPointerUp({});
    }
    void InvokePointerEvent(engine::PointerEvent kind, const engine::PointerData& pointer);
    void SetFontSize(int index);
    float EmptyPlaceAlpha() const;
    void AnimatePressed(bool isPressed);

    engine::Ref<engine::Label> _bodyText;
    engine::Ref<engine::Label> _infoText;
    engine::Ref<engine::Image> _background;
    engine::Ref<engine::Image> _edge;
    engine::Ref<engine::Image> _completionMark;
    engine::Ref<engine::CanvasGroup> _key;
    engine::Ref<engine::Node> _face;
    engine::Ref<engine::CanvasGroup> _emptyPlace;

    ui::IThemesManager* _themesManager = nullptr;
    core::IAudioManager* _audioManager = nullptr;
    const FontSizeConfig* _fontSizeConfig = nullptr;
    data::SettingsStorage* _settings = nullptr;
    const InputConfig* _inputConfig = nullptr;
    engine::Ref<SelectItemView> _selectItemView;
    engine::Ref<GameState> _gameState;
    bool _isPressed = false;
    bool _isCompleting = false;
};

}  // namespace game
