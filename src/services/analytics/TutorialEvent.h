/*
 * Builds one kind of BI record for tutorial steps, told apart by its action; Show and Close both
 * go through Send.
 */
#pragma once

#include "services/analytics/AnalyticEvent.h"

namespace analytics {

// Reports a step in a chain of explanations that the game gives.
class TutorialEvent final : public AnalyticEvent {
public:
    explicit TutorialEvent(IAnalyticsManager& analyticsManager) : AnalyticEvent(analyticsManager) {}

    void Show(const std::string& chain, const std::string& element) const { Send("show", chain, element); }
    void Close(const std::string& chain, const std::string& element) const { Send("close", chain, element); }
    // Open to callers too, so that an action other than "show" or "close" can be reported with the
    // same three fields.
    void Send(const std::string& action, const std::string& chain, const std::string& element) const {
        Report(EventData("tutorial", AnalyticsType::BI)
                   .Add("action", action)
                   .Add("chain", chain)
                   .Add("element", element));
    }
};

}  // namespace analytics
