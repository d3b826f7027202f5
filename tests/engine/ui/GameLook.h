/*
 * Fills a canvas with a fixed game screen of images and labels, once, in the constructor. Build
 * sets the header, the board, the tools and the digit keys, and gets each part through AddImage or
 * AddText, which put it on a node made by Place. The parts are siblings, and later ones are drawn
 * above earlier ones, so the order of the calls is the order of the layers.
 */
#pragma once

#include <string>
#include <string_view>

#include "engine/render/Sprite.h"
#include "engine/scene/Node.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace engine {

// Draws a game in progress, with all its candidates: about the busiest screen there is. Places are counted
// from the upper left corner, as in the drafts of the screens.
class GameLook {
public:
    explicit GameLook(Node& canvas) : _canvas(canvas) { Build(); }

    // Set while the constructor runs, so that the time can be changed later. The label belongs to
    // a node below the canvas and must not be used after that node is gone.
    Label* clock = nullptr;

private:
    // A text that makes no colour throws here, so a mistyped constant shows as soon as the screen
    // is built.
    static Color Hex(std::string_view hex) { return Color::FromHex(hex).value(); }

    // Anchor and pivot both lie in the upper left corner. As y grows upwards in the tree, it is
    // negated: a part at y = 28 is placed at -28.
    Node& Place(float x, float y, float width, float height) {
        Node& node = Node::Create("part", &_canvas);
        node.SetAnchors({0, 1});
        node.SetPivot({0, 1});
        node.SetAnchoredPosition({x, -y});
        node.SetSizeDelta({width, height});
        return node;
    }
    Image& AddImage(float x, float y, float width, float height, std::string_view sprite,
                    std::string_view color) {
        Image& image = Place(x, y, width, height).Add<Image>();
        // An empty name leaves the image without a sprite, as for the cells and lines of the
        // board.
        if (!sprite.empty()) image.SetSprite(Sprites::Shared().Find(sprite));
        image.SetColor(Hex(color));
        return image;
    }
    Label& AddText(float x, float y, float width, float height, std::string_view text, std::string_view style,
                   std::string_view color) {
        Label& label = Place(x, y, width, height).Add<Label>();
        label.SetText(text);
        label.SetStyle(style);
        label.SetColor(Hex(color));
        // The two calls pick different overloads by their enum, so one does not undo the other,
        // and a caller can still change the horizontal one.
        label.SetAlignment(HorizontalAlignment::Center);
        label.SetAlignment(VerticalAlignment::Capitals);
        return label;
    }
    void AddTile(float x, float y, float width, float height, std::string_view sprite) {
        // The same shape, 4 lower and darker, serves as an edge. It must come first to lie under
        // the face.
        AddImage(x, y + 4, width, height, sprite, "D9D0BD");
        AddImage(x, y, width, height, sprite, "FFFEFA");
    }

    void Build() {
        AddTile(24, 28, 72, 68, "round-20");
        AddImage(40, 44, 40, 40, "icon-arrow-left", Ink);
        AddTile(220, 28, 200, 68, "round-20");
        clock = &AddText(246, 28, 100, 72, "07:42", "timer", Ink);
        AddImage(348, 48, 32, 32, "icon-pause", "0E7C6B");
        AddTile(544, 28, 72, 68, "round-20");
        AddImage(560, 44, 40, 40, "icon-settings", Ink);
        AddText(24, 124, 200, 44, "Hard", "heading", Ink).SetAlignment(HorizontalAlignment::Left);
        // Hearts stand 44 apart, at 491, 535 and 579; the third has the pale colour of a lost one.
        for (int i = 0; i < 3; ++i) {
            AddImage(static_cast<float>(491 + 44 * i), 128, 36, 36, "icon-heart-full",
                     i < 2 ? "DB5546" : "D9CDBB");
        }
        BuildBoard();
        constexpr const char* tools[] = {"icon-undo", "icon-erase", "icon-notes", "icon-notes-all",
                                         "icon-hint"};
        constexpr const char* names[] = {"Undo", "Erase", "Notes", "All notes", "Hint"};
        for (int i = 0; i < 5; ++i) {
            // Tiles are 108 wide with gaps of 13, so the fifth begins at 508 and ends at 616. The
            // icon of 40 is centred by the 34 on each side.
            const float x = static_cast<float>(24 + 121 * i);
            AddTile(x, 804, 108, 96, "round-20");
            AddImage(x + 34, 818, 40, 40, tools[i], Ink);
            AddText(x, 860, 108, 26, names[i], "caption", Ink);
        }
        for (int i = 0; i < 9; ++i) {
            // Keys are 60 wide with gaps of 6; the ninth begins at 554.
            const float x = static_cast<float>(26 + 66 * i);
            AddTile(x, 932, 60, 112, "round-14");
            AddText(x, 948, 60, 56, std::to_string(i + 1), "digit.key", "0B6B5C");
            AddText(x, 1004, 60, 26, "5", "caption", "665C6E");
        }
    }

    void BuildBoard() {
        constexpr float left = 24, top = 184;
        // Gives the offset of a row or column: 64 for a cell and 1 for the line after it, plus 1
        // more for each bold line passed. Cell 2 begins at 132 and ends at 196, and cell 3 begins
        // at 2 + 195 + 1 = 198, leaving 2 for the bold line.
        const auto at = [](int i) { return static_cast<float>(2 + 65 * i + i / 3); };
        for (int row = 0; row < 9; ++row) {
            for (int column = 0; column < 9; ++column) {
                const float x = left + at(column), y = top + at(row);
                AddImage(x, y, 64, 64, "", row == 4 || column == 4 ? "F0EADC" : "FFFFFF");
                // Shifts each row by 3 and each band of three rows by 1 more, so no digit repeats
                // in a row, column or block: row 0 begins with 1, row 1 with 4, row 3 with 2.
                const int digit = (row * 3 + row / 3 + column) % 9 + 1;
                // True for 21 of the 81 cells. The other 60 get nine notes each, which makes 540
                // labels and most of the load of this screen.
                if ((row + column) % 4 == 0) {
                    AddText(x, y, 64, 64, std::to_string(digit), "digit.given",
                            column % 3 == 0 ? "0B6B5C" : Ink);
                    continue;
                }
                // Notes stand in three rows of three, 20 apart: the sixth has the index 5 and goes
                // to column 2, row 1, at x + 42 and y + 22.
                for (int note = 0; note < 9; ++note) {
                    AddText(x + 2 + static_cast<float>(20 * (note % 3)),
                            y + 2 + static_cast<float>(20 * (note / 3)), 20, 20, std::to_string(note + 1),
                            "digit.note", "665C6E");
                }
            }
        }
        for (int i = 1; i < 9; ++i) {
            const bool isBold = i % 3 == 0;
            // The line ends where cell i begins, so it fills the gap before it: for i = 3 it runs
            // from 196 to 198, for i = 1 from 66 to 67.
            const float width = isBold ? 2 : 1, offset = at(i) - width;
            const char* color = isBold ? "5A5064" : "D9D0BD";
            AddImage(left + offset, top + 2, width, 588, "", color);
            AddImage(left + 2, top + offset, 588, width, "", color);
        }
        // Comes last so that the frame covers the ends of the lines, and reaches beyond the upper
        // left corner of the board by 1.
        AddImage(left - 1, top - 1, 594, 594, "ring-10-3", "4A4154");
    }

    static constexpr const char* Ink = "2B2531";
    Node& _canvas;
};

}  // namespace engine
