/*
 * Checks the skeleton animation: FigureData::Read() turns a text of bones, skins and animations
 * into data, and a Figure plays it and poses its bones. FigureTest runs time forward with
 * Seconds() and Frames() and looks at the bones and at the events that listeners were told.
 * ArmTest instead draws a bent arm into a Mesh and examines its corners. Broken texts have to
 * throw a TemplateError that leads to the fault.
 */
#include "engine/figure/Figure.h"

#include "engine/assets/Resources.h"
#include "engine/assets/TemplateText.h"
#include "tests/GameTest.h"

namespace {
class FigureTest : public GameTest {
public:
    Ref<Figure> figure = Node::Make("figure")->Add<Figure>();
    std::vector<std::string> told;

    // Wave takes one second, tells "hello" halfway and turns the body by 90 degrees; Nod takes
    // half a second and lifts it by 10. The hand hangs 30 to the right of the body, so it shows
    // whether a child follows its parent.
    FigureTest() {
        figure->Data(FigureData::Read(R"(puppet:
    bones:
        body: at=10,20
            hand: at=30,0
    Wave: length=1 events="0.5:hello"
        body: rotation="0:0 1:90"
    Nod: length=0.5
        body: y="0:0 0.5:10"
)",
                                      "puppet"));
        figure->AddListener([this](std::string what) { told.push_back(what); });
    }
};
}

TEST_F(FigureTest, PlaysOneAfterTheOther) {
    EXPECT_TRUE(figure->Play("Wave", false));
    EXPECT_TRUE(figure->Queue("Nod", true));
    // An unknown name is refused and must leave the queue as it is, so Nod still follows.
    EXPECT_FALSE(figure->Queue("Dance", true));
    Seconds(1.1f);
    EXPECT_EQ(figure->Playing(), "Nod");
    // Wave completes and ends before Nod starts, which is then 0.1 seconds into its first round.
    EXPECT_EQ(told, (std::vector<std::string>{"start", "hello", "complete", "end", "start"}));
    told.clear();
    // Nod goes from 0.1 to 1.1 seconds and passes the ends of its rounds at 0.5 and 1.0. A loop
    // tells "complete" there but neither "end" nor "start".
    Seconds(1);
    EXPECT_EQ(told, (std::vector<std::string>{"complete", "complete"})) << "each round of a loop ends";
    figure->Play("Wave", false);
    // The two entries from the loop are still in the list, so the interruption of Nod comes third.
    EXPECT_EQ(told.at(2), "interrupt");
}

TEST_F(FigureTest, OtherDataEndsWhatPlays) {
    const Ref<FigureData> other = FigureData::Read("other:\n    Sit: length=1\n", "other");
    figure->Play("Wave", true);
    figure->Queue("Nod", true);
    Frames(2);
    // Other data also empties the queue: Nod would otherwise be due but does not exist in it.
    figure->Data(other);
    Seconds(2);
    EXPECT_EQ(figure->Playing(), "");
    EXPECT_TRUE(figure->Play("Sit", true));
    // This listener takes the data away in the middle of the second Play(), which is telling that
    // the first Sit was interrupted. Play() has to notice this after the call and return false
    // instead of starting an animation that is gone.
    figure->AddListener([&](std::string what) {
        if (what == "interrupt") figure->Data(nullptr);
    });
    EXPECT_FALSE(figure->Play("Sit", true));
    Seconds(2);
}

TEST_F(FigureTest, BonesFollowTheirParents) {
    figure->Play("Wave", false);
    Seconds(0.999f);
    Frames(2);  // it has ended and keeps its last pose
    // The body stands at (10, 20). Turned by 90 degrees, the hand's offset (30, 0) becomes (0,
    // 30), which gives (10, 50).
    Vector3 hand = figure->BonePlace("hand");
    EXPECT_NEAR(hand.x, 10, 0.1);
    EXPECT_NEAR(hand.y, 50, 0.1);
    EXPECT_NEAR(figure->BoneRotation("hand"), 90, 0.1);
    figure->Mirror(true);
    EXPECT_NEAR(figure->BonePlace("hand").x, -10, 0.1);
}

