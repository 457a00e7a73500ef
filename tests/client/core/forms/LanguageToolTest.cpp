/*
 * Checks that a label made from a template shows the shipped text for its key while no string
 * table is loaded, and the table's text once there is one.
 */
#include "client/config/StaticDataPool.h"
#include "client/core/forms/LanguageTool.h"

#include "client/config/StaticStringPool.h"
#include "client/core/forms/Tr.h"
#include "client/prelude.h"
#include "engine/assets/Template.h"
#include "tests/client/ClientTest.h"

class LanguageToolTest : public ClientTest {};

TEST_F(LanguageToolTest, LabelsHaveTheirTextsBeforeTheUpdateAndNewerOnesAfterIt) {
    Tables().staticStringPool = nullptr;
    Ref<Node> node = Template::Read("start: Label text=@denglu0003", "test.ui")->Instantiate(nullptr);
    Ref<Label> label = node->Get<Label>();
    std::string shipped = label->GetText();
    EXPECT_FALSE(shipped.empty());
    EXPECT_EQ(shipped, Tr("denglu0003"));

    Ref<List<std::string>> lines = NewList();
    for (const char* line : {"key,text", "denglu0003,newer"}) lines->Add(line);
    Tables().staticStringPool = New<StaticStringPool>();
    Tables().staticStringPool->AddData(lines);
    // The label was made before the table existed, so it has to look its key up again.
    node->Get<LanguageTool>()->Show();
    EXPECT_EQ(label->GetText(), "newer");
}
