/*
 * Checks how values are put into marked texts, and that colour codes inside a player's name are
 * printed instead of obeyed.
 */
#include "client/core/forms/Tr.h"

#include "tests/GameTest.h"

using TrTest = GameTest;

TEST_F(TrTest, MarksAreFilledInOnePass) {
    EXPECT_EQ(FillMarks("^2 beat ^1", {"^2", "^1"}), "^1 beat ^2");
    // ^0 is no numbered mark: it is a bare ^ with a 0 behind it.
    EXPECT_EQ(FillMarks("^ of ^0", {int64_t{6000000000}}), "6000000000 of 60000000000");
    EXPECT_EQ(FillMarks("^1 and ^2", {1}), "1 and ^2");
}

TEST_F(TrTest, MarksInATypedNameAreShown) {
    Ref<Label> label = Node::Make("label")->Add<Label>();
    label->SetText(FillMarks("[00ff00]^[-] wins", {Literal("[ff0000]Al[-][u]")}));
    EXPECT_EQ(label->PrintedText(), "[ff0000]Al[-][u] wins");
}