TEST_F(FigureTest, AListenerMayChooseTheNextAnimation) {
    // Play() is called here while the figure is still finishing Nod. What it does afterwards must
    // not stop the Wave that was just begun.
    figure->AddListener([this](std::string what) {
        if (what == "complete") figure->Play("Wave", false);
    });
    figure->Play("Nod", false);
    Seconds(0.6f);
    EXPECT_EQ(figure->Playing(), "Wave");
}

/// Two halves of an arm that meet at x = 10, where the elbow bends.
class ArmTest : public GameTest {
public:
    Ref<Figure> arm = Node::Make("arm")->Add<Figure>();

    // The upper part's grid of two cells has three columns and two rows of points, and the weights
    // go row by row: 0, 0, 1 means that the right column follows the lower bone wholly and the
    // others stay with the upper one. Bend has a single key at second 0, so the arm is bent
    // without any time passing.
    ArmTest() {
        arm->picture = Picture::FromPixels(1, 1, "\xff\xff\xff\xff", "white");
        arm->Data(FigureData::Read(R"(arm:
    bones:
        upper: at=0,0 part=0,0,0.5,1 size=10x4 offset=5,0 grid=2x1 with=lower weights=0,0,1,0,0,1
            lower: at=10,0 part=0.5,0,0.5,1 size=10x4 offset=5,0
    skins:
        Short:
            lower: size=0x0
        Long:
            lower: part=0.5,0,0.5,1 size=30x4 offset=15,0
    Bend: length=1
        lower: rotation="0:90"
)",
                                   "arm"));
        arm->Play("Bend", true);
    }

    std::vector<Vertex> Drawn() {
        Mesh mesh;
        Transform place;
        Brush brush(mesh, place, 0.5f);
        arm->Draw(brush);
        return mesh.vertices;
    }
    /// How far up the bent arm reaches.
    float Reach() {
        float reach = 0;
        for (const Vertex& corner : Drawn()) reach = std::max(reach, corner.y);
        return reach;
    }
};

TEST_F(ArmTest, PartsStayTogetherAtABentJoint) {
    std::vector<Vertex> corners = Drawn();
    // Corners 0 to 3 and 4 to 7 are the upper part's cells, 8 to 11 the lower part.
    ASSERT_EQ(corners.size(), 12u) << "two cells and a plain part";
    auto meets = [&](size_t a, size_t b) {
        EXPECT_NEAR(corners[a].x, corners[b].x, 0.001f);
        EXPECT_NEAR(corners[a].y, corners[b].y, 0.001f);
        EXPECT_EQ(corners[a].u, corners[b].u);
    };
    meets(5, 8);  // the second cell's right side and the other part's left one
    meets(6, 11);
    EXPECT_NEAR(corners[0].x, 0, 0.001f) << "the shoulder stays";
    // The lower bone starts at x = 10. Its upper left corner is 2 above the bone, and the turn by
    // 90 degrees moves that to 2 on the left: 10 - 2 = 8.
    EXPECT_NEAR(corners[8].x, 8, 0.001f) << "the elbow turns";
}

TEST_F(ArmTest, SkinsChangeWhatTheBonesCarry) {
    // The lower part points straight up, so the reach is its length: 10 by itself, 30 with the
    // long skin. An unknown skin is refused and the last one stays.
    EXPECT_NEAR(Reach(), 10, 0.001f);
    EXPECT_TRUE(arm->Skin("Long"));
    EXPECT_NEAR(Reach(), 30, 0.001f);
    EXPECT_FALSE(arm->Skin("Golden"));
    EXPECT_NEAR(Reach(), 30, 0.001f);
    EXPECT_TRUE(arm->Skin("Short"));
    // A size of 0x0 hides the lower part, which leaves the two cells of the upper one.
    EXPECT_EQ(Drawn().size(), 8u);
    EXPECT_TRUE(arm->Skin(""));
    EXPECT_NEAR(Reach(), 10, 0.001f);
}

