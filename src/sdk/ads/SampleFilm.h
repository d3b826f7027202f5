#pragma once

#include "engine/async/Completion.h"
#include "engine/base/Event.h"
#include "engine/scene/Component.h"
#include "engine/tween/Ease.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/PointerHandlers.h"

namespace engine {
class Input;
}

namespace sdk {

// What one node does in the film. Times are shares of the film's length. Tweens cannot serve here, since they
// stand still while the game is paused.
class FilmMove final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("begin", &FilmMove::_begin);
        f("end", &FilmMove::_end);
        f("ease", &FilmMove::_ease);
        f("from", &FilmMove::_from);
        f("to", &FilmMove::_to);
        f("grows", &FilmMove::_grows);
        f("sway", &FilmMove::_sway);
    }

    void Pose(float progress, double seconds);

private:
    float _begin = 0;
    float _end = 1;
    engine::Ease _ease = engine::Ease::Linear;
    engine::Vector2 _from;
    engine::Vector2 _to;
    bool _grows = false;  // from nothing to its size
    float _sway = 0;      // in degrees, all the time
};

class SampleFilmCloseButton final : public engine::Component, public engine::IPointerClickHandler {
public:
    engine::Event<> Clicked;
    void OnPointerClick(const engine::PointerData&) override { Clicked.Raise(); }
};

// The film that stands for every video ad. It counts down by the real clock, and the cross or the back key
// ends it early.
class SampleFilm final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_group", &SampleFilm::_group);
        f("_countdown", &SampleFilm::_countdown);
        f("_ring", &SampleFilm::_ring);
        f("_close", &SampleFilm::_close);
        f.Inject(&SampleFilm::_input);
    }

    // The result says whether the film was seen to its end. The film then fades away by itself.
    engine::Completion<bool> Play(double seconds);

private:
    void WhenDestroyed() override { _isWatched.TryCancel(); }
    engine::Task<> Run(double length);
    engine::Task<double> NextPicture();
    void Show(double time, double length);

    engine::Ref<engine::CanvasGroup> _group;
    engine::Ref<engine::Label> _countdown;
    engine::Ref<engine::Image> _ring;
    engine::Ref<SampleFilmCloseButton> _close;
    engine::Input* _input = nullptr;
    engine::Completion<bool> _isWatched;
};

}  // namespace sdk
