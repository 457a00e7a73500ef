/*
 * Instantiates the template blocks without a running game, to show that they work without values
 * and that the sprites they name exist in their atlases.
 */
#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/storage/Files.h"
#include "tests/GameTest.h"
#include "tests/Thrown.h"

class BlocksTest : public GameTest {};

TEST_F(BlocksTest, EachCanBeUsedWithoutAnyValues) {
    Thrown::Allow("empty reference to");  // the services that the game's components ask for do not run here
    // The list comes from the folder itself, so a new block is tested without being added here.
    // The check for an empty list keeps a wrong path from passing unnoticed.
    std::vector<std::string> blocks = Files::List(Resources::Folder() + "/blocks", Files::Depth::OneFolder);
    EXPECT_FALSE(blocks.empty());
    for (const std::string& file : blocks) {
        std::string block = file.substr(0, file.rfind('.'));
        EXPECT_NO_THROW(Template::Read("used: " + block, "Test.ui")->Instantiate(nullptr)) << block;
    }
}

TEST_F(BlocksTest, EverySpriteThatTheyNameIsDrawn) {
    // Values such as color, icon or rarity can change which sprite is named, hence the chosen
    // variants.
    for (const char* use :
         {"Button", "Button color=grey", "RoundButton sign=close", "IconButton icon=mail", "Window title=灯", "Page",
          "Dialog close=yes", "Card look=inset", "Cell rarity=hongtz", "Badge", "Filling color=red"}) {
        Ref<Node> node = Template::Read(std::string("used: ") + use, "Test.ui")->Instantiate(nullptr);
        for (const Ref<Sprite>& sprite : *node->GetBelow<Sprite>())
            EXPECT_TRUE(sprite->GetAtlas() && sprite->GetAtlas()->Find(sprite->SpriteName()))
                << use << ": " << sprite->SpriteName();
    }
}
