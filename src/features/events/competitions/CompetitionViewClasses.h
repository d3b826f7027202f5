#pragma once

namespace events {

// Lets views name the components, screens and dialogs of the competitions.
void EnterCompetitionViewClasses();

}  // namespace events
