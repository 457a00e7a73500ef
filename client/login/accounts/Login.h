#pragma once

#include "client/ui/BasePanel.h"

class InputField;
class SelfCheckBox;

/// The account form: name and password, and the server to play on.
class PANEL(LoginPanel, "UI/LoginPanel/LoginPanel") Login : public BasePanel {
public:
    CHILD Ref<Node> serverList;
    CHILD Ref<Label> serverName;
    CHILD Ref<Label> txtState;
    CHILD Ref<InputField> roleName;  // the account's name
    CHILD Ref<InputField> passWord;
    CHILD Ref<Node> btnLogin;
    CHILD Ref<Node> btnReg;
    CHILD Ref<Node> btnForget;
    CHILD Ref<Node> btnReturn;
    CHILD Ref<Node> btnAgreement;
    CHILD Ref<Node> btnPrivateRule;
    CHILD Ref<SelfCheckBox> checkAgreement;
    int noteId = 0;
    std::string ip;
    int port = 0;

    /// Keeps the account and the server on the device; the password apart from them, encrypted.
    static void SaveConfig();
    /// The same, on wish without the id of another app's account.
    static void Write(bool withOpenId);
    /// Takes them from there.
    static void LoadConfig();
    /// Eight characters that nobody can guess.
    static std::string RandString();
    static void OpenPrivateRule();
    static void OpenServerList(Callback<void(Value)> picked);

    void SuperAwake() override;
    void ClosePanel() override;
    void OnStart() override;
    void Init();
    void ChangeUserName(std::string uname, std::string password);
    void ChangeIpPort(std::string ip, int port, int noteId, std::string serName);
    void Create(Ref<Json> serverlist);
    void ChangeServerState();
    void BtnClick(Ref<Node> clicked);

private:
    void Submit();
    void ServerPicked(Value);
};
