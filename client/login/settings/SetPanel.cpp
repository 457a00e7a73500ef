/*
 * Runs the settings window: switches, the notch slider, music, language, redeeming codes, account
 * buttons and logging out. OnStart fills the controls from the stored state before it wires them,
 * and each control then writes its own change back. Some settings belong to the device and others
 * to the role, which shows in whether their key goes through OwnKey. Server replies and game
 * events come back through the listeners, most of which only refresh what is shown.
 */
#include "client/login/settings/SetPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticLanguagePool.h"
#include "client/config/StaticMusicPool.h"
#include "client/core/DeviceLanguages.h"
#include "client/core/Notch.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/core/resources/ResourceManager.h"
#include "client/login/NameRules.h"
#include "client/login/accounts/VisitorLoginPanel.h"
#include "client/login/settings/MusicSelectPanel.h"
#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/HarnothSDKManager.h"
#include "client/net/MobileMessageTool.h"
#include "client/net/Opcodes.h"
#include "client/net/PlatConfig.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/tasks/intro/GongLvePanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/controls/SelfCheckBox.h"
#include "client/ui/controls/SelfSlideBar.h"
#include "engine/storage/Settings.h"
#include "engine/ui/InputField.h"

#include <algorithm>

namespace {
// The slider runs up to 1 and the stored height up to this, so 0.5 on the slider means 30.
constexpr float HighestNotch = 60;
// In milliseconds, so 30 seconds.
constexpr int64_t LogoutPause = 30000;
const std::string LOOP = "backgroundMusicLoop", LOGOUT = "logoutTime";

std::string TrueFalse(bool on) { return on ? "true" : "false"; }
// Puts the role's id before the key, so that roles on one device keep separate settings. Role "17"
// gets "17lianxutiaozhan".
std::string OwnKey(const std::string& key) { return Data().roleVo->roleId + key; }

// A button that does nothing but open a panel, held as a pointer to the member so that the table
// needs no instance.
struct Opening {
    Ref<Node> SetPanel::*button;
    PANEL_ID panel;
};
// A button listed here must also be passed to OnClick in OnStart, or its click never arrives.
const Opening openings[] = {{&SetPanel::btnAgreement, PANEL_ID::AgreementPanel},
                            {&SetPanel::btnPrivateRule, PANEL_ID::PrivateRulePanel},
                            {&SetPanel::btnShiMing, PANEL_ID::ShiMingRenZhengPanel},
                            {&SetPanel::btnEditName, PANEL_ID::RenamePanel},
                            {&SetPanel::btnShare, PANEL_ID::SharePanel},
                            {&SetPanel::btnXiuGai, PANEL_ID::ZhuCeResetPanel}};
}

