/*
 * Sets up a level in play with the row of tools, for tests that look at single buttons. A test
 * hands over its own bindings, which are added after the common ones, and fetches its button with
 * FromTools. HeldVideos keeps the callback of a video until the test ends it, and FixedRecord
 * supplies statistics that the test can set. Leave and Return take the level through the calls it
 * gets when it goes off the screen and comes back.
 */
#pragma once

#include "data/FixedConfig.h"
#include "data/settings/ResourceSettings.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "data/storage/GenericStorage.h"
#include "engine/ui/CanvasGroup.h"
#include "game/panel/PanelStage.h"
#include "game/tools/ResourceButton.h"
#include "sdk/device/DeviceFacts.h"
#include "services/ads/AdWatcher.h"
#include "ui/themes/StyleSwitch.h"

namespace game {

// Returns what the badge of a tool says.
inline std::string BadgeOf(const ResourceButton& button) {
    // The text badge goes first: the video view counts only while the text's background is
    // switched off. A text "3" on style 1 gives "3 in style 1", and an empty result means that
    // neither badge is there.
    if (!button.TextBackground().GetNode().IsActiveInItself()) {
        if (!button.AdsAvailableView().GetNode().IsActiveInItself()) return "";
        return button.AdsAvailableView().Alpha() == 1 ? "video" : "no video";
    }
    return button.Text().GetText() + " in style " + std::to_string(button.TextBackground().Style());
}

// A player who has played so many levels.
struct FixedRecord final : statistics::IStatisticsManager {
    struct Levels final : statistics::IStatisticsProvider, statistics::ILevelStatistics {
        std::int64_t StartedCount() const override { return started; }
        std::int64_t FinishedCount() const override { return finished; }
        std::int64_t ActiveCount() const override { return 0; }
        std::int64_t PerfectWinsCount() const override { return 0; }
        int WinPercentage() const override { return 0; }
        std::int64_t BestStreak() const override { return 0; }
        std::int64_t BestTime() const override { return 0; }
        std::int64_t started = 2;
        std::int64_t finished = 0;
    };
    void* Find(engine::PartType type) override {
        // The same levels object is offered for whatever part is asked for, and type.cast decides
        // what comes of it. The cast starts from the provider base, since Levels has two bases.
        return type.cast(static_cast<statistics::IStatisticsProvider*>(&levels));
    }
    void* FindWhere(const Match&) override { return nullptr; }
    Levels levels;
};

// There is a video, and the test says how it ends.
struct HeldVideos final : ads::AdWatcherFactory {
    struct Watcher final : ads::AdWatcher {
        explicit Watcher(HeldVideos& videos) : videos(videos) {}
        bool IsAvailable() const override { return true; }
        // Raised within the call, so a listener must be attached before Start to hear of it.
        void Start() override { AvailabilityChanged.Raise(true); }
        void Dispose() override {}
        // The callback is only kept. A second Show before End replaces the first one's callback,
        // as the watchers of one factory share it.
        void Show(std::function<void(bool)> onResult) override { videos.end = std::move(onResult); }
        void ShowAndWait(std::function<void(bool)> onResult) override { Show(std::move(onResult)); }
        HeldVideos& videos;
    };
    // The watcher refers back to this factory, which therefore has to outlive it.
    engine::Owned<ads::AdWatcher> For(std::string_view placement) override {
        lastPlacement = placement;
        return engine::MakeOwned<Watcher>(*this);
    }
    // The field is emptied before the callback runs, so a callback that shows the next video does
    // not lose the new one. Needs a Show before it: calling an empty std::function throws.
    void End(bool isRewarded) { std::exchange(end, nullptr)(isRewarded); }

    std::string lastPlacement;
    std::function<void(bool)> end;
};

// A level in play with board, keys and the row of tools.
struct ToolsStage : PanelStage {
    // Bind is static and gets nothing but the scope, so the test's function reaches it through a
    // static field. The comma expression sets that field before the constructor of PanelStage runs
    // and then yields the address of Bind.
    ToolsStage(const std::string& level, void (*bindTools)(engine::Container& scope))
        : PanelStage(level, (bindMore = bindTools, &Bind)) {}

    static void Bind(engine::Container& scope) {
        PanelStage::Bind(scope);
        scope.Bind<sdk::DeviceFacts>();
        scope.Bind<data::GenericStorage>().As<data::ISaveSource>();
        scope.Bind<HeldVideos>().As<ads::AdWatcherFactory>().AsSelf();
        scope.Bind<data::FixedConfig<data::ResourceSettings>>()
            .As<data::IConfigProvider<data::ResourceSettings>>()
            .AsSelf();
        bindMore(scope);
    }
    // One of the buttons in the row.
    template <class Button>
    static auto FromTools(const char* name) {
        return [name](engine::Container& scope) {
            engine::Node& root = *engine::World::Current().FindNode("root");
            engine::Node* tools = root.FindNode("tools");
            if (!tools) {
                tools =
                    &scope.Resolve<engine::Library>().GetTemplate("game/tools/Tools").Create(scope, &root);
                tools->SetAnchoredPosition({0, 400});
            }
            return tools->FindNode(name)->Find<Button>();
        };
    }

    // The level leaves the screen, so that it can come again with other settings.
    void Leave() {
        // The level is stopped before its services are disabled. Return goes the other way round
        // and enables them before the level starts.
        context->Stopped();
        for (IGameService* service : scope.ResolveAll<IGameService>()) service->Disable(*context);
    }
    void Return() {
        for (IGameService* service : scope.ResolveAll<IGameService>()) service->Enable(*context);
        context->Initialized();
        context->Started();
    }

    data::GenericStorage& Storage() { return scope.Resolve<data::IDatabase>().Get<data::GenericStorage>(); }
    HeldVideos& Videos() { return scope.Resolve<HeldVideos>(); }
    // Empties the list, so that the next call returns just what was reported in between.
    std::vector<std::string> TakeEvents() {
        return std::exchange(scope.Resolve<HeardAnalytics>().events, {});
    }
    // Shared by all stages: each new one overwrites it, and it must not be null when Bind runs.
    static inline void (*bindMore)(engine::Container& scope) = nullptr;
};

}  // namespace game
