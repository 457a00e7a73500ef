#pragma once

#include "tests/client/ClientTest.h"

/// The running client with a place for panels, and templates that a test writes.
class PanelsTest : public ClientTest {
public:
    PanelsTest();

    /// Gives a panel its template in this test's own content.
    void Write(PANEL_ID id, const std::string& text);
    bool IsOpen(PANEL_ID id) { return panels->HadOpenPanel(static_cast<int>(id)); }
    int DepthOf(const Ref<Node>& panel) { return panel->Get<ClipPanel>()->Depth(); }
};