void SetPanel::OnStart() {
    const ConfigVo& config = *Data().configVo;
    const UIDataModel& ui = *Data().uiData;
    struct Switch {
        Ref<SelfCheckBox> box;
        bool on;
        void (SetPanel::*changed)(int);
    };
    // Shaking counts as on for any stored text but "false", and as off when nothing is stored.
    std::string shake = localStorage::getItem("shake1");
    for (const Switch& one :
         {Switch{checkYinYue, config.yinyue == "open", &SetPanel::CheckYinYue},
          Switch{checkYinXiao, config.yinxiao == "open", &SetPanel::CheckYinXiao},
          Switch{checkLianXu, localStorage::getItem(OwnKey("lianxutiaozhan")) == "true", &SetPanel::CheckLianXu},
          Switch{checkShake, !shake.empty() && shake != "false", &SetPanel::CheckShake},
          Switch{checkGongLve, ui.showGongLveInBattle, &SetPanel::CheckGongLve},
          Switch{checkSkillEft, ui.showSkillEft, &SetPanel::CheckSkillEft},
          Switch{checkSkillYinXiao, ui.showSkillYinXiao, &SetPanel::CheckSkillYinXiao}}) {
        // The state is set before the callback is attached, so that filling in the window does not
        // give tips or write settings.
        one.box->Selected(one.on);
        one.box->callback = Bind(this, one.changed);
    }
    // Takes the click while the switch is disabled, to tell the player why nothing happens.
    checkLianXu->disableCallback = Bind(this, &SetPanel::CheckLianXuDisable);
    // Dragging only announces the height, and letting go stores it too.
    slideNotich->OnChanging = Bind(this, &SetPanel::OnSlideChange);
    slideNotich->OnChanged = Bind(this, &SetPanel::OnSlideChangeEnd);
    OnClick(Bind(this, &SetPanel::BtnClick), btnShare, btnQQ, btnEditName, btnLogout, btnBangDing, btnJiHuo, btnXiuGai,
            btnShiMing, btnAgreement, btnPrivateRule, btnAccountCenter, btnCopyBoard, btnMusic, txtLanguage->GetNode(),
            headIcon->GetNode(), imgLoop->GetNode());
    // Where a publisher keeps the accounts there is nothing to tie.
    const bool publisher = HarnothSDKManager::GetInstance()->Enable;
    // Exactly one of the two buttons is shown.
    btnAccountCenter->Active(publisher);
    btnBangDing->Active(!publisher);
    listening.Add(Opcodes::RESPONSE_ROLE_INFO, Bind(this, &SetPanel::Show));
    listening.Add(Opcodes::RESPONSE_CITYSET, Bind(this, &SetPanel::Show));
    // This reply has two listeners: Show puts the new name on the label, and CreateRole below
    // reports the result.
    listening.Add(Opcodes::RESPONSE_CREATE_ROLE, Bind(this, &SetPanel::Show));
    listening.Add(GameEventTypeDefine::ChangeMusic, Bind(this, &SetPanel::ShowMusic));
    listening.Add(GameEventTypeDefine::Logout, Bind(this, &SetPanel::LogOut));
    listening.Add(Opcodes::RESPONSE_CREATE_ROLE, Bind(this, &SetPanel::CreateRole));
    // Named with its class because Show(Value) hides the base's method of that name.
    BasePanel::Show();
    ShowMusic({});
    imgLoop->SpriteName(localStorage::getItem(LOOP) == "true" ? "shezhi (17)" : "shezhi (18)");
    Show({});
}

void SetPanel::Show(Value) {
    txtName->SetText(Literal(Data().roleVo->roleName));
    // The switch can be used only after the series stage has been passed.
    checkLianXu->Enable(StageRules::Passed(StageRules::SeriesStage));
    ShowHead();
    // A stored height above 60 is held at the end of the slider: 90 / 60 = 1.5 becomes 1.
    slideNotich->NowValue(std::min(Notch::StoredHeight() / HighestNotch, 1.0f));
}

/// It is chosen in a panel above this one.
void SetPanel::OnFrame() {
    int language = 0;
    Number::TryInt(localStorage::getItem(DeviceLanguages::ChosenKey), language);
    // An id without a row leaves the label as it is.
    if (Ref<StaticLanguageVo> row = Tables().staticLanguagePool->GetStaticDataVo(language))
        txtLanguage->SetText(row->languageName);
}

void SetPanel::ShowHead() {
    // A template id without a hero row keeps the picture already shown.
    if (Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(Data().roleVo->templateId))
        headIcon->SetPicture(ResourceManager::instance->GetHeroIcon(hero->icon));
}

void SetPanel::ShowMusic(Value) {
    // With nothing playing, the last name stays.
    if (AudioManager::instance->nowPlay) txtMusicName->SetText(AudioManager::instance->nowPlay->name);
}

// ---- switches

void SetPanel::CheckYinYue(int) { Data().configVo->SetYinYue(checkYinYue->Selected()); }
void SetPanel::CheckYinXiao(int) { Data().configVo->SetYinXiao(checkYinXiao->Selected()); }

void SetPanel::CheckLianXu(int) {
    bool on = checkLianXu->Selected();
    Tip(Tr(on ? "diqipi0160" : "diqipi0161"));
    localStorage::setItem(OwnKey("lianxutiaozhan"), TrueFalse(on));
    // Sent after the new state is stored, so that a listener reading the storage finds it.
    Events().CallEvent(GameEventTypeDefine::ChangeLianXuState, Ref<SetPanel>(this));
}

