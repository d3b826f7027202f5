/*
 * Shows a long list with few views: the spans hold a size for each item, and only rows in sight
 * have a holder in `_shown`, sorted by item; unused ones wait in `_spare`. Changes of the items,
 * scrolling and resizing end in `Refresh`, which recycles rows that left, binds holders to new
 * ones, measures those that asked for it, repeats while sizes change, and then places the rows.
 * Before `Init`, or while the list is off, a refresh only marks the list as stale, and
 * `LateUpdate` catches up.
 */
#include "engine/ui/controls/ListView.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/base/Log.h"
#include "engine/scene/Node.h"
#include "engine/ui/Layout.h"

namespace engine {
namespace {

// Rows that turn out smaller than assumed bring others into sight, which are measured in turn.
constexpr int MostPasses = 8;

}  // namespace

void ListView::Init() {
    if (_isInitialized) return;
    if (!Content()) throw std::logic_error("the list has no content to put its rows into");
    _isInitialized = true;
    _spans.SetSpaces(_spaceBefore, _spacing, _spaceAfter);
    // The content's start keeps its place when its length changes.
    const bool isColumn = Direction() == Axis::Vertical;
    Vector2 pivot = Content()->Pivot();
    At(pivot, Direction()) = isColumn ? 1 : 0;
    Content()->SetPivot(pivot);
    Content()->SetInset(isColumn ? Edge::Top : Edge::Left, 0, _spans.Length());
    Refresh();
}

ViewsHolder* ListView::HolderOf(int itemIndex) const {
    const auto found = std::ranges::find(_shown, itemIndex, &ViewsHolder::_itemIndex);
    return found == _shown.end() ? nullptr : found->get();
}

float ListView::AssumedSize(int) const {
    return At(_itemTemplate.Model().Size(), Direction());
}

std::vector<float> ListView::AssumedSizes(int index, int count) const {
    std::vector<float> sizes;
    for (int i = index; i < index + count; ++i) sizes.push_back(AssumedSize(i));
    return sizes;
}

void ListView::ItemsReset(int count) {
    while (!_shown.empty()) Recycle(_shown.size() - 1);
    _spans.Clear();
    _spans.Insert(0, AssumedSizes(0, count));
    Refresh();
}

void ListView::ItemsInserted(int index, int count) {
    // The owner's items must have changed already, since an overriding `AssumedSize` is asked
    // about the new indices.
    _spans.Insert(index, AssumedSizes(index, count));
    for (const auto& holder : _shown) {
        // Rows keep their views and only change their index: with 2 items inserted at 3, the row
        // of item 3 becomes that of item 5.
        if (holder->_itemIndex >= index) holder->_itemIndex += count;
    }
    Refresh();
}

void ListView::ItemsRemoved(int index, int count) {
    _spans.Remove(index, count);
    // This runs backwards because `Recycle` erases the place and would shift rows still to be
    // visited. Removing 2 items at 3 recycles the rows of 3 and 4, and 5 becomes 3.
    for (std::size_t place = _shown.size(); place-- > 0;) {
        int& item = _shown[place]->_itemIndex;
        if (item >= index + count) {
            item -= count;
        } else if (item >= index) {
            Recycle(place);
        }
    }
    Refresh();
}

void ListView::RebindVisible() {
    for (const auto& holder : _shown) {
        BeforeRecycle(*holder);
        Bind(*holder, holder->_itemIndex);
    }
    Refresh();
}

void ListView::ResizeItem(int itemIndex, float size) {
    _spans.SetSize(itemIndex, size);
    Refresh();
}

void ListView::ScrollTo(int itemIndex, float pointOfItem, float pointOfView) {
    if (!Content()) return;
    // Rows that come into sight may turn out larger or smaller, which moves the target.
    for (int pass = 0; pass < MostPasses; ++pass) {
        const float view = ViewStretch(Direction()).Length();
        // For an item of size 100 that starts at 1000, a view of 300 and both points at 0.5, the
        // aim is 1000 + 50 - 150 = 900.
        const float aim = _spans.Start(itemIndex) + _spans.Size(itemIndex) * pointOfItem - view * pointOfView;
        const float target = std::clamp(aim, 0.0F, std::max(0.0F, _spans.Length() - view));
        if (pass > 0 && std::abs(target - ScrolledBy()) < 0.01F) return;
        Content()->SetSize(Direction(), _spans.Length());
        SetScrolledBy(target);
        Refresh();
    }
}

float ListView::ScrolledBy() const {
    const Stretch view = ViewStretch(Direction());
    const Stretch content = ContentStretch(Direction());
    return Direction() == Axis::Vertical ? content.high - view.high : view.low - content.low;
}

void ListView::SetScrolledBy(float distance) {
    const float way = distance - ScrolledBy();
    // Scrolling on moves a column up, towards larger y, but a horizontal list to the left, towards
    // smaller x.
    MoveContent(Direction(), Direction() == Axis::Vertical ? way : -way);
}

void ListView::LateUpdate() {
    if (_isStale) Refresh();
    ScrollView::LateUpdate();
}

void ListView::CheckMayChange() const {
    // `Refresh` asks this, too, so a callback that changes the items during a refresh gets the
    // exception. If it leaves `UpdateViewsHolder`, `Bind` logs it.
    if (_isRefreshing) throw std::logic_error("a list cannot change while it shows its items");
}

void ListView::Refresh() {
    CheckMayChange();
    _isStale = !_isInitialized || !IsActive() || !Content();
    if (_isStale) return;
    // The destructor clears the flag even when a callback throws; otherwise the list would refuse
    // later changes.
    const struct Refreshing {
        bool& isOn;
        explicit Refreshing(bool& flag) : isOn(flag) { isOn = true; }
        ~Refreshing() { isOn = false; }
    } refreshing(_isRefreshing);
    ShowRowsInSight();
    WhenRefreshed();
}

void ListView::ShowRowsInSight() {
    // The first row that stays in sight must not jump when rows before it get their true size.
    const ViewsHolder* still = nullptr;
    for (int pass = 0; pass < MostPasses; ++pass) {
        // This must be read before the length changes. Content that was already beyond its resting
        // range, or is held, is not pulled back here.
        const bool wasAtRest =
            RestingPlaces(Direction()).Excess(At(Content()->AnchoredPosition(), Direction())) == 0;
        Content()->SetSize(Direction(), _spans.Length());
        if (wasAtRest && !Motion(Direction()).IsHeld()) {
            const float position = At(Content()->AnchoredPosition(), Direction());
            MoveContent(Direction(), -RestingPlaces(Direction()).Excess(position));
        }

        const float from = ScrolledBy();
        const RowSpans::Rows rows = _spans.Between(from, from + ViewStretch(Direction()).Length());
        // Rows out of sight are recycled first, so that their holders can serve the new rows
        // below.
        for (std::size_t place = _shown.size(); place-- > 0;) {
            if (!rows.Contains(_shown[place]->_itemIndex)) Recycle(place);
        }
        if (pass == 0 && !_shown.empty()) still = _shown.front().get();
        for (int item = rows.first; item < rows.end; ++item) {
            const auto place = static_cast<std::size_t>(item - rows.first);
            // This leaves `_shown` sorted and without gaps: for rows 4 to 7 with 5 and 6 shown, 4
            // goes in at place 0 and 7 at place 3.
            if (place < _shown.size() && _shown[place]->_itemIndex == item) continue;
            _shown.insert(_shown.begin() + static_cast<std::ptrdiff_t>(place), TakeHolder(item));
            Bind(*_shown[place], item);
        }
        if (!MeasureNewRows(still)) break;
    }
    // Spare holders are switched off only now, so one that was reused during this refresh is not
    // turned off and on again.
    for (const auto& holder : _spare) holder->Root().SetActive(false);
    PlaceRows();
}

Owned<ViewsHolder> ListView::TakeHolder(int itemIndex) {
    const auto found =
        std::ranges::find_if(_spare, [&](const auto& holder) { return CanReuse(*holder, itemIndex); });
    if (found == _spare.end()) return CreateViewsHolder(itemIndex);
    Owned<ViewsHolder> holder = std::move(*found);
    _spare.erase(found);
    return holder;
}

void ListView::Bind(ViewsHolder& holder, int itemIndex) {
    holder._itemIndex = itemIndex;
    // This comes before the update, in which `MeasureLater` may clear it.
    holder._isMeasured = true;
    holder.Root().SetActive(true);
    try {
        UpdateViewsHolder(holder);
    } catch (...) {
        LogException(std::current_exception(),
                     "an item of the list '" + GetNode().Name() + "' cannot be shown");
    }
}

void ListView::Recycle(std::size_t place) {
    BeforeRecycle(*_shown[place]);
    _shown[place]->_itemIndex = -1;
    _spare.push_back(std::move(_shown[place]));
    _shown.erase(_shown.begin() + static_cast<std::ptrdiff_t>(place));
}

float ListView::MeasuredSize(ViewsHolder& holder) const {
    Layout::Rebuild(holder.Root());
    return At(holder.Root().Size(), Direction());
}

bool ListView::MeasureNewRows(const ViewsHolder* still) {
    bool isChanged = false;
    for (const auto& holder : _shown) {
        if (holder->_isMeasured) continue;
        holder->_isMeasured = true;
        const int item = holder->_itemIndex;
        const float difference = MeasuredSize(*holder) - _spans.Size(item);
        if (std::abs(difference) < 0.01F) continue;
        isChanged = true;
        _spans.SetSize(item, _spans.Size(item) + difference);
        // A row before the still one that grows from 40 to 60 would push it on by 20, so the list
        // scrolls by 20 as well.
        if (still && item < still->_itemIndex) SetScrolledBy(ScrolledBy() + difference);
    }
    return isChanged;
}

void ListView::PlaceRows() {
    const Edge start = Direction() == Axis::Vertical ? Edge::Top : Edge::Left;
    for (const auto& holder : _shown) {
        const int item = holder->_itemIndex;
        holder->Root().SetInset(start, _spans.Start(item), _spans.Size(item));
    }
}

void ListView::WhenDestroyed() {
    // Shown and spare holders all get the call before any of them is released.
    for (const auto& holder : _shown) BeforeDestroy(*holder);
    for (const auto& holder : _spare) BeforeDestroy(*holder);
    _shown.clear();
    _spare.clear();
}

}  // namespace engine
