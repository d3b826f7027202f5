/*
 * Enters the scene classes of the debug screen, then binds its general sections and the listener
 * that marks testers. The sections share the interface ICheatsBuilder, through which
 * CheatScreenBuilder receives them all together.
 */
#include "tools/debug/CheatsInstaller.h"

#include "engine/scene/EnterClass.h"
#include "tools/debug/CheatsListener.h"
#include "tools/debug/OpenTestScreenButton.h"
#include "tools/debug/screen/CheatScreenView.h"
#include "tools/debug/sections/CrashlyticsTestCheats.h"
#include "tools/debug/sections/DefaultCheatsBuilder.h"
#include "tools/debug/sections/LevelCheatsBuilder.h"
#include "tools/debug/sections/ServicesCheats.h"
#include "tools/debug/sections/TimeProviderCheatsBuilder.h"

namespace cheats {

void CheatsInstaller::InstallBindings(engine::Container& container) {
    EnterCheatScreenClasses();
    engine::EnterClass<OpenTestScreenButton>();

    // CheatScreenBuilder sorts the sections by their Order, so the order of these lines can matter
    // at most between equal values.
    container.Bind<DefaultCheatsBuilder>().As<ICheatsBuilder>();
    container.Bind<LevelCheatsBuilder>().As<ICheatsBuilder>();
    container.Bind<TimeProviderCheatsBuilder>().As<ICheatsBuilder>();
    container.Bind<CrashlyticsTestCheats>().As<ICheatsBuilder>();
    container.Bind<KeywordCheatsBuilder>().As<ICheatsBuilder>();
    container.Bind<FirebaseCheatsBuilder>().As<ICheatsBuilder>();
    container.Bind<CheatsListener>().As<core::IAppLoadedListener>();
}

}  // namespace cheats
