/*
 * Builds the client's root and services by hand and puts a panel manager in place that writes down
 * questions, tips and, on demand, panels. Tests then read those lists, or run the stored callbacks
 * as a player's answer.
 */
#include "tests/client/ClientTest.h"

#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "engine/assets/Template.h"

void NotingManager::CreateConfirmPanel(std::string desc, Callback<void(Value)> OK, Value paramOK,
                                       Callback<void(Value)> Cancel, Value paramCancel) {
    // Binds each callback to a copy of its parameter, so a test can run it long after this call
    // has returned.
    asked.push_back({desc, [=] { OK(paramOK); }, [=] { Cancel(paramCancel); }});
}

Ref<Node> NotingManager::Create(int panelId, int layerid) {
    if (opensPanels) return UIManager::Create(panelId, layerid);
    opened.push_back(panelId);
    // Whoever opens a panel gets no node while panels are only noted.
    return nullptr;
}

void NotingManager::Destroy(int panelId) {
    if (opensPanels) UIManager::Destroy(panelId);
    else closed.push_back(panelId);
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
    panels = Node::Make("ui")->Add<NotingManager>();
    Frames();
}

bool ClientTest::Logged(const std::string& piece) const {
    return std::any_of(problems.begin(), problems.end(),
                       [&](const std::string& line) { return line.find(piece) != std::string::npos; });
}

std::vector<Value>& ClientTest::Listen(int event) {
    // Entries of a map stay where they are when others are added, so the listener and the caller
    // can both keep this reference for the whole test.
    std::vector<Value>& payloads = heard_[event];
    Events().AddListener(event, [&payloads](Value payload) { payloads.push_back(payload); });
    return payloads;
}
