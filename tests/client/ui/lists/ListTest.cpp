/*
 * Writes row templates of fixed sizes into a folder of the test's own, makes that the resource
 * folder, and builds nodes from template text.
 */
#include "tests/client/ui/lists/ListTest.h"

#include <filesystem>

ListTest::ListTest() {
    std::string app = storage + "/app";
    std::filesystem::create_directories(app);
    // The shared blocks are copied while Folder still names the old place; after SetFolder they
    // would not be found.
    std::filesystem::copy(Resources::Folder() + "/blocks", app + "/blocks");
    auto row = [&](const std::string& name, const std::string& kind, const std::string& size) {
        Files::Write(app + "/" + name + ".ui",
                     name + ": " + kind + " Widget size=" + size + " touch=yes\n    txt: Label\n");
    };
    row("Row", "TestSelfScrollerBar", "100x100");
    row("Tall", "TestSelfScrollerBar", "100x150");
    row("Page", "TestSelfScrollerBar", "400x400");
    row("Bar", "ViewBarTest", "100x100");
    Resources::SetFolder(app);
}

Ref<Node> ListTest::Make(const std::string& text) {
    return Template::Read(text, "test.ui")->Instantiate(panels->GetNode());
}
