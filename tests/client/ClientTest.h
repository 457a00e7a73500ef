#pragma once

#include "client/core/GameMain.h"
#include "client/ui/UIManager.h"
#include "tests/GameTest.h"

/// A panel manager that writes down what the player is asked instead of opening the dialog.
class AskingManager : public UIManager {
public:
    struct Question {
        std::string text;
        Callback<void()> ok, cancel;
    };
    std::vector<Question> asked;

    void CreateConfirmPanel(std::string desc, Callback<void(Value)> OK, Value paramOK, Callback<void(Value)> Cancel,
                            Value paramCancel) override;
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

    Ref<GameMain> game;
    Ref<AskingManager> panels;
};
