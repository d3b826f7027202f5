#pragma once

#include <vector>

#include "engine/scene/Template.h"
#include "engine/ui/controls/RowSpans.h"
#include "engine/ui/controls/ScrollView.h"

namespace engine {

// The view of one item of a list, used for item after item while the list scrolls.
class ViewsHolder : public Owner {
public:
    int ItemIndex() const { return _itemIndex; }
    Node& Root() const { return *_root; }

protected:
    // Finds what the holder fills, once, after its view was made.
    virtual void CollectViews() {}

private:
    friend class ListView;
    Ref<Node> _root;
    int _itemIndex = -1;
    bool _isMeasured = true;
};

// A long list that has views only for the items in sight. It starts when its owner says so, and stands still
// while it is switched off, so that its rows can be moved by others. Items may differ in size and kind.
class ListView : public ScrollView {
public:
    static void Fields(auto& f) {
        ScrollView::Fields(f);
        f("itemTemplate", &ListView::_itemTemplate);
        f("spaceBefore", &ListView::_spaceBefore);
        f("spacing", &ListView::_spacing);
        f("spaceAfter", &ListView::_spaceAfter);
        f.Inject(&ListView::_container);
    }

    void Init();
    bool IsInitialized() const { return _isInitialized; }

    int ItemCount() const { return _spans.Count(); }
    // These give the items in sight, from the first to the last.
    int VisibleCount() const { return static_cast<int>(_shown.size()); }
    ViewsHolder& VisibleHolder(int place) const { return *_shown.at(static_cast<std::size_t>(place)); }
    // Returns null if the item is out of sight.
    ViewsHolder* HolderOf(int itemIndex) const;
    void RebindVisible();

    // Brings a point of an item to a point of the view; both from 0 at the start to 1 at the end.
    void ScrollTo(int itemIndex, float pointOfItem = 0, float pointOfView = 0);
    // The item's start stays where it is.
    void ResizeItem(int itemIndex, float size);
    float Spacing() const { return _spacing; }

    // The owner of the items calls `CheckMayChange` before each change and one of the others after it.
    // Scrolling goes on.
    void CheckMayChange() const;
    void ItemsReset(int count);
    void ItemsInserted(int index, int count);
    void ItemsRemoved(int index, int count);

protected:
    virtual Owned<ViewsHolder> CreateViewsHolder(int itemIndex) = 0;
    // Shows the item at the holder's index.
    virtual void UpdateViewsHolder(ViewsHolder& holder) = 0;
    virtual bool CanReuse(const ViewsHolder&, int /*itemIndex*/) const { return true; }
    // This is called before the holder is used for another item or put aside.
    virtual void BeforeRecycle(ViewsHolder&) {}
    virtual void BeforeDestroy(ViewsHolder&) {}
    // This is called once it is known which items are in sight. Some that were bound meanwhile may have
    // proved to be out of it, when those before them were measured.
    virtual void WhenRefreshed() {}
    // Returns the size assumed for an item that was not shown yet. By default it is the template's size.
    virtual float AssumedSize(int itemIndex) const;

    // Call this in `UpdateViewsHolder` if the item's size depends on what it shows. The size is then taken
    // from the view.
    static void MeasureLater(ViewsHolder& holder) { holder._isMeasured = false; }
    virtual float MeasuredSize(ViewsHolder& holder) const;

    // These make a new view in the list's content, and the holder for it.
    Node& CreateView(const Template& view) { return view.Create(*_container, Content()); }
    template <class Holder>
    Owned<Holder> MakeHolder(Node& root) {
        auto holder = MakeOwned<Holder>();
        holder->ViewsHolder::_root = &root;
        static_cast<ViewsHolder&>(*holder).CollectViews();
        return holder;
    }
    const Template& ItemTemplate() const { return _itemTemplate; }
    Axis Direction() const { return Scrolls(Axis::Vertical) ? Axis::Vertical : Axis::Horizontal; }

    void WhenScrolled() override { Refresh(); }
    void WhenEnabled() override { _isStale = true; }
    void WhenDestroyed() override;
    void LateUpdate() override;

private:
    void Refresh();
    void ShowRowsInSight();
    void Recycle(std::size_t place);
    void Bind(ViewsHolder& holder, int itemIndex);
    Owned<ViewsHolder> TakeHolder(int itemIndex);
    bool MeasureNewRows(const ViewsHolder* still);
    void PlaceRows();

    // Returns how far the content's start lies before that of the view.
    float ScrolledBy() const;
    void SetScrolledBy(float distance);
    std::vector<float> AssumedSizes(int index, int count) const;

    Template _itemTemplate;
    float _spaceBefore = 0;
    float _spacing = 0;
    float _spaceAfter = 0;
    Container* _container = nullptr;

    RowSpans _spans;
    std::vector<Owned<ViewsHolder>> _shown;  // by item
    std::vector<Owned<ViewsHolder>> _spare;
    bool _isInitialized = false;
    bool _isStale = false;
    bool _isRefreshing = false;
};

// The items of a list. Whatever is done to them shows at once.
template <class Model>
class ListData {
public:
    explicit ListData(ListView& list) : _list(list) {}

    const std::vector<Model>& Items() const { return _items; }
    int Count() const { return static_cast<int>(_items.size()); }
    Model& operator[](int index) { return _items.at(static_cast<std::size_t>(index)); }

    void ResetItems(std::vector<Model> items) {
        _list.CheckMayChange();
        _items = std::move(items);
        _list.ItemsReset(Count());
    }
    void InsertItems(int index, std::vector<Model> items) {
        _list.CheckMayChange();
        _items.insert(_items.begin() + index, std::move_iterator(items.begin()),
                      std::move_iterator(items.end()));
        _list.ItemsInserted(index, static_cast<int>(items.size()));
    }
    void RemoveItems(int index, int count) {
        _list.CheckMayChange();
        _items.erase(_items.begin() + index, _items.begin() + index + count);
        _list.ItemsRemoved(index, count);
    }

private:
    ListView& _list;
    std::vector<Model> _items;
};

}  // namespace engine
