#pragma once

#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/storage/Files.h"
#include "tests/client/ClientTest.h"

/// Rows of known sizes that show a number, for the lists of the game.
class ListTest : public ClientTest {
public:
    ListTest();

    /// A node below the panel manager from a template's text.
    Ref<Node> Make(const std::string& text);
};
