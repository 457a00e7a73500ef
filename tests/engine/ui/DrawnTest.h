#pragma once

#include "engine/draw/Screen.h"
#include "engine/scene/Frame.h"
#include "engine/ui/ClipPanel.h"

#include <gtest/gtest.h>

/// A screen in memory with one panel, and a look at its pixels. Places are units from the middle.
class DrawnTest : public testing::Test {
protected:
    void SetUp() override {
        Screen::OpenHidden(Screen::DesignWidth, Screen::DesignHeight);
        Screen::SetPainter(ClipPanel::PaintAll);
        root = Node::Make("root");
        panel = root->Add<ClipPanel>();
    }
    void TearDown() override {
        root = nullptr;
        panel = nullptr;
        Screen::SetPainter({});
        Frame::EndAll();
    }

    template <class T>
    Ref<T> Make(const std::string& name, const Ref<Node>& parent, Vector2 place = {}, int depth = 0) {
        Ref<Node> node = Node::Make(name, parent);
        node->Position(place);
        Ref<T> made = node->Add<T>();
        made->Depth(depth);
        return made;
    }

    /// The pixel right of and above a place, as red, green and blue in hexadecimal digits.
    static std::string Shown(const Ref<Picture>& picture, Vector2 place) {
        Vector2 pixel = Screen::ToPixel(place);
        Color color = picture->At(static_cast<int>(pixel.x), picture->Height() - 1 - static_cast<int>(pixel.y));
        char text[8];
        auto byte = [](float part) { return static_cast<int>(part * 255 + 0.5f); };
        std::snprintf(text, sizeof text, "%02x%02x%02x", byte(color.r), byte(color.g), byte(color.b));
        return text;
    }
    static std::string Shown(Vector2 place) { return Shown(Screen::Capture(), place); }

    /// A picture of one colour.
    static Ref<Picture> Plain(int width, int height, const Color& color) {
        std::string pixels;
        for (int i = 0; i < width * height; ++i)
            for (float part : {color.r, color.g, color.b, color.a})
                pixels += static_cast<char>(std::lround(part * 255));
        return Picture::FromPixels(width, height, pixels, "plain");
    }

    Ref<Node> root;
    Ref<ClipPanel> panel;
};
