#include "tests/client/ClientTest.h"

#include "client/core/resources/ResourceManager.h"
#include "client/ui/audio/AudioManager.h"
#include "engine/assets/Template.h"

void AskingManager::CreateConfirmPanel(std::string desc, Callback<void(Value)> OK, Value paramOK,
                                       Callback<void(Value)> Cancel, Value paramCancel) {
    asked.push_back({desc, [=] { OK(paramOK); }, [=] { Cancel(paramCancel); }});
}

ClientTest::ClientTest(Start start) {
    if (start == Start::Now) StartClient();
}

void ClientTest::StartClient() {
    Template::SetTextComponent("LanguageTool", "id");
    Ref<Node> root = Node::Make("GameMain");
    game = root->Add<GameMain>();
    root->Add<ResourceManager>();
    root->Add<AudioManager>();
    panels = Node::Make("ui")->Add<AskingManager>();
    Frames();
}

bool ClientTest::Logged(const std::string& piece) const {
    return std::any_of(problems.begin(), problems.end(),
                       [&](const std::string& line) { return line.find(piece) != std::string::npos; });
}
