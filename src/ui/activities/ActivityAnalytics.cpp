/*
 * Hands the start of showing and of hiding to the shared screen or dialog event, which builds the
 * report; the dialog pair also passes the flag for the level total.
 */
#include "ui/activities/ActivityAnalytics.h"

#include "ui/activities/ActivityEvents.h"

namespace ui {

void ScreenAnalytics::Open() {
    if (!_name.empty()) Analytics->GetEvent<ScreenEvent>().Open(_name);
}

void ScreenAnalytics::Close() {
    if (!_name.empty()) Analytics->GetEvent<ScreenEvent>().Close(_name);
}

void DialogAnalytics::Open() {
    if (!_name.empty()) Analytics->GetEvent<DialogEvent>().Open(_name, _sendTotalLevelsCompleted);
}

void DialogAnalytics::Close() {
    if (!_name.empty()) Analytics->GetEvent<DialogEvent>().Close(_name, _sendTotalLevelsCompleted);
}

}  // namespace ui
