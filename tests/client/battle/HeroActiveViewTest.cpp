/*
 * Builds the view of each hero in the table in turn and checks that its figure has a picture,
 * starts in Idle and changes to five other animations.
 */
#include "client/battle/HeroActiveView.h"
#include "client/config/StaticDataPool.h"
#include "engine/figure/Figure.h"
#include "tests/client/hero/HeroesTest.h"

using HeroActiveViewTest = HeroesTest;

TEST_F(HeroActiveViewTest, PlaysEveryHeroFromTheFilesThatShip) {
    for (const Ref<StaticHeroVo>& row : *Tables().staticHeroPool->datapool) {
        SCOPED_TRACE(row->icon);
        Ref<HeroActiveView> view = Make<HeroActiveView>(Panels().center);
        view->Create(row->templeteId, 0, 0);
        // The lines below use the figure, so the first hero without one ends the test.
        ASSERT_TRUE(view->armatureComponent);
        EXPECT_TRUE(view->armatureComponent->picture);
        EXPECT_EQ(view->armatureComponent->Playing(), "Idle");
        for (const char* animation : {"Attack01", "Attack02", "BeAttack", "Dead", "Run"}) {
            view->ChangeAnimate(animation, 1);
            EXPECT_EQ(view->armatureComponent->Playing(), animation);
        }
        view->Destroy();
    }
}
