/*
 * Tries names against the three rules of NameRules: length, blocked words and permitted
 * characters. The fixture puts a short word list in place of the game's, so the expected words do
 * not depend on game data.
 */
#include "client/config/StaticDataPool.h"
#include "client/login/NameRules.h"

#include "client/core/forms/Tr.h"
#include "client/prelude.h"
#include "tests/client/ui/PanelsTest.h"

namespace {
class NameRulesTest : public PanelsTest {
public:
    NameRulesTest() {
        Ref<List<std::string>> blocked = Tables().pbzList = New<List<std::string>>();
        // "bad" begins "badger", which makes the longest and the shortest match differ. The empty
        // entry must not match, or names without a blocked word would not give "".
        for (const char* word : {"bad", "badger", "gerbil", "", "坏"}) blocked->Add(word);
    }
};
}

TEST_F(NameRulesTest, LengthsAreSumsOfFloatsInTheNamesOrder) {
    struct Case {
        const char* name;
        bool fits;
    };
    // The two mixed names hold the same kinds of characters in opposite order. One fits and the
    // other does not, because float sums round differently depending on which widths are added
    // first.
    for (const Case& test : {Case{"一二三四五六", true},
                             {"一二三四五六七", false},
                             {"abcdefghijklmn", true},
                             {"abcdefghijklmno", false},
                             {"一二三四abcde", false},
                             {"abcde一二三四", true},
                             {" ", true},
                             {"", false}})
        EXPECT_EQ(NameRules::Accept(test.name), test.fits) << test.name;
    // The first refusal is for a name too long, the last for the empty name, so the two ends of
    // the tips show both reasons.
    EXPECT_EQ(panels->tips.front(), Tr("diqipi0077"));
    EXPECT_EQ(panels->tips.back(), Tr("diqipi0076"));
}

TEST_F(NameRulesTest, TheFirstBlockedWordIsNamed) {
    struct Case {
        const char *name, *longest, *shortest;
    };
    // The earliest place in the name wins, then the length: in "xbadgerbil" the "gerbil" starts
    // later and is not named.
    for (const Case& test : {Case{"xbadgerbil", "badger", "bad"},
                             {"xgerbilbad", "gerbil", "gerbil"},
                             {"好坏bad", "坏", "坏"},
                             {"ba_d", "", ""},
                             {"Bad", "", ""}}) {
        EXPECT_EQ(NameRules::BlockedWord(test.name), test.longest) << test.name;
        EXPECT_EQ(NameRules::BlockedWord(test.name, false), test.shortest) << test.name;
    }
}

TEST_F(NameRulesTest, OnlySomeCharactersAreAllowed) {
    for (const char* name : {"一龥_aZ09", "_"}) EXPECT_TRUE(NameRules::HasOnlyAllowed(name)) << name;
    for (const char* name : {"", " ", "a b", "龦", "é", "ａ", "a\n"})
        EXPECT_FALSE(NameRules::HasOnlyAllowed(name)) << name;
}
