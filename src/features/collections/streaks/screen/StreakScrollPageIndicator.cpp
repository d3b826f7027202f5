/*
 * Builds one dot for each page and lights the current one; a new Init drops the old dots first.
 */
#include "features/collections/streaks/screen/StreakScrollPageIndicator.h"

namespace streaks {

void StreakScrollPageIndicator::Init(int pageCount) {
    Clear();
    for (int page = 0; page < pageCount; ++page)
        _dots.emplace_back(&_dotTemplate.Create(*_container, &GetNode()));
    SetActivePage(0);
}

void StreakScrollPageIndicator::Clear() {
    // The nodes have to go while the references can still reach them.
    for (const engine::Ref<StreakPageDot>& dot : _dots) dot->GetNode().Destroy();
    _dots.clear();
}

void StreakScrollPageIndicator::SetActivePage(int index) {
    // An index outside the pages leaves every dot inactive.
    for (int page = 0; page < std::ssize(_dots); ++page) _dots[page]->SetActive(page == index);
}

}  // namespace streaks
