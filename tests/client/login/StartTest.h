#pragma once

#include "client/login/accounts/Login.h"
#include "client/model/ConfigVo.h"
#include "client/prelude.h"
#include "harness/HeadlessGame.h"
#include "sandbox/Sandbox.h"
#include "tests/ServerSide.h"
#include "tests/client/ClientTest.h"

#include <optional>

/// The whole game as it starts on a device, beside its servers, for what comes before the main screen.
class StartTest : public ClientTest, public ServerSide {
public:
    StartTest();

    /// The first scene, until the player can do something.
    void StartGame();
    /// The same on one of the game's builds, in a language that was chosen before.
    void StartOn(PlatDefine platform, LanguageDefine language);
    /// The program ends and begins again. The device keeps its files, and the servers their accounts.
    void Restart();
    /// Touches what is to be seen under this name.
    void Press(const std::string& name);
    /// Types into a field that is to be seen.
    void Type(const std::string& name, const std::string& text);
    /// Whether this text is to be read now, or soon.
    static bool Reads(const std::string& text);
    bool SoonReads(const std::string& text) {
        return Until([&] { return Reads(text); }, 10);
    }
    static bool Sees(const std::string& name);
    bool SoonSees(const std::string& name) {
        return Until([&] { return Sees(name); }, 30);
    }
    static bool IsOpen(PANEL_ID id) { return Panels().HadOpenPanel(static_cast<int>(id)); }

    /// An account that the login server knows.
    void MakeAccount(const std::string& name, const std::string& password);
    /// The file that remembers the account, and a way to write it as an earlier version did.
    std::string Record() const;
    void WriteRecord(const std::string& text) const;

    /// Runs Lua in the sandbox, and the client takes what that sends.
    std::string Server(const std::string& lua) { return app_->RunInSandbox(lua); }
    std::vector<Ref<Json>> SentRequests() override { return app_->TakeRequests(); }

    Ref<Sandbox> servers;

protected:
    void Deliver(const std::vector<std::string>& messages) override;

private:
    void StartServers();
    void AwaitPlayersTurn();

    std::optional<HeadlessGame> app_;
};