void SetPanel::CheckLianXuDisable() { Tip(Tr("diqipi0162")); }

void SetPanel::CheckShake(int) {
    bool on = checkShake->Selected();
    Tip(Tr(on ? "diqipi0163" : "diqipi0164"));
    // Stored without the role's id, so it holds for every role on the device.
    localStorage::setItem("shake1", TrueFalse(on));
    Data().ifShake = on;
}

void SetPanel::CheckGongLve(int) { GongLvePanel::OfferInBattle(checkGongLve->Selected()); }

void SetPanel::CheckSkillEft(int) {
    bool on = checkSkillEft->Selected();
    Data().uiData->showSkillEft = on;
    // On is stored as empty text and off as "false", unlike the switches that store "true". The
    // value in uiData takes effect at once; the stored one keeps the choice.
    localStorage::setItem(OwnKey("#showSkillEft"), on ? "" : "false");
}

void SetPanel::CheckSkillYinXiao(int) {
    bool on = checkSkillYinXiao->Selected();
    Data().uiData->showSkillYinXiao = on;
    // Stored in the same way as showSkillEft.
    localStorage::setItem(OwnKey("#showSkillYinXiao"), on ? "" : "false");
}

void SetPanel::OnSlideChange() {
    // Listeners get the height, not the slider's share: 0.25 is sent as 15.
    Events().CallEvent(GameEventTypeDefine::OnNotichChange, slideNotich->NowValue() * HighestNotch);
}

void SetPanel::OnSlideChangeEnd() {
    localStorage::setItem(Notch::Key, Number::ToText(slideNotich->NowValue() * HighestNotch));
    // Announced once more, so that listeners end on the same height that was stored.
    OnSlideChange();
}

void SetPanel::ToggleLoop() {
    // Here off is the empty text, so the first click on a fresh device turns looping on. OnStart
    // reads the same key, and the two sprite names must match the ones there.
    bool on = localStorage::getItem(LOOP).empty();
    localStorage::setItem(LOOP, on ? "true" : "");
    Tip(Tr(on ? "dishiwupi0212" : "dishiwupi0213"));
    imgLoop->SpriteName(on ? "shezhi (17)" : "shezhi (18)");
}

// ---- buttons

void SetPanel::BtnClick(Ref<Node> clicked) {
    Ref<UIManager> ui = UIManager::instance;
    // The plain openings are tried first, and the chain below handles only buttons that need more
    // than a panel.
    for (const Opening& opening : openings)
        if (clicked == this->*opening.button) {
            ui->Create(opening.panel);
            return;
        }
    if (clicked == txtLanguage->GetNode()) ui->Create(PANEL_ID::LanguageMenuPanel);
    else if (clicked == headIcon->GetNode()) ui->Create(PANEL_ID::HeadSelectPanel);
    else if (clicked == imgLoop->GetNode()) ToggleLoop();
    else if (clicked == btnCopyBoard) {
        // The raw name is copied, not the label's text, which has passed through Literal.
        Screen::Clipboard(Data().roleVo->roleName);
        Tip(Tr("dijiupi0008"));
    } else if (clicked == btnQQ)
        MobileMessageTool::SendMessage(MobileMessageTool::Request_OpenUrl, Settings::Text("communityUrl"));
    else if (clicked == btnLogout) AskToLogOut();
    else if (clicked == btnBangDing) ui->Open<VisitorLoginPanel>()->CreateNickName(Data().roleVo->platUserId);
    else if (clicked == btnJiHuo) Redeem();
    else if (clicked == btnMusic)
        ui->Open<MusicSelectPanel>()->Create(Bind(this, &SetPanel::PickMusic), btnMusic->Position());
    else if (clicked == btnAccountCenter) HarnothSDKManager::GetInstance()->AccountCenter();
}

void SetPanel::PickMusic(Value track) {
    int id = track.Get<Ref<StaticMusicVo>>()->id;
    // The label is not set here; ShowMusic does that when ChangeMusic is heard.
    AudioManager::instance->PlayPlayList(id);
    Panels().Destroy(PANEL_ID::MusicSelectPanel);
    // The id is stored as text.
    localStorage::setItem("backgroundMusic", std::to_string(id));
}

