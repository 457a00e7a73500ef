#pragma once

#include "client/core/GameMain.h"
#include "client/ui/UIManager.h"
#include "tests/GameTest.h"

/// A panel manager that notes tips and questions instead of showing them, and on demand panels too.
class NotingManager : public UIManager {
public:
    struct Question {
        std::string text;
        Callback<void()> ok, cancel;
    };
    std::vector<Question> asked;
    std::vector<std::string> tips;
    bool opensPanels = true;          // else they are only noted:
    std::vector<int> opened, closed;  // their ids

    using UIManager::Create;
    using UIManager::Destroy;
    void CreateConfirmPanel(std::string desc, Callback<void(Value)> OK, Value paramOK, Callback<void(Value)> Cancel,
                            Value paramCancel) override;
    void CreateTipsPanel(std::string desc, int) override { tips.push_back(desc); }
    Ref<Node> Create(int panelId, int layerid = OwnLayer) override;
    void Destroy(int panelId) override;
};

/// The running client without its screens: the application's root with all services and a panel manager.
class ClientTest : public GameTest {
public:
    enum class Start { Now, Later };
    explicit ClientTest(Start start = Start::Now);

    /// For tests that prepare the device or the settings first.
    void StartClient();
    /// Whether something was logged as a warning or an error that contains this text.
    bool Logged(const std::string& piece) const;
    /// Notes the payloads of an event from now on.
    std::vector<Value>& Listen(int event);

    Ref<GameMain> game;
    Ref<NotingManager> panels;

private:
    std::map<int, std::vector<Value>> heard_;
};
