/*
 * Checks when a particle effect ends and that it can be repeated exactly. Its node hangs under one
 * with a ClipPanel so that Screen::Capture() shows it.
 */
#include "engine/figure/ParticleEffect.h"

#include "engine/draw/Screen.h"
#include "engine/ui/ClipPanel.h"
#include "tests/GameTest.h"

class ParticleEffectTest : public GameTest {
public:
    Ref<Node> screen = Node::Make("screen");
    Ref<ParticleEffect> sparks;

    ParticleEffectTest() {
        screen->Add<ClipPanel>();
        sparks = Node::Make("sparks", screen)->Add<ParticleEffect>();
        sparks->burst = 50;
        sparks->rate = 0;
        sparks->duration = 0.1f;
        sparks->startLifetime = 0.5f;
    }
};

TEST_F(ParticleEffectTest, EndsWithItsLastPicture) {
    // The effect lasts 0.1 seconds but its particles live for 0.5: at 0.4 it still plays, at 0.7
    // it is over.
    sparks->Play();
    Seconds(0.4f);
    EXPECT_TRUE(sparks->Playing());
    Seconds(0.3f);
    EXPECT_FALSE(sparks->Playing());
}

TEST_F(ParticleEffectTest, LooksTheSameAgainWithoutARandomSeed) {
    sparks->randomSeed = false;
    std::vector<std::string> looks;
    for (int i = 0; i < 2; ++i) {
        sparks->Simulate(0.3f);
        looks.push_back(Screen::Capture()->EncodePng());
    }
    sparks->Simulate(0.1f);
    looks.push_back(Screen::Capture()->EncodePng());
    // Equal pictures show that Simulate() starts afresh each time. The third differs, so they are
    // not merely empty.
    EXPECT_EQ(looks[0], looks[1]);
    EXPECT_NE(looks[0], looks[2]);
}
