/*
 * Shows the sample film over the game as one task, from building its template to the player's
 * return.
 */
#include "sdk/ads/AdScreen.h"

#include "engine/app/Application.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "sdk/ads/SampleFilm.h"

namespace sdk {

using namespace engine;

void EnterFilmClasses() {
    EnterClass<FilmMove>();
    EnterClass<SampleFilm>();
    EnterClass<SampleFilmCloseButton>();
}

Task<bool> DrawnAdScreen::Play(double seconds) {
    Application& application = _container.Resolve<Application>();
    const TemplateOf<SampleFilm> view = {_library.GetTemplate("services/SampleFilm")};
    SampleFilm& film = view.Create(_container);
    // A change of scene meanwhile would otherwise take the film away.
    film.GetNode().SurviveScenes();

    application.SetCovered(true);
    const Completion<bool> isWatched = film.Play(seconds);
    // This waits for the result and not for the fade, which runs on over the uncovered game.
    co_await isWatched.End();
    application.SetCovered(false);
    // The game hears of its return at the beginning of the next frame.
    co_await NextFrame();
    co_return isWatched.Get();
}

}  // namespace sdk
