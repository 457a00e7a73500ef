/*
 * Plays numbered sprite names in turn and checks which one the sprite shows frame by frame. The
 * fixture gives one node a sprite, an atlas and an animation, and Watch records the shown numbers
 * as text. At 30 pictures a second and 60 frames a second a picture stays for two frames, which is
 * the pattern in the expected strings.
 */
#include "engine/ui/SpriteAnimation.h"
#include "tests/engine/ui/UiTest.h"

namespace {
class SpriteAnimationTest : public UiTest {
protected:
    void SetUp() override {
        UiTest::SetUp();
        Ref<Node> node = Node::Make("node", panel);
        sprite = node->Add<Sprite>();
        // The sizes 1 to 4 tell the pictures apart by their width as well.
        sprite->SetAtlas(Atlas::Make(Picture::FromPixels(8, 8, std::string(256, 'x'), "picture"),
                                     "run1\t0 0 1 1\nrun2\t0 0 2 2\nrun10\t0 0 3 3\nidle1\t0 0 4 4\n", "atlas"));
        animation = node->Add<SpriteAnimation>();
        animation->namePrefix = "run";
        animation->framesPerSecond = 30;
    }
    void TearDown() override {
        sprite = nullptr;
        animation = nullptr;
        UiTest::TearDown();
    }
    /// What is shown in each of the next frames.
    std::string Watch(int frames) {
        std::string seen;
        while (frames-- > 0) {
            Frames();
            // Cuts off the three letters of "run", so it suits names with that prefix.
            seen += sprite->SpriteName().substr(3) + " ";
        }
        return seen;
    }

    Ref<Sprite> sprite;
    Ref<SpriteAnimation> animation;
};

TEST_F(SpriteAnimationTest, LoopsInNaturalOrder) {
    animation->ResetToBeginning();
    EXPECT_EQ(sprite->SpriteName(), "run1");
    // The first picture appears once because the reset had already shown it. Sorted as plain text,
    // run10 would come before run2.
    EXPECT_EQ(Watch(7), "1 2 2 10 10 1 1 ");
    EXPECT_EQ(sprite->Width(), 1);
    animation->Pause();
    EXPECT_EQ(Watch(3), "1 1 1 ");
    animation->namePrefix = "idle";
    animation->Play();
    Frames(2);
    EXPECT_EQ(sprite->SpriteName(), "idle1");
}

TEST_F(SpriteAnimationTest, EndsAtItsLastFrameAndBeginsAnew) {
    animation->loop = false;
    animation->ResetToBeginning();
    EXPECT_EQ(Watch(7), "1 2 2 10 10 10 10 ");
    EXPECT_FALSE(animation->IsPlaying());
    // Playing again after the end starts from the first picture at once, before another frame has
    // passed.
    animation->Play();
    EXPECT_EQ(sprite->SpriteName(), "run1");
    EXPECT_TRUE(animation->IsPlaying());
}
}
