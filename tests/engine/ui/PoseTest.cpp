/*
 * Looks at pressed buttons and arriving windows through captured pixels, because the poses change
 * only what is drawn and leave the nodes alone. The shapes are white on black, so the red part of
 * a pixel tells how bright it is. Places two units inside an edge show shrinking: as soon as a
 * shape gets a little smaller, they turn black.
 */
#include "engine/ui/Pose.h"

#include "engine/draw/Picture.h"
#include "engine/ui/Image.h"
#include "engine/ui/Listener.h"
#include "tests/engine/ui/UiTest.h"

class PoseTest : public UiTest {
protected:
    Ref<Node> MakeWhite(int width, int height) {
        Ref<Node> node = Node::Make("white", panel);
        Ref<Image> image = node->Add<Image>();
        image->SetPicture(Picture::FromPixels(1, 1, "\xff\xff\xff\xff", "white"));
        image->Size(width, height);
        return node;
    }
    /// How bright the screen is there, from 0 to 1.
    static float Light(Vector2 place) {
        Ref<Picture> shown = Screen::Capture();
        Vector2 pixel = Screen::ToPixel(place);
        return shown->At(static_cast<int>(pixel.x), shown->Height() - 1 - static_cast<int>(pixel.y)).r;
    }
};

TEST_F(PoseTest, APressedButtonOnlyLooksSmallerAndDarker) {
    Ref<Node> button = MakeWhite(200, 100);
    button->Add<TouchArea>()->SetArea({0, 0, 200, 100});
    Listener::Of(button)->onClick = [this](Ref<Node>) { Hear("click"); };
    Vector2 edge{98, 0};
    Frames();
    EXPECT_EQ(Light(edge), 1);

    Press(edge);
    // The middle stays covered while the button shrinks, so here only the darkening shows.
    EXPECT_LT(Light(edge), 0.1f);
    EXPECT_LT(Light({0, 0}), 0.95f);
    EXPECT_GT(Light({0, 0}), 0.7f);
    EXPECT_EQ(button->Scale(), Vector3(1, 1, 1));
    EXPECT_EQ(button->Get<Image>()->Tint(), Color::White());

    Release();
    EXPECT_EQ(TakeHeard(), "click");
    EXPECT_EQ(Light(edge), 1);
    EXPECT_EQ(Light({0, 0}), 1);

    // A finger that has left it will not click it any more.
    Press(edge);
    // The button reaches up to 50, so at 300 the finger is outside and the pose ends before the
    // release.
    MoveTo({98, 300});
    EXPECT_EQ(Light(edge), 1);
    Release();
}

TEST_F(PoseTest, GroundsOfPagesKeepStillUnderTheFinger) {
    Ref<Node> ground = MakeWhite(700, 600);
    ground->Add<TouchArea>()->SetArea({0, 0, 700, 600});
    Listener::Of(ground);
    Press({0, 0});
    EXPECT_EQ(Light({0, 0}), 1);
    // At 700 x 600 the ground neither shrinks nor darkens, unlike the button of 200 x 100.
    EXPECT_EQ(Light({348, 0}), 1);
    Release();
}

TEST_F(PoseTest, AWindowArrivesWithAllThatItHolds) {
    Ref<Node> window = MakeWhite(400, 400);
    Ref<Node> list = Node::Make("list", window);
    list->Add<ClipPanel>()->Depth(1);
    // Wider than the window, so that at 248 only the row can be seen. It hangs in a panel of its
    // own, which has to shrink along.
    Ref<Node> row = MakeWhite(500, 40);
    row->Parent(list);
    Ref<Node> backdrop = MakeWhite(700, 40);
    backdrop->Parent(window);
    backdrop->Position({0, 300});
    window->Add<Arrival>()->backdrop = backdrop;
    Vector2 ofWindow{0, 198}, ofRow{248, 0}, ofBackdrop{348, 300};

    Frames(2);
    EXPECT_LT(Light({0, 0}), 0.9f);
    // The backdrop fades in at its full width, so its edge is lit while the window's edge is still
    // dark.
    EXPECT_GT(Light(ofBackdrop), 0);
    EXPECT_EQ(Light(ofWindow), 0);
    EXPECT_EQ(Light(ofRow), 0);
    EXPECT_EQ(window->Scale(), Vector3(1, 1, 1));
    Frames(10);
    for (Vector2 place : {Vector2{0, 0}, ofWindow, ofRow, ofBackdrop}) EXPECT_EQ(Light(place), 1);
    // More frames must not move it beyond its final look.
    Frames(10);
    EXPECT_EQ(Light(ofWindow), 1);
}
