#include "engine/figure/Figure.h"

#include "engine/assets/Resources.h"
#include "engine/assets/TemplateText.h"
#include "tests/GameTest.h"

namespace {
class FigureTest : public GameTest {
public:
    Ref<Figure> figure = Node::Make("figure")->Add<Figure>();
    std::vector<std::string> told;

    FigureTest() {
        figure->data = FigureData::Read(R"(puppet:
    bones:
        body: at=10,20
            hand: at=30,0
    Wave: length=1 events="0.5:hello"
        body: rotation="0:0 1:90"
    Nod: length=0.5
        body: y="0:0 0.5:10"
)",
                                        "puppet");
        figure->AddListener([this](std::string what) { told.push_back(what); });
    }
};
}

TEST_F(FigureTest, PlaysOneAfterTheOther) {
    EXPECT_TRUE(figure->Play("Wave", false));
    EXPECT_TRUE(figure->Queue("Nod", true));
    EXPECT_FALSE(figure->Queue("Dance", true));
    Seconds(1.1f);
    EXPECT_EQ(figure->Playing(), "Nod");
    EXPECT_EQ(told, (std::vector<std::string>{"start", "hello", "complete", "end", "start"}));
    told.clear();
    Seconds(1);
    EXPECT_EQ(told, (std::vector<std::string>{"complete", "complete"})) << "each round of a loop ends";
    figure->Play("Wave", false);
    EXPECT_EQ(told.at(2), "interrupt");
}

TEST_F(FigureTest, BonesFollowTheirParents) {
    figure->Play("Wave", false);
    Seconds(0.999f);
    Frames(2); // it has ended and keeps its last pose
    Vector3 hand = figure->BonePlace("hand");
    EXPECT_NEAR(hand.x, 10, 0.1);
    EXPECT_NEAR(hand.y, 50, 0.1);
    EXPECT_NEAR(figure->BoneRotation("hand"), 90, 0.1);
    figure->Mirror(true);
    EXPECT_NEAR(figure->BonePlace("hand").x, -10, 0.1);
}

TEST_F(FigureTest, AListenerMayChooseTheNextAnimation) {
    figure->AddListener([this](std::string what) {
        if (what == "complete") figure->Play("Wave", false);
    });
    figure->Play("Nod", false);
    Seconds(0.6f);
    EXPECT_EQ(figure->Playing(), "Wave");
}

TEST_F(FigureTest, ABrokenFileIsToldWithItsLine) {
    for (const auto& [text, problem] : std::map<std::string, std::string>{
             {"a:\n    Idle: length=0\n", "line 2"},
             {"a:\n    bones:\n        b: at=1\n", "line 3"},
             {"a:\n    Idle: length=1\n        nobody: x=\"0:0\"\n", "nobody"}}) {
        try {
            FigureData::Read(text, "broken");
            ADD_FAILURE() << text;
        } catch (const TemplateError& error) {
            EXPECT_NE(std::string(error.what()).find(problem), std::string::npos) << error.what();
        }
    }
}
