/*
 * Gives a panel test its own content folder inside the test's storage, with the shared blocks
 * copied in, so that Write() adds templates there and not to the real content.
 */
#include "tests/client/ui/PanelsTest.h"

#include "client/ui/PanelTemplates.h"
#include "engine/assets/Resources.h"
#include "engine/storage/Files.h"

#include <filesystem>

PanelsTest::PanelsTest() {
    panels->center = Node::Make("center", panels->GetNode());

    std::string app = storage + "/app";
    std::filesystem::create_directories(app);
    // Has to come before SetFolder(), which changes what Folder() returns.
    std::filesystem::copy(Resources::Folder() + "/blocks", app + "/blocks");
    Resources::SetFolder(app);
}

void PanelsTest::Write(PANEL_ID id, const std::string& text) {
    Files::Write(storage + "/app/" + PanelTemplates::Path(static_cast<int>(id)) + ".ui", text);
}
