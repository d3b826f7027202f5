#pragma once

#include <set>
#include <utility>

#include "TempFolder.h"
#include "engine/data/Files.h"
#include "engine/scene/Library.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/UiClasses.h"
#include "engine/ui/UiStage.h"
#include "ui/activities/ActivitiesInstaller.h"
#include "ui/activities/EnterActivity.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"
#include "ui/activities/SelfControlledActivity.h"

namespace ui {

// Writes down which hooks are called: "A.shown". Those in `refusing` take no data.
template <class Base>
class Recording : public Base {
public:
    inline static std::string log;
    inline static std::set<std::string> refusing;
    inline static std::function<void(const std::string& hook)> inside;
    static std::string TakeLog() { return std::exchange(log, {}); }

    bool CanOpen(const ActivityDataPtr&) override { return !refusing.contains(Name()); }
    void OnNewData(const ActivityDataPtr& data) override {
        const auto* screenData = dynamic_cast<const ScreenData*>(data.get());
        Note(screenData && screenData->IsReturning ? "returning" : "data");
    }
    void OnCreated() override { Note("created"); }
    void OnWillShow() override { Note("willShow"); }
    void OnShown() override { Note("shown"); }
    void OnWillHide() override { Note("willHide"); }
    void OnHidden() override { Note("hidden"); }
    void Dispose() override { Note("dispose"); }

    const std::string& Name() const { return this->GetNode().Name(); }

private:
    void Note(const std::string& hook) {
        const std::string entry = Name() + "." + hook;
        log += (log.empty() ? "" : " ") + entry;
        if (inside) inside(entry);
    }
};

class A : public Recording<SelfControlledScreen> {};
class B : public Recording<SelfControlledScreen> {};
class C : public Recording<SelfControlledScreen> {};
class Home final : public Recording<SelfControlledScreen> {
public:
    static constexpr ScreenMetaData MetaData{.LaunchMode = ScreenLaunchMode::PopTo};
};

// The screens and dialogs of a test on a stage. Their views fade in 0.1 seconds.
struct ActivityStage : engine::UiStage {
    engine::Tweens tweens{loop};
    const TempFolder folder;
    engine::Library library{folder.Path()};
    engine::Container container;
    IScreensManager* screens = nullptr;
    IDialogsManager* dialogs = nullptr;
    IInputBlock* block = nullptr;

    // Each activity has a view of the same name.
    explicit ActivityStage(const std::vector<std::string>& activities) {
        engine::EnterUiClasses();
        ActivitiesInstaller installer;
        engine::CreateFolder(folder / "views/activities");
        engine::WriteFile(folder / "views/activities/UIRoot.xml",
                          *engine::ReadFile("assets/views/activities/UIRoot.xml"));
        engine::WriteFile(
            folder / "views/activities/InputBlock.xml",
            "<template><node id='block'><InputBlock _canvas='#veil'/>"
            "<node id='veil' anchors='0 0 1 1'><Canvas order='10000'/><Raycaster/><Image/></node>"
            "</node></template>");
        std::string entries;
        for (const std::string& name : activities) {
            AddView(name);
            entries += "<entry _key='" + name + "' _view='" + name + "'/>";
        }
        engine::CreateFolder(folder / "settings");
        engine::WriteFile(folder / "settings/Activities.xml",
                          "<ActivitiesConfig><_activities>" + entries + "</_activities></ActivitiesConfig>");
        container.BindInstance(library);
        installer.InstallBindings(container);
        container.Start();
        screens = &container.Resolve<IScreensManager>();
        dialogs = &container.Resolve<IDialogsManager>();
        block = &container.Resolve<IInputBlock>();
    }
    ~ActivityStage() { world.Clear(); }

    void AddView(const std::string& name) {
        engine::WriteFile(folder / "views/" + name + ".xml",
                          "<template><node id='" + name +
                              "' anchors='0 0 1 1'><Canvas/><Raycaster/><CanvasGroup/>" +
                              "<FadeActivityAnimator _canvasGroup='#" + name +
                              "' _showDuration='0.1' _hideDuration='0.1'/><" + name + "/></node></template>");
    }
    void Wait(double seconds) {
        for (double time = 0; time < seconds; time += 0.02) Frame();
    }
    bool IsVisible(const char* name) { return world.FindNode(name) != nullptr; }
};

}  // namespace ui
