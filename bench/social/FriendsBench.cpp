/*
 * Times the frames of a scrolling friends list, without drawing them. The screen is created from
 * its template under a canvas, its list is switched on and filled with 500 rows, and each pass
 * then shifts the content and runs a frame.
 */
#include <benchmark/benchmark.h>

#include "core/ProjectStage.h"
#include "engine/scene/Library.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DrawOrder.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Ui.h"
#include "social/friends/RemoteUser.h"
#include "social/friends/screen/FriendsList.h"

namespace social {
namespace {

// A list of 500 friends moves by 20 units a frame, to and fro: under 1 ms.
void ScrollingFriends(benchmark::State& state) {
    core::ProjectStage stage;
    engine::Node& canvas = engine::Node::Create("canvas");
    canvas.Add<engine::Canvas>();
    engine::Node& screen = stage.Get<engine::Library>()
                               .GetTemplate("social/friends/SocialScreen")
                               .Create(stage.services, &canvas);
    FriendsList& list = *screen.FindDown<FriendsList>();
    // The nodes above the list are switched on as well, since a list under an inactive parent
    // would not show.
    for (engine::Node* node = &list.GetNode(); node; node = node->Parent()) node->SetActive(true);
    std::vector<FriendsListItemModel> rows;
    for (int place = 0; place < 500; ++place)
        rows.push_back({{"Friend " + std::to_string(place), "owl", "moss"},
                        100'000 - place,
                        std::make_shared<RemoteUser>()});
    list.Init();
    list.Data.ResetItems(std::move(rows));
    stage.Wait(0.5);
    if (list.VisibleCount() == 0) return state.SkipWithError("the list shows no rows");

    float way = 20;
    for (auto _ : state) {
        const float y = list.Content()->AnchoredPosition().y;
        // The way turns at both ends: from 0 to 50,000 it takes 2,500 frames of 20 units.
        if (y <= 0 || y >= 50'000) way = y <= 0 ? 20 : -20;
        list.Content()->SetAnchoredPosition({0, y + way});
        stage.application.RunFrame(0.016);
        // Nothing is painted here, so each mesh is requested by hand to include the work of
        // building it.
        for (const auto& step : engine::Ui::Current().GetDrawOrder().Steps()) step.graphic->GetMesh();
    }
}
BENCHMARK(ScrollingFriends)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace social