TEST_F(ArmTest, FadesAsAWholeWithItsPanel) {
    arm->Alpha(0.5f);
    arm->Fill(Color::White(), 1);
    // The brush and the arm each bring an opacity of 0.5: 255 * 0.5 * 0.5 = 63.75, rounded to 64.
    for (const Vertex& corner : Drawn()) EXPECT_EQ(corner.color.a, 64);
}

TEST_F(FigureTest, ABrokenFileIsToldWithItsLine) {
    for (const auto& [text, problem] : std::map<std::string, std::string>{
             {"a:\n    Idle: length=0\n", "line 2"},
             {"a:\n    bones:\n        b: at=1\n", "line 3"},
             {"a:\n    bones:\n        b: with=c weights=0,1\n", "no bone c"},
             {"a:\n    bones:\n        b: grid=0x2\n", "line 3"},
             {"a:\n    bones:\n        b: with=b grid=1x2 weights=0,1\n", "line 3"},
             {"a:\n    bones:\n        b: with=b\n", "belong together"},
             {"a:\n    bones:\n        b: at=1,1\n    skins:\n        s:\n            b: at=1,1\n", "line 6"},
             {"a:\n    Idle: length=1\n        nobody: x=\"0:0\"\n", "nobody"}}) {
        try {
            FigureData::Read(text, "broken");
            // Reached only when Read() accepted the text, which is the failure here.
            ADD_FAILURE() << text;
        } catch (const TemplateError& error) {
            EXPECT_NE(std::string(error.what()).find(problem), std::string::npos) << error.what();
        }
    }
}

TEST_F(FigureTest, HoldsThePoseOfASecond) {
    EXPECT_FALSE(figure->Hold("Dance", 0));
    EXPECT_TRUE(figure->Hold("Nod", 0.25f));
    Seconds(1);
    // Halfway through Nod the body is 5 above its 20, and the hand is level with it. The second
    // that passed changes nothing, as a held pose does not move on and tells no events.
    EXPECT_FLOAT_EQ(figure->BonePlace("hand").y, 25);
    EXPECT_FALSE(figure->Moving());
    EXPECT_TRUE(told.empty());
}

TEST_F(FigureTest, BlendsIntoTheNextAnimation) {
    figure->Data(FigureData::Read(R"(puppet: blend=0.5
    bones:
        body:
    High: length=1
        body: y="0:100"
    Low: length=1
)",
                                  "puppet"));
    // Low says nothing about the body, so it goes back to 0. With a blend of 0.5 seconds it is
    // halfway down from 100 after 0.25, and fully there after 0.55.
    figure->Hold("High", 0);
    figure->Play("Low", true);
    Seconds(0.25f);
    EXPECT_NEAR(figure->BonePlace("body").y, 50, 1);
    Seconds(0.3f);
    EXPECT_EQ(figure->BonePlace("body").y, 0);
}

TEST_F(FigureTest, PiecesGetPlacesOfTheirOwnOnThePicture) {
    Ref<FigureData> data = Cast<FigureData>(Resources::Load("figures/hero"));
    ASSERT_GT(data->pieces.size(), 10u);
    for (const FigureData::Piece& one : data->pieces) {
        Vector2 end = one.corner + one.size;
        EXPECT_TRUE(end.x <= data->sheetSize.x && end.y <= data->sheetSize.y) << one.name;
        for (const FigureData::Piece& other : data->pieces) {
            // Pieces that merely touch do not overlap, as the comparisons are strict. A piece is
            // also compared with itself and has to overlap there, so one without any size would
            // fail.
            bool overlap = other.corner.x < end.x && one.corner.x < other.corner.x + other.size.x &&
                           other.corner.y < end.y && one.corner.y < other.corner.y + other.size.y;
            EXPECT_EQ(overlap, &one == &other) << one.name << " and " << other.name;
        }
    }
}
