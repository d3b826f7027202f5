/*
 * Runs the sample film picture by picture on real time. Play starts Run, which draws with Show and
 * waits with NextPicture until the time is up, the cross is clicked or the back key is pressed.
 * All three meet in _isWatched, where the first result stays.
 */
#include "sdk/ads/SampleFilm.h"

#include <algorithm>
#include <cmath>

#include "engine/app/Input.h"
#include "engine/base/Clock.h"
#include "engine/scene/Node.h"

namespace sdk {

using namespace engine;

namespace {

constexpr double FadeSeconds = 0.2;
// A window that was hidden for long goes on where the film was.
constexpr double LongestPicture = 1.0 / 3;
constexpr double SwaySpeed = 3.2;  // radians in a second

}  // namespace

void FilmMove::Pose(float progress, double seconds) {
    // Before its begin a move rests at 0 and after its end at 1. From 0.2 to 0.6, a progress of
    // 0.4 gives 0.5 before easing.
    const float share = Easing(_ease)(std::clamp((progress - _begin) / (_end - _begin), 0.0F, 1.0F));
    Node& node = GetNode();
    node.SetAnchoredPosition(_from + (_to - _from) * share);
    node.SetLocalScale(_grows ? share : 1);
    node.SetLocalRotation(_sway * static_cast<float>(std::sin(seconds * SwaySpeed)));
}

Completion<bool> SampleFilm::Play(double seconds) {
    _close->Clicked.Subscribe(this, [this] { _isWatched.TrySet(false); });
    Start(Run(seconds));
    return _isWatched;
}

Task<> SampleFilm::Run(double length) {
    for (double time = 0; time < length && !_isWatched.IsDone(); time += co_await NextPicture()) {
        Show(time, length);
    }
    // This changes nothing if the film was closed early, since false is already set.
    _isWatched.TrySet(true);
    // The fade starts from the present alpha: closed at 0.1 seconds, the film stands at 0.5 and
    // needs 0.1 seconds more.
    for (double left = _group->Alpha() * FadeSeconds; left > 0; left -= co_await NextPicture()) {
        _group->SetAlpha(static_cast<float>(left / FadeSeconds));
    }
    GetNode().Destroy();
}

// Returns the seconds that have passed.
Task<double> SampleFilm::NextPicture() {
    const double before = RealTime();
    co_await NextFrame();
    if (_input->EscapeWentDown()) {
        // Used up here, the key does not also reach the game.
        _input->UseEscape();
        _isWatched.TrySet(false);
    }
    co_return std::min(RealTime() - before, LongestPicture);
}

void SampleFilm::Show(double time, double length) {
    const auto progress = static_cast<float>(time / length);
    _group->SetAlpha(static_cast<float>(std::min(time / FadeSeconds, 1.0)));
    _countdown->SetText(std::to_string(static_cast<int>(std::ceil(length - time))));
    _ring->SetFillAmount(1 - progress);
    for (FilmMove* move : GetNode().FindAllDown<FilmMove>(Node::Among::Active)) move->Pose(progress, time);
}

}  // namespace sdk
