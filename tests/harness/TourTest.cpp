/*
 * Plays short tours from start to end and checks the list of failures that Play returns, where an
 * empty list means success. Each script is written to a scratch folder that also takes the
 * pictures, and the fixture removes that folder afterwards.
 */
#include "harness/Tour.h"

#include "engine/storage/Files.h"
#include "harness/Folders.h"

#include <gtest/gtest.h>

/// Tours start the engine themselves.
class TourTest : public testing::Test {
public:
    ~TourTest() override {
        Files::RemoveTree(folder);
        // The console setting outlives the tour, so it is put back for the tests that follow.
        Log::ShowOnConsole(true);
    }
    std::vector<std::string> Play(const std::string& script, Tour::Mishap mishap = Tour::Mishap::None) {
        // The name of this file comes back in the results: failures start with trial.lua and a
        // line, and pictures land in the folder trial.
        Files::Write(folder + "/trial.lua", script);
        return Tour(folder + "/trial.lua", {.pictures = folder, .mishap = mishap}).Play();
    }
    const std::string folder = Folders::Scratch() + "-tour";
};

TEST_F(TourTest, AFailureNamesItsLineAndLeavesAPicture) {
    std::vector<std::string> failures = Play("enter()\ntr('nokey')\nawait('nothing', 1)\n");
    ASSERT_EQ(failures.size(), 3u);
    EXPECT_EQ(failures[0], "trial.lua:2: there is no text nokey");
    EXPECT_EQ(failures[1], "trial.lua:3: there is no nothing to be seen");
    EXPECT_TRUE(Files::Exists(folder + "/trial/failed.png"));
}

TEST_F(TourTest, APanelThatANewLinkChangesIsReportedAndTheTourGoesOn) {
    // Nobody is written straight into the label and not into the player's data, so a panel filled
    // again after the new link differs from its picture. RenamePanel is left as it opened and adds
    // no failure.
    std::vector<std::string> failures = Play(R"(
        enter("settler")
        open(PANEL_ID.SetPanel)
        picture("settings")
        UIManager.instance:GetPanelById(PANEL_ID.SetPanel):Get(SetPanel).txtName.Text = "Nobody"
        open(PANEL_ID.RenamePanel)
        picture("rename")
        check(false, "the end")
    )",
                                             Tour::Mishap::Relinks);
    ASSERT_EQ(failures.size(), 3u);  // the last names the picture
    EXPECT_NE(failures[0].find("after a new link SetPanel has changed: - "), std::string::npos) << failures[0];
    EXPECT_NE(failures[1].find("the end"), std::string::npos) << failures[1];
}

TEST_F(TourTest, ATourDrivesTheSandboxTheListsAndTheKeys) {
    // An advance of 3600 seconds must show as at least 3600000 milliseconds. Time and gold are
    // compared with at least, not equal, since both may also grow while the tour runs.
    EXPECT_EQ(Play(R"(
        enter("settler")
        enter("veteran")
        local data = DataPool.instance
        local gold, time = data.roleVo.gold, data:GetServerTime()
        server('give("1|0|%d")', 500)
        equal(data.roleVo.gold, gold + 500)
        advance(3600)
        check(data:GetServerTime() - time >= 3600000, "the clock has moved")
        equal(server("return {list = {4, 5}}").list[2], 5)
        reenter()
        check(DataPool.instance.roleVo.gold >= gold + 500, "the account is the same")

        close_all()
        open(PANEL_ID.SetPanel)
        tap("btnEditName")
        write("RenamePanel/InputField", "Annie")
        shows("RenamePanel", "Annie")
        back()
        gone("RenamePanel")
        UIManager.instance:CreateTipsPanel(tr("battle0002", "1-20"), 0)
        tip("@battle0002")
    )"),
              std::vector<std::string>());
}