/// Two words unlock the servers of old zones; anything else is a gift code.
void SetPanel::Redeem() {
    struct Keyword {
        const char* word;
        PlatDefine platform;
        const char* tip;
    };
    std::string code = txtJiHuoMa->GetValue();
    for (const Keyword& keyword : {Keyword{"qirvemtobak", PlatDefine::Plat_IOS_Offical, "dishiwupi0210"},
                                   Keyword{"dowsenkuplix", PlatDefine::Plat_NONE, "dishiwupi0211"}}) {
        if (code != keyword.word) continue;
        // A matching word on another platform ends here without a tip, and it is not sent as a
        // gift code either.
        if (GameMain::instance->platId != keyword.platform) return;
        // The word itself is the key, so each word is remembered separately.
        localStorage::setItem(code, "true");
        return Tip(Tr(keyword.tip));
    }
    // Any other text goes to the server as typed, an empty field included.
    Send<JiHuoMaPacket>(code);
}

// ---- leaving

void SetPanel::AskToLogOut() {
    // The test platform skips both the pause and the question.
    if (GameMain::instance->platId == PlatDefine::Plat_Test) return OnConfirm({});
    int64_t last = 0, now = Data().GetServerTime();
    // With no time stored, last stays 0 and the pause has long passed.
    Number::TryLong(localStorage::getItem(LOGOUT), last);
    // The pause must be exceeded, not just reached. With last = 100500 and now = 112300 only 11800
    // have passed, and the tip says 30 - (112 - 100) = 18 seconds.
    if (now - last > LogoutPause) Confirm(Tr("diqipi0165"), Bind(this, &SetPanel::OnConfirm));
    else Tip(Tr("diqipi0166", LogoutPause / 1000 - (now / 1000 - last / 1000)));
}

void SetPanel::OnConfirm(Value) {
    // Overseas the SDK is told to log out instead of the game. The Logout event wired in OnStart
    // also leads to LogOut.
    if (PlatConfig::IsOversea()) HarnothSDKManager::GetInstance()->Logout();
    else LogOut({});
}

void SetPanel::LogOut(Value) { GameMain::instance->LogOut({}); }

// ---- the name

void SetPanel::CreateRole(Value message) {
    // On other platforms this panel says nothing about the result.
    if (GameMain::instance->platId != PlatDefine::Plat_NONE) return;
    if (!Panels().GetPanelById(PANEL_ID::RenamePanel))  // which says the same
        Tip(Tr(message.Get<Ref<Json>>()->Bool("ok") ? "diqipi0083" : "diqipi0084"));
}

/// The name is what the label shows.
void SetPanel::ChangeName(std::string) {
    // Show writes the name through Literal, so its form of the bracket is turned back before the
    // name is checked and sent.
    std::string nm = Text::Replace(txtName->GetText(), Literal("["), "[");
    // Empty text is found in every string, so without the first test a blank translation would
    // refuse all names.
    auto holds = [&nm](const std::string& piece) { return !piece.empty() && nm.find(piece) != std::string::npos; };
    if (Data().roleVo->rmb < 100) return Tip(Tr("diwupi0107"));
    if (nm.empty()) return Tip(Tr("diqipi0076"));
    // Six characters pass and seven are refused.
    if (Text::Length(nm) > 6) return Tip(Tr("diqipi0077"));
    if (holds(Tr("diwupi0140"))) return Tip(Tr("dishiwupi0214"));
    if (holds("GM")) return Tip(Tr("dishiwupi0215"));
    if (holds(Tr("dishiwupi0217"))) return Tip(Tr("dishiwupi0216"));
    if (holds(" ")) return Tip(Tr("diqipi0082"));
    // Comes last among the checks, and the word found is named in the tip.
    if (std::string word = NameRules::BlockedWord(nm); !word.empty()) return Tip(Tr("diqipi0080") + word);
    Send<ChangeRoleNamePacket>(nm);
}
