#pragma once

#include <memory>
#include <vector>

#include "ui/activities/IScreensManager.h"
#include "ui/activities/managers/IActivityFactory.h"

namespace ui {

class IInputBlock;

class ScreensManager final : public engine::Owner, public IScreensManager {
public:
    ScreensManager(IActivityFactory& activityFactory, IActivityVariantSelector& variantSelector,
                   IUIRootProvider& uiRootProvider, IInputBlock& inputBlock);

    using IScreensManager::IsInStack;
    using IScreensManager::Open;
    using IScreensManager::OpenAsync;
    IScreen* CurrentScreen() const override;
    ActivityType PreviousScreenType() const override { return _previousScreenType; }
    ActivityType DefaultScreenType() const override { return _defaultScreenType; }
    void SetDefaultScreenType(ActivityType type) override { _defaultScreenType = type; }
    bool IsInStack(ActivityType type) const override;
    void Open(ActivityType type, std::shared_ptr<ScreenData> data, const ScreenOpenOptions& options) override;
    engine::Task<> OpenAsync(ActivityType type, std::shared_ptr<ScreenData> data,
                             ScreenOpenOptions options) override;
    bool Back() override;

private:
    struct ScreenContext;
    using Context = std::shared_ptr<ScreenContext>;

    // What is to be opened, with all that its class says about it.
    struct Request {
        ActivityVariant variant;
        std::shared_ptr<ScreenData> data;
        ScreenOpenOptions options;
    };
    // Which of two screens is drawn on top and moves.
    enum class AnimatedScreen { None, From, To };

    Request SelectVariant(ActivityType type, std::shared_ptr<ScreenData> data,
                          ScreenOpenOptions options) const;
    engine::Task<> Run(ActivityType type, std::shared_ptr<ScreenData> data, ScreenOpenOptions options);
    engine::Task<> PushNew(Request request);
    engine::Task<> PushReference(Request request);
    engine::Task<> PopTo(Request request);
    engine::Task<> OpenDefault(Context top);
    // Returns null if the screen is not known or refuses the data.
    Context CreateScreen(const Request& request);
    Context CreateInPlaceOf(const Context& top, const Request& request);
    // Lets a screen that is open take the data. Returns false if the screen refuses it.
    static bool Renew(const ScreenContext& context, const ActivityDataPtr& data);

    engine::Task<> ChangeActiveScreen(Context from, Context to, AnimatedScreen animatedScreen,
                                      bool disposeFrom);
    // Disposes of the screen once it is nowhere in the stack any more.
    void Dispose(const Context& context);
    Context Top() const { return _screens.empty() ? nullptr : _screens.back(); }

    IActivityFactory& _activityFactory;
    IActivityVariantSelector& _variantSelector;
    IUIRootProvider& _uiRootProvider;
    IInputBlock& _inputBlock;
    // The stack of screens, of which the last is shown. One screen can be in it more than once.
    std::vector<Context> _screens;
    ActivityType _previousScreenType;
    ActivityType _defaultScreenType;
    int _transitions = 0;
};

}  // namespace ui
