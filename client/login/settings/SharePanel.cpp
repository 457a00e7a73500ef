#include "client/login/settings/SharePanel.h"

#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/GameMain.h"
#include "client/core/forms/Tr.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/net/HarnothSDKManager.h"
#include "client/net/ShopPackets.h"
#include "client/ui/UIManager.h"
#include "engine/storage/Settings.h"

void SharePanel::OnStart() {
    for (const Ref<Node>& button : {btnFaceBook, btnGooglePlay})
        Listener::Of(button)->onClick = Bind(this, &SharePanel::BtnClick);
    EventCenter::instance->AddListener(GameEventTypeDefine::ShareSuccess, Bind(this, &SharePanel::ShareSuccess));
    EventCenter::instance->AddListener(GameEventTypeDefine::ShareFail, Bind(this, &SharePanel::ShareFail));
    shareMsg = Settings::Text("sharePageUrl");
}

void SharePanel::Remove() {
    EventCenter::instance->RemoveListener(GameEventTypeDefine::ShareSuccess, Bind(this, &SharePanel::ShareSuccess));
    EventCenter::instance->RemoveListener(GameEventTypeDefine::ShareFail, Bind(this, &SharePanel::ShareFail));
}

void SharePanel::Create(std::string) {}

void SharePanel::BtnClick(Ref<Node> clicked) {
    if (clicked != btnFaceBook) return;
    bool android = GameMain::instance->platId == PlatDefine::Plat_OverSeaAndroid;
    HarnothSDKManager::GetInstance()->Share(
        android ? "facebook" : "2", android ? "link" : "1",
        "Wendral Riru is an idle RPG with autofight and storytelling. ",
        "Your squad will combat in the frontline nonstop and earn endless treasure for you, in the "
        "background of an epic multi-ethnic universe. Step into this fanciful world, glory and wealth "
        "await here.",
        shareMsg);
}

void SharePanel::ShareSuccess(Value) {
    UIManager::instance->CreateTipsPanel(Tr("dishiwupi0205"), 0);
    if (!DataPool::instance->payModel->share) {
        Ref<ShouChongPacket> pkt = New<ShouChongPacket>();
        pkt->oprate = ShouChongPacket::SHARE;
        GameMain::Send(pkt);
    }
    UIManager::instance->Destroy(intPanelId);
}

void SharePanel::ShareFail(Value) { UIManager::instance->CreateTipsPanel(Tr("dishiwupi0206"), 0); }
