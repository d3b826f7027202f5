#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Template.h"

namespace engine {
class Input;
}

namespace ui {

class IThemesManager;

// Lists the pages of the gallery and the themes. A tap opens a page; the back key leaves it, or
// the page's own button of that name.
class Gallery final : public engine::Component {
public:
    struct Page {
        std::string _title;
        engine::Template _view;

        static void Fields(auto& f) {
            f("_title", &Page::_title);
            f("_view", &Page::_view);
        }
    };

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_pages", &Gallery::_pages);
        f("_index", &Gallery::_index);
        f("_list", &Gallery::_list);
        f("_entry", &Gallery::_entry);
        f.Inject(&Gallery::_container, &Gallery::_input, &Gallery::_themes);
    }

private:
    void WhenCreated() override;
    void Update() override;
    void AddEntry(const std::string& title, std::function<void()> open);
    void Open(const Page& page);
    void Close();

    std::vector<Page> _pages;
    engine::Ref<engine::Node> _index;
    engine::Ref<engine::Node> _list;
    engine::Template _entry;

    engine::Container* _container = nullptr;
    const engine::Input* _input = nullptr;
    IThemesManager* _themes = nullptr;
    engine::Ref<engine::Node> _shown;
};

}  // namespace ui
